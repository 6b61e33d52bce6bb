/*
 * Reports QV001 where a field or settable property that holds a Node or Component is tested for
 * null. Initialize subscribes Inspect to the kinds of operation that can make such a test. Inspect
 * takes the tested operand from TestedForNull, strips its conversions, and asks IsOnStage about
 * the type and IsKept about the member. Locals, parameters and method results pass, since they are
 * not member references.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Quorvan.Rules;

/// <summary>A node or component kept in a field may have been released since, which no comparison with null can see.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LivenessRule : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "QV001",
        "A kept node or component is tested for null",
        "'{0}' may be released without being null; use IsAlive() or IfAlive()",
        "Reliability",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(
            Inspect,
            OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment,
            OperationKind.IsPattern, OperationKind.Binary);
    }

    private static void Inspect(OperationAnalysisContext context)
    {
        if (WithoutConversions(TestedForNull(context.Operation)) is IMemberReferenceOperation tested && IsOnStage(tested.Type)
            && IsKept(tested.Member))
            context.ReportDiagnostic(Diagnostic.Create(Rule, tested.Syntax.GetLocation(), tested.Member.Name));
    }

    /// <summary>
    /// A binary operation counts only with the constant null on its right: "field == null" gives
    /// back field, while "a + b" gives null, which ends the inspection.
    /// </summary>
    private static IOperation? TestedForNull(IOperation operation) => operation switch
    {
        IConditionalAccessOperation access => access.Operation,
        ICoalesceOperation coalesce => coalesce.Value,
        ICoalesceAssignmentOperation assignment => assignment.Target,
        IIsPatternOperation pattern => pattern.Value,
        IBinaryOperation { RightOperand.ConstantValue: { HasValue: true, Value: null } } comparison => comparison.LeftOperand,
        _ => null,
    };

    /// <summary>
    /// A conversion may wrap the operand and hide the member reference beneath it; the recursion
    /// peels off however many there are, and passes null through.
    /// </summary>
    private static IOperation? WithoutConversions(IOperation? operation) =>
        operation is IConversionOperation conversion ? WithoutConversions(conversion.Operand) : operation;

    /// <summary>Bound fields live as long as their own layout, and computed properties answer afresh.</summary>
    private static bool IsKept(ISymbol member) =>
        member is IFieldSymbol or IPropertySymbol { SetMethod: not null, IsIndexer: false }
        && !member.GetAttributes().Any(attribute => attribute.AttributeClass?.Name == "BindAttribute");

    /// <summary>
    /// Climbs the base types, so an indirect subclass of Component counts too; the climb ends with
    /// false when BaseType is null.
    /// </summary>
    private static bool IsOnStage(ITypeSymbol? type) =>
        type is not null && ((type.Name is "Node" or "Component" && type.ContainingNamespace.Name == "Engine") || IsOnStage(type.BaseType));
}

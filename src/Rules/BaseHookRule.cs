/*
 * Reports QV002 as an error when an override named OnCreated, OnDisabled or OnDestroyed has a body
 * without a call to the method it overrides. Initialize subscribes Inspect to method bodies;
 * Inspect filters by name and by what is overridden, then searches the body.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Quorvan.Rules;

/// <summary>A popup whose <c>OnCreated</c> does not call that of its base class would lose its close button; so for every such hook.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class BaseHookRule : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "QV002",
        "A hook hides the work of its base class",
        "'{0}' must call base.{0}(), which {1} needs",
        "Reliability",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(Inspect, OperationKind.MethodBody);
    }

    private static void Inspect(OperationAnalysisContext context)
    {
        // OverriddenMethod is null where nothing is overridden, and then the pattern fails. A
        // direct override of a method of a type named Component is let through too.
        if (context.ContainingSymbol is not IMethodSymbol { Name: "OnCreated" or "OnDisabled" or "OnDestroyed" } hook
            || hook.OverriddenMethod is not { ContainingType.Name: not "Component" } hidden)
            return;

        var calls = context.Operation.Descendants().OfType<IInvocationOperation>();
        // Compared by symbol, so calling base.OnDisabled() within OnCreated does not count.
        if (!calls.Any(call => SymbolEqualityComparer.Default.Equals(call.TargetMethod, hidden)))
            context.ReportDiagnostic(Diagnostic.Create(Rule, hook.Locations[0], hook.Name, hidden.ContainingType.Name));
    }
}

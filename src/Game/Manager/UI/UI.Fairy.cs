namespace Quorvan;

public sealed partial class UI
{
    /// <summary>True from the request for the pedigree hint until it is gone, so that there is one at most.</summary>
    public bool IsReservedUIHelpFairyPedigree { get; set; }
}

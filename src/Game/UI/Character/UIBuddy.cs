namespace Quorvan;

/// <summary>The buddy page. It does nothing yet.</summary>
public sealed class UIBuddy : UIItemPage;

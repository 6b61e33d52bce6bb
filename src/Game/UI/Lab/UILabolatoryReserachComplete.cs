namespace Quorvan;

/// <summary>Presents a finished research. It does nothing yet.</summary>
public sealed class UILabolatoryReserachComplete : UIBase
{
    public void Show(int tid) { }
}

namespace Quorvan;

/// <summary>A page on which the player equips something.</summary>
public interface IEquipmentPage
{
    /// <summary>Its slots have changed, and with them the marks on what is equipped.</summary>
    void RefreshEquipState();
}

namespace Quorvan;

public enum eTrialChamberState { Cleared, Open, Locked, Hidden }

/// <summary>How a trial chamber stands towards the player.</summary>
public static class TrialChambers
{
    /// <summary>The one after the highest cleared is open, and one more is shown locked.</summary>
    public static eTrialChamberState StateOf(int tid, int clearedTID) => (tid - clearedTID) switch
    {
        <= 0 => eTrialChamberState.Cleared,
        1 => eTrialChamberState.Open,
        2 => eTrialChamberState.Locked,
        _ => eTrialChamberState.Hidden,
    };

    /// <summary>Yellow within the band around the recommended power, its edges included; green above, red below.</summary>
    public static Color ColorOf(BigValue recommended, BigValue power)
    {
        float band = DataTable.Info.TrialChamberCombatPowerWarning;
        if (power > recommended * (1 + band))
            return GlobalGraphics.I.GreenColor;

        return power < recommended * (1 - band) ? GlobalGraphics.I.RedColor : GlobalGraphics.I.YellowColor;
    }
}

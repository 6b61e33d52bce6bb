/*
 * Shows an attendance row in a reward cell: cards and costumes go without an amount, and other
 * types count as items, with their amount and no button.
 */
namespace Quorvan;

public sealed partial class UIGridCellReward
{
    public void SetAttendanceReward(AttendanceRewardData data)
    {
        switch (data.RewardType)
        {
            case eReward.Gear: SetGear(data.RewardTID, 1, isShowAmount: false); break;
            case eReward.Skill: SetSkill(data.RewardTID, 1, isShowAmount: false); break;
            case eReward.Buddy: SetBuddy(data.RewardTID, 1, isShowAmount: false); break;
            case eReward.Costume: SetCostume(data.RewardTID, 1, isShowAmount: false); break;
            default: Set(data.RewardTID, $"{data.Amount}", isButton: false); break;
        }
    }
}

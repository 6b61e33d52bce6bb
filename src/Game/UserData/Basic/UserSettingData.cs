/*
 * Keeps simple switches as fields and packs the kinds of notification into the bits of nPushFlag,
 * which the push methods read and change.
 */
namespace Quorvan;

/// <summary>The switches of the settings screen.</summary>
public sealed class UserSettingData : UserDataBase
{
    public bool IsBGMOn = true;
    public bool IsSFXOn = true;
    public bool IsVibrate = true;
    public bool IsCameraShake = true;
    public bool IsNotificationPermissionRequested;
    public ePushType nPushFlag = ePushType.Base | ePushType.Night | ePushType.AFK | ePushType.TimeBox | ePushType.Lab | ePushType.ETC;

    public ePushType PushFlag => nPushFlag;

    /// <summary>
    /// Clearing Base leaves the other bits alone, so those choices return with it.
    /// </summary>
    public void SetPushFlag(ePushType type, bool set) => nPushFlag = set ? nPushFlag | type : nPushFlag & ~type;

    public void AddPushFlag(ePushType type) => SetPushFlag(type, true);

    public void RemovePushFlag(ePushType type) => SetPushFlag(type, false);

    /// <summary>
    /// Both bits must be set: with only Night on, the flags are 2, the test asks for 3, and the
    /// answer is false.
    /// </summary>
    public bool HasPushFlag(ePushType pushType) => nPushFlag.HasFlag(pushType | ePushType.Base);
}

/// <summary>Kinds of notification. Without <see cref="Base"/> all are off.</summary>
[Flags]
public enum ePushType { Base = 1, Night = 2, AFK = 4, TimeBox = 8, Lab = 16, ETC = 32 }

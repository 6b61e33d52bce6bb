namespace Quorvan;

/// <summary>The drone's ammunition, which the player taps full. It outlasts battles and scenes but is not saved.</summary>
public sealed class DroneManager : Singleton<DroneManager>
{
    private UIBattleCharacterHealth? hpBar;
    private DroneContent? content;
    private float autoChargeTimer;
    private int ammoLeft;

    public static DroneContent Content => I.content ??= new DroneContent(LiveContentManager.I.Get("Drone"));
    public static bool IsEnabled => Content.IsEnabled;
    public static int AmmoLeft => I.ammoLeft;

    public bool CanShoot => ammoLeft > 0;

    /// <summary>The player has tapped as often as the tutorial asks.</summary>
    public bool IsSufficientTutorial => ammoLeft >= Content.TutoClickCount * Content.AmmoCharge;

    /// <summary>The gauge is part of the hero's health bar.</summary>
    public void Init(UIBattleCharacterHealth bar) => hpBar = bar;

    public float GetRatio() => (float)ammoLeft / Content.AmmoMax;

    /// <summary>One tap.</summary>
    public void Charge()
    {
        Load(Content.AmmoCharge);
        GuideQuestObserver.I.Observe(eQuest.DroneAmmo);
    }

    public void Charge_Full() => Load(Content.AmmoMax);

    /// <summary>The lab's automatic charge; its time runs only in the frames in which the drone could shoot.</summary>
    public void Update()
    {
        float seconds = UserContainer.Lab.GetStatus(eStatus.DroneAutoCharge);
        if (seconds == 0 || (autoChargeTimer += Clock.Delta) <= seconds)
            return;

        autoChargeTimer = 0;
        Charge_Full();
    }

    public void OnShoot() => SetAmmo(ammoLeft - 1, "sfx_drone_fire");

    private void Load(int shots)
    {
        SetAmmo(Math.Min(ammoLeft + shots, Content.AmmoMax), "sfx_drone_charge");
        if (GameProcess.Existing?.MainDrone.IfAlive() is { } drone)
            GameDef.PlayEffect(GlobalGraphics.I.DroneChargeEffect, drone.Trigger);
    }

    private void SetAmmo(int shots, string sound)
    {
        ammoLeft = shots;
        hpBar.IfAlive()?.SetAmmo(GetRatio());
        SoundManager.I.PlayBattleSFX(sound);
    }

    /// <summary>The drone's numbers: the remote ones or the table's, raised by research.</summary>
    public sealed class DroneContent : GameContent
    {
        private readonly float rateOfFire, atkRate;
        private readonly int ammoCharge, ammoMax, tutoClickCount;

        public DroneContent(GameContent? remote) : base(remote)
        {
            var info = DataTable.Info;
            SetData("RateOfFire", out rateOfFire, info.DroneRateOfFire);
            SetData("AtkRate", out atkRate, info.DroneAtkRate);
            SetData("AmmoCharge", out ammoCharge, info.DroneAmmoChargeCount);
            SetData("AmmoMax", out ammoMax, info.DroneAmmoMax);
            SetData("TutoClickCount", out tutoClickCount, info.DroneTutoClickCount);
        }

        public float RateOfFire => rateOfFire * (1 + UserContainer.Lab.GetStatus(eStatus.DroneAttackSpeedRate) * 0.01f);
        public float AtkRate => atkRate + UserContainer.I.GetStatusFloat(eStatus.DroneAttackRate);
        public int AmmoCharge => ammoCharge + UserContainer.Lab.GetStatus(eStatus.DroneAmmoCharge);
        public int AmmoMax => ammoMax + UserContainer.Lab.GetStatus(eStatus.DroneAmmoMax);
        public int TutoClickCount => tutoClickCount;

        protected override string LogColor => "56FF78";
    }
}

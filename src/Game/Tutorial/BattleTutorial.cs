namespace Game.Tutorial;

/// <summary>
/// The lessons inside battles: the first battle of a new player, the training stages, and the tips before a first boss and a first duel.
/// Their panels lead the steps; what the battle must know of them stands here.
/// </summary>
public sealed partial class BattleTutorial : Singleton<BattleTutorial>
{
    public enum BattleTutorialPhase
    {
        NONE = -1, StartEffect, CheckPosition, MoveText, Move, UserMove, FullShotText, FullShot, UserFullShot, ThreeShotText, UserThreeShot,
        HeadShotMoveText, UserHeadShotMove, HeadShotPullText, UserHeadShotPull, HeadShotSecondText, TargetExplain, FirstTutoLastTipText,
        FirstTutoLastTip, FirstTutoEnd,
    }

    public enum BattleTutorialJoystickPhase
    {
        NONE = -1, StartEffect, MoveText, Move, UserMove, CrossBowShotText, CrossBowZoom, ShotText, UserShot, CrossBowThreeShotText,
        UserThreeShot, HeadShotMoveText, UserHeadShotMove, HeadShotText, UserHeadShot, HeadShotSecondText, TargetExplain,
        FirstTutoLastTipText, FirstTutoLastTip, FirstTutoEnd, SkillItem,
    }

    public enum BattleTutorialEctypeBowPhase
    {
        NONE = -1, StartEffect, UserFullShot, UserThreeShot, UserKill, FirstTutoLastTip, FirstTutoEnd,
    }

    public enum BattleTutorialEctypeCrossBowPhase { NONE = -1, StartEffect, UserShot, UserKill, FirstTutoLastTip, FirstTutoEnd }

    /// <summary>The first battle is being played. The caches then answer for its made-up players, not for the real account.</summary>
    public bool TutorialStart;
    /// <summary>The account has not had its first battle: it cannot be refused or left, and is played with all speeches.</summary>
    public bool TutorialReady;
    /// <summary>The first battle, and the training stage, are fought with the bow; else with the crossbow.</summary>
    public bool TutorialIsBow = true, IsBowEctype = true;

    /// <summary>The hand does not move the view.</summary>
    public bool StopCameraMove;
    /// <summary>The arm does not give way, however long the bow is held.</summary>
    public bool DidntUnstable;
    /// <summary>The lesson has come to where the player shoots.</summary>
    public bool needToArrowLoader;
    /// <summary>The bow was fully drawn for the last shot; for a crossbow, there was a shot.</summary>
    public bool DidFullShot;
    /// <summary>The crosshair has passed over the partner's head; it has met a target in this frame.</summary>
    public bool DidTargetHead, MoveTargetting;

    public BattleTutorialPhase TutorialPhase;
    public BattleTutorialJoystickPhase TutorialJoystickPhase;
    public BattleTutorialEctypeBowPhase TutorialEctypeBowPhase;
    public BattleTutorialEctypeCrossBowPhase TutorialEctypeCrossBowPhase;

    /// <summary>Hears in every frame of a lesson whether that which is to be aimed at is out of view.</summary>
    public Action<bool>? NavigationArrowOn;

    public static int BowWeaponId => l_SystemVariable.GetData<int>("NewPersonWeaponBow");
    public static int CrossBowWeaponId => l_SystemVariable.GetData<int>("NewPersonWeaponCow");
    /// <summary>What the player is lent in a training stage.</summary>
    public int EctypeWeaponId => IsBowEctype ? BowWeaponId : CrossBowWeaponId;

    public bool IsAimingAtTargets => IsAt(BattleTutorialPhase.UserMove, BattleTutorialJoystickPhase.UserMove);
    public bool IsAimingAtHead => IsAt(BattleTutorialPhase.UserHeadShotMove, BattleTutorialJoystickPhase.UserHeadShotMove);
    public bool IsShootingAtHead => IsAt(BattleTutorialPhase.UserHeadShotPull, BattleTutorialJoystickPhase.UserHeadShot);
    /// <summary>The first battle teaches one way of aiming with each weapon, whatever the options say.</summary>
    public bool AimsByDragging => TutorialStart ? !TutorialIsBow : OptionInfo.I.Mode == OptionInfo.OnlyJoystick;

    private static TheCreature? Partner => PlayerManager.I.GetEnemyList().Find(static enemy => enemy is TheHumanEnemy)?.Creature;

    public void CreateTutorialPanel(Transform parent) =>
        CreatePanel(TutorialIsBow ? nameof(BattleTutorialPanel) : nameof(BattleTutorialJoystickPanel), parent);

    public void CreateTutorialEctypePanel(Transform parent) =>
        CreatePanel(IsBowEctype ? nameof(BattleTutorialEctypeBowPanel) : nameof(BattleTutorialEctypeCrossBowPanel), parent);

    /// <param name="onFinished">Lets the battle begin.</param>
    public void StartBossTutorial(Action onFinished) => StartTips(EPopUpType.Tutorial_Popup_BossBattle, onFinished);

    /// <inheritdoc cref="StartBossTutorial"/>
    public void StartUseShieldTutorial(Action onFinished) => StartTips(EPopUpType.Tutorial_Popup_UseShield, onFinished);

    /// <summary>Shows or hides the partner with his mount.</summary>
    public void SetModelActive(bool active) => Partner.OrNull()?.SetVehicleVisible(active);

    /// <summary>Where the partner has left the picture: 1 right, 2 below, 3 left, 4 above.</summary>
    public int GetTiltingType() => Partner.OrNull()?.GetTiltingType() ?? 1;

    public void Reset() =>
        MoveTargetting = DidFullShot = DidTargetHead = TutorialStart = TutorialReady = StopCameraMove = DidntUnstable = false;

    private bool IsAt(BattleTutorialPhase withBow, BattleTutorialJoystickPhase withCrossbow) =>
        TutorialStart && (TutorialIsBow ? TutorialPhase == withBow : TutorialJoystickPhase == withCrossbow);

    private static void CreatePanel(string template, Transform parent) =>
        SceneObjectAllocator.AllocateUI(template, SystemResourcePath.NewUIAssetBundle, parent, true);

    private static void StartTips(EPopUpType type, Action onFinished) =>
        (BattleUIManager.BaseScene.ShowPopUpType<BattleTipsPopup>(type).OrNull() ?? throw new Orin2ClientException($"{type} did not open"))
        .SetFirst(onFinished);
}

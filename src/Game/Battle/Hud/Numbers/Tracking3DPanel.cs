namespace Game.Battle;

/// <summary>What the player's shots do to one opponent, shown where the opponent is.</summary>
public sealed class Tracking3DPanel : Component
{
    public enum GiveDamageType
    {
        iHeadshotHP = 1, iHeadshotShield, iInstantHP, iInstantShield, iDotHP, iDotShield, iWeakPointHP, iWeakPointShield,
        iCriticalWeakPointHP, iCriticalWeakPointShield, iPartsPoint, iSkillCancelPoint, allyHeadshot, allyInstant, allyDot, allyWeakPoint,
        allyPartsPoint, allySkillCancelPoint, iShieldSuccess,
    }

    /// <summary>The last praise is for all head shots that follow.</summary>
    private const int LastPraise = UI_MESSAGE.BattleHeadShot8 - UI_MESSAGE.BattleHeadShot1;

    private static readonly Vec3 Higher = new(0, 1, 0), OutOfSight = new(0, -1000);

    /// <summary>Each stands in a holder of its own, which follows the opponent.</summary>
    public FightNumber Txt_IGiveHeadShotHP, Txt_IGiveHeadShotShield, Txt_IGiveInstantHP, Txt_IGiveInstantShield, Txt_IGiveDotHP,
        Txt_IGiveDotShield, Txt_IGiveWeakPointHP, Txt_IGiveWeakPointShield;
    /// <summary>What special point was hit, above the number, so that the point stays in sight; praise for head shots in a row.</summary>
    public FightNumber PointTag, Img_HeadShotCombo;
    /// <summary>Allies' numbers are small and without a word. Those on special points are dropped while all places are taken.</summary>
    public FightNumber Txt_AllyInstant, Txt_AllyDot;
    /// <inheritdoc cref="Txt_AllyInstant"/>
    public FightNumber[] Txt_AllyPoint;

    /// <summary>A blocked shot is told at a fixed place.</summary>
    public FightNumber Txt_ShieldHP, Img_ShieldTag;

    private readonly Dictionary<FightNumber, (Transform Target, Vec3 Offset)> followed = [];

    /// <summary>Of the body that the numbers follow.</summary>
    public int InstanceId { get; set; }

    /// <summary>Keeps the numbers out of the picture.</summary>
    public bool EnableSummonMode { get; set; }

    public void SetGiveDamageText(GiveDamageType type, int amount, Transform target, Vec3 offset)
    {
        if (type == GiveDamageType.iShieldSuccess)
        {
            Txt_ShieldHP.Show($"{amount:N0}");
            Img_ShieldTag.Show(LocalSwitch.GetLocalUIString(UI_MESSAGE.BattleBlocked));
            return;
        }
        if (NumberOf(type) is var number && !number) return;
        var tag = TagOf(type);
        if (type >= GiveDamageType.allyWeakPoint || (tag is not null && type != GiveDamageType.iCriticalWeakPointHP)) offset += Higher;
        Show(number, $"{amount:N0}", target, offset);
        if (tag is not null) Show(PointTag, tag, target, offset);
    }

    /// <param name="index">How many head shots came before.</param>
    public void SetHeadshotComboText(int index, Transform target, Vec3 offset)
    {
        if (index < 0) return;
        index = Math.Min(index, LastPraise);
        Show(Img_HeadShotCombo, LocalSwitch.GetLocalUIString(UI_MESSAGE.BattleHeadShot1 + index), target, offset);
        BattleUISoundPlayer.PlayHeadShotSound(index);
    }

    protected override void OnCreated()
    {
        foreach (var number in this.AllBelow<FightNumber>(true)) number.Prepare();
    }

    protected override void OnLateFrame()
    {
        foreach (var number in followed.Keys)
            if (number.IsShown) Place(number);
    }

    private FightNumber? NumberOf(GiveDamageType type) => type switch
    {
        GiveDamageType.iHeadshotHP => Txt_IGiveHeadShotHP,
        GiveDamageType.iHeadshotShield => Txt_IGiveHeadShotShield,
        GiveDamageType.iInstantHP => Txt_IGiveInstantHP,
        GiveDamageType.iInstantShield => Txt_IGiveInstantShield,
        GiveDamageType.iDotHP => Txt_IGiveDotHP,
        GiveDamageType.iDotShield => Txt_IGiveDotShield,
        GiveDamageType.iWeakPointShield => Txt_IGiveWeakPointShield,
        GiveDamageType.iWeakPointHP or GiveDamageType.iCriticalWeakPointHP or GiveDamageType.iPartsPoint
            or GiveDamageType.iSkillCancelPoint => Txt_IGiveWeakPointHP,
        GiveDamageType.allyHeadshot or GiveDamageType.allyInstant => Txt_AllyInstant,
        GiveDamageType.allyDot => Txt_AllyDot,
        GiveDamageType.allyWeakPoint or GiveDamageType.allyPartsPoint or GiveDamageType.allySkillCancelPoint =>
            Array.Find(Txt_AllyPoint, number => !number.IsShown),
        _ => null,
    };

    private static string? TagOf(GiveDamageType type) => type switch
    {
        GiveDamageType.iWeakPointHP or GiveDamageType.iWeakPointShield or GiveDamageType.iCriticalWeakPointHP =>
            FightNumber.WeakTag(Cache.Room.MyPlayerId),
        GiveDamageType.iPartsPoint => LocalSwitch.GetLocalUIString(UI_MESSAGE.BattlePartHit),
        GiveDamageType.iSkillCancelPoint => LocalSwitch.GetLocalUIString(UI_MESSAGE.BattleCancelHit),
        _ => null,
    };

    private void Show(FightNumber number, string text, Transform target, Vec3 offset)
    {
        followed[number] = (target, offset);
        number.Show(text);
        Place(number);
    }

    /// <summary>Where the target was last seen, once it is gone; out of the picture while it is behind the player.</summary>
    private void Place(FightNumber number)
    {
        var (target, offset) = followed[number];
        if (!target || !MainCamera.CanGetInstance()) return;
        var eyes = MainCamera.I.camera;
        var (seen, screen) = (eyes.ToViewport(target.Position + offset), this.Above<InterfaceRoot>()!.Size);
        var place = new Vec3((seen.X - 0.5f) * screen.X, (seen.Y - 0.5f) * screen.Y * eyes.Viewport.Height, 0);
        number.Transform.Parent!.LocalPosition = seen.Z > 0 && !EnableSummonMode ? place : OutOfSight;
    }
}

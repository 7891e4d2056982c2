namespace Game.Battle;

/// <summary>The bar of everything that the stage sends against the player.</summary>
public sealed class UIMonsterHPBar : UIHPBar
{
    public MultiHPGaugeControl hpGauge;
    public Label monsterNameLabel;
    public GameUITexture monsterTexture;

    /// <summary>Whom a raid's giant goes for.</summary>
    public Label aggroUserLabel;

    /// <summary>What the monster that is hit has left.</summary>
    public int activeHP => hpGauge.activeHP;

    /// <summary>Which monster the next change belongs to.</summary>
    public void ActiveHP(long monsterId) => hpGauge.ActiveHP(monsterId);

    public override void Init()
    {
        base.Init();
        hpGauge.Init();
        ClearAggroUserName();
    }

    public override void UpdateData(c_BattlePlayer player)
    {
        monsterNameLabel.Text = LocalSwitch.GetLocalMonsterName(player.monsterId).Name;
        if (!hpGauge.Add(player.playerId, player.Ability!.CalcHealth, player.Monster?.GageCount ?? 1)) return;
        if (FaceOf(player.monsterId) is { } face) UIHelper.ShowImage(monsterTexture, face);
        else if (IsRaid) BattleUILog.LogError("l_Raid Monster id ({0}) Not Found", player.monsterId);
        else BattleUILog.LogError("l_Mode({0}) Not Found", Cache.Room.stageId);
    }

    private static bool IsRaid => Cache.Room.MyMatchType == MatchType.PvERaidBoss;

    public static string? FaceOf(int monsterId) =>
        IsRaid ? l_Raid.List.Find(row => row.MonsterId == monsterId)?.ProfileAssetName : Cache.Room.Stage?.IconAssetName;

    public void SetAggroUserName(string names) => (aggroUserLabel.Text, aggroUserLabel.Owner.IsActive) = (names, names != "");
    public void ClearAggroUserName() => SetAggroUserName("");

    public override void AddHP(int health, int shield) => hpGauge.AddGaugeValue(health);

    public override void AsyncHP(int health, int healthChange, int shield, int shieldChange)
    {
        hpGauge.AsyncGaugeValue(health, healthChange);
        ShowLosses(healthChange, 0);
    }

    public override void UpdateBuffData(c_BattleFiredBuff buff)
    {
        base.UpdateBuffData(buff);
        AddHP(-buff.healthDamage, 0);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        hpGauge.Update();
    }
}

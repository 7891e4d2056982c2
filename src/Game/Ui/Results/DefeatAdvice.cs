namespace Game.Ui;

/// <summary>How near a lost fight was, and the one thing that would have helped most.</summary>
public sealed class DefeatAdvice : Component
{
    private const int PoorAccuracy = 50, ShotsToJudge = 3;

    public GameUITexture Opponent;
    public Label Remains, Advice;
    public Slider RemainsBar;
    /// <summary>Stands beside the advice.</summary>
    public Sprite Sign;

    /// <param name="stage">None in a duel.</param>
    public static UI_MESSAGE Choose(ClientRoomCache room, l_Stage? stage, bool isTimeUp)
    {
        var shots = room.BattleFiredSkillList.FindAll(shot => room.IsMe(shot.sourceId));
        var skills = room.BattlePlayerSkillList!.FindAll(row => room.IsMe(row.playerId) && row.slotId > 0);
        var arrows = skills.FindAll(row => row.isArrow);
        // Nobody draws a crossbow.
        var isCrossbow = room.Me?.Weapon?.weaponCategory.IsCrossbowType() == true;
        if (shots.Count >= ShotsToJudge && SingleResultUtil.GetAccuracyPercent(room.MyPlayerId) < PoorAccuracy)
            return isCrossbow ? UI_MESSAGE.AdviceTrigger : UI_MESSAGE.AdviceAim;
        if (!Cache.Status.IsPVEEctype && arrows.Count > 1 && !shots.Exists(shot => arrows.Exists(arrow => arrow.skillId == shot.skillId)))
            return UI_MESSAGE.AdviceArrows;
        if (isTimeUp) return UI_MESSAGE.AdviceTime;
        // Who gives up has not fallen.
        if (room.Me is { Status.health: <= 0 })
        {
            if (skills.Exists(row => row is { function: SkillFunction.HealPer, skillCount: > 0 } && row.skillCount == row.maxSkillCount))
                return UI_MESSAGE.AdviceFood;
            if (UIHelper.getViabilityNum(Cache.Me.PlayerStatus) < stage?.RecommandHp + stage?.RecommandVigor) return UI_MESSAGE.AdviceArmour;
        }
        if (stage is not null && PVEDataHelper.GetBattleMode(stage) is BattleMode.CType or BattleMode.DType) return UI_MESSAGE.AdviceBeast;
        return isCrossbow ? UI_MESSAGE.AdviceBolt : UI_MESSAGE.AdviceHead;
    }

    /// <summary>Of his health; at least 1, for he stands.</summary>
    public static int PercentLeft(c_BattlePlayer opponent) =>
        Math.Clamp((int)Math.Ceiling(100f * opponent.Status!.health / opponent.Ability!.CalcHealth), 1, 100);

    protected override void OnStarted()
    {
        var room = Cache.Room;
        if (room is not { Stage: { } stage, Enemy: { } opponent }) return;
        var percent = PercentLeft(opponent);
        var isTimeUp = BattleUIManager.BaseScene.BattleTimer.IsTimeUp;
        Remains.Text = UIHelper.GetLocalSwitchUI(isTimeUp ? UI_MESSAGE.ResultTimeUp : UI_MESSAGE.ResultRemains, percent);
        RemainsBar.Value = percent / 100f;
        UIHelper.ShowImage(Opponent, stage.IconAssetName);
        var advice = Choose(room, stage, isTimeUp);
        Advice.Text = LocalSwitch.GetLocalUIString(advice);
        (Sign.Picture, Sign.Colour) = advice switch
        {
            UI_MESSAGE.AdviceArmour or UI_MESSAGE.AdviceFood => ("heart", Colour.White),
            UI_MESSAGE.AdviceTime => ("icon_clock", Sign.Colour),
            _ => (Sign.Picture, Sign.Colour),
        };
    }
}

namespace Game.Lobby;

/// <summary>Where the player stands in the arena, told before a match.</summary>
public sealed partial class BattleSettingPopup
{
    public SceneObject ArenaShowObj, ArenaStar, ArenaWinObj, VictoryBestObj;
    public Picture ArenaIcon;
    public SceneObject[] ArenaStarOns = [], ArenaStarOffs = [];
    public Label ArenaLevelLabel, ArenaNameLabel, NextArenaLabel, NextArenaNameLabel, ArenaCurRankLabel, ArenaWinLabel, StarCountLabel;
    public Label VictoryLabel, ArenaStar2Label, FreeSeasonTimeLabel;

    /// <summary>Each stands in a bubble that a press shows and hides.</summary>
    public Label ArenaStar2InfoLabel, ArenaComboInfoLabel;

    /// <summary>The wins towards the next chest.</summary>
    public Slider WinSlider;

    /// <summary>Chooses the computer's rider; hidden in the template, as the game offers no such choice.</summary>
    public DropDown AIPopupList;

    public Label AINameLabel;

    /// <summary>The id that a match request carries, by the list's text.</summary>
    public Dictionary<string, string> AIDic { get; } = [];

    public void LookArenaRewardPreview() => rootMain!.ShowPopUpType(EPopUpType.ArenaRewardPreviewPopup);
    public void LookArenaPreview() => rootMain!.ShowPopUpType(EPopUpType.ArenaPreviewPopup);
    public void ClickComboInfo() => SwitchBubble(ArenaComboInfoLabel);

    public void ClickStar2Info()
    {
        SwitchBubble(ArenaStar2InfoLabel);
        ArenaStar2InfoLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.StarTxt, Cache.Me.ArenaInfo?.ExtraArenaStar ?? 0);
    }

    public void OnValueChangeAIPopupList()
    {
        if (AIDic.TryGetValue(AIPopupList.Value, out var id)) Cache.Me.AI_TYPE = id;
        AINameLabel.Text = AIPopupList.Value;
    }

    private static void SwitchBubble(Label text) => text.Transform.Parent!.Owner.IsActive ^= true;

    private void ShowArena()
    {
        if (Cache.Me.ArenaInfo is { } known) PVPInfo(known);
        else ArenaRpcHelper.GetArenaInfo(this.ThenQuietly<vArenaInfo>(PVPInfo));
    }

    private void PVPInfo(vArenaInfo arena)
    {
        var (rank, points) = (Cache.Me.SelectedPlayer!.ArenaRank, arena.ArenaPoint);
        ArenaStar.IsActive = rank < ArenaShowUtil.TopRank;
        ArenaShowUtil.SetAraneStar(rank, points, ArenaStarOns, ArenaStarOffs);
        ArenaShowUtil.SetArenaIcon(rank, points, ArenaIcon, ArenaLevelLabel, ArenaNameLabel, NextArenaLabel, NextArenaNameLabel,
            Cache.Me.ArenaRankingInfo?.LocalRanking ?? 0, ArenaCurRankLabel);
        // From there on the wins take the place of the stars.
        ArenaShowUtil.CountStars(StarCountLabel, points < ArenaShowUtil.FirstWinPoints ? rank : 0, points);
        (ArenaWinObj.IsActive, ArenaWinLabel.Text) = (points >= ArenaShowUtil.FirstWinPoints, $"x {points - ArenaShowUtil.FirstWinPoints}");
        (VictoryLabel.Text, ArenaStar2Label.Text) = ($"x {arena.ContinuityWinCount}", $"{arena.ExtraArenaStar}");
        VictoryBestObj.IsActive = arena.LongestContinuityWinCount && arena.ContinuityWinCount > 0;
        var needed = l_SystemVariable.GetData<int>(SystemVariable.ConditionWinCountGetArenaBox);
        WinSlider.Value = (float)Cache.Me.ArenaBoxRewardBattleCount / Math.Max(needed, 1);
        ArenaSeasonSetting(arena);
    }

    private void ArenaSeasonSetting(vArenaInfo arena)
    {
        var left = arena.PreSeasonRemainTime - UIHelper.GetNowServerTime();
        FreeSeasonTimeLabel.Transform.Parent!.Owner.IsActive = arena.PreSeason && left > TimeSpan.Zero;
        FreeSeasonTimeLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaFreeSeasonTimeCount2)
            .Replace("{HH}", $"{(int)left.TotalHours}").Replace("{MM}", $"{left.Minutes}");
    }
}

/*
 * Fills the panel of a won duel in three calls. PVPWinInfo writes the earnings, the standing and
 * the warnings, and keeps the number of golden arrows in a field. ShowArenaBoxObj reads that field
 * to decide on its arrow object, so it has to come after PVPWinInfo. PVPMyComboInfo, which shows
 * the buffs, the streak and the season's goals, depends on neither.
 */
namespace Game.Ui;

/// <summary>A won duel: the rider's standing, his streak, and what he has earned.</summary>
public sealed class WinResultInfoTabForPVP : WinResultInfoTab
{
    private const int Fatigue = 90001;

    public ArenaStanding Standing;
    public UILabelCounting earnedGoldLabel;
    public Label earnedExpLabel, earnedGoldenArrowLabel, WarningLabel;
    /// <summary>What blessings have added.</summary>
    public AniMessageLabel GoldBuff = new(), ExpBuff = new();
    public SceneObject pvpComboObj;
    /// <summary>The streak, and the stars that it has added.</summary>
    public Label pvpWinningStreakLabel, ArenaGetStarLabel;
    /// <summary>The first and the last goal of the season that this win has reached.</summary>
    public Label AchivementDescLabel1, AchivementDescLabel2;
    public SceneObject ArenaBoxObj, NewArenaBoxObj, ArrowGoldObj;
    public Label ArenaBoxNameLabel, NewArenaBoxNameLabel;
    public GameUITexture ArenaBoxTexture, NewArenaBoxTexture;

    private int iGoldenArrow;

    public void PVPWinInfo(BattleArenaResult result, int place)
    {
        iGoldenArrow = result.EarnedMoney.LastOf(ItemSubCategory.GoldenArrow);
        (earnedExpLabel.Text, earnedGoldenArrowLabel.Text) = ($"+{result.EarnedExperience}", $"+{iGoldenArrow}");
        (earnedGoldLabel.OriginValue, earnedGoldLabel.ChangeValue) = (0, result.EarnedMoney.LastOf(ItemSubCategory.Gold));
        earnedGoldLabel.SetLabel(0);
        // At the top rank the line stays hidden even when there is a bonus; below it, a bonus of
        // zero hides it too.
        ArenaGetStarLabel.Owner.IsActive = result.Me.ArenaRank < ArenaShowUtil.TopRank && result.BonusArenaPoint > 0;
        ArenaGetStarLabel.Text = $"+{result.BonusArenaPoint}";
        Standing.Show(result, place);

        List<string> warnings = [];
        // A replay never asks about full boxes. Both warnings can apply at once and then share the
        // label, one to a line.
        if (!ReplayManager.I.IsReplayMode && LobbyArenaBoxUtil.CheckArenaBoxIsFull())
            warnings.Add(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaResult_BoxFull));
        // Buffs may be null, which the comparison with true turns into no warning.
        if (result.Buffs?.Exists(buff => buff.BuffId == Fatigue) == true)
            warnings.Add(UIHelper.GetLocalSwitchUI(UI_MESSAGE.BattleFatigue_ResultDesc));
        (WarningLabel.Owner.IsActive, WarningLabel.Text) = (warnings.Count > 0, string.Join('\n', warnings));
    }

    public void PVPMyComboInfo(BattleArenaResult result)
    {
        ShowBonus(GoldBuff, result.BuffedMoney.SumOf(ItemSubCategory.Gold));
        ShowBonus(ExpBuff, result.BuffedCharacterExp);
        pvpComboObj.IsActive = result.WinningStreakCount > 1;
        pvpWinningStreakLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.BattleResultComboWin, result.WinningStreakCount);
        // The position in the list picks the line, not the number of rewards found: an unknown id
        // at 0 leaves the first line untouched, and the next id still goes to the second. From the
        // third id on, the second line is overwritten. With three known ids, the lines end up with
        // ids 0 and 2.
        foreach (var (i, id) in (result.SeasonRewardIds ?? []).Index())
        {
            if (l_ArenaSeasonReward.Find(id) is not { } reward) continue;
            var line = i == 0 ? AchivementDescLabel1 : AchivementDescLabel2;
            line.Owner.IsActive = true;
            line.Text = result.SeasonText(reward, UI_MESSAGE.ArenaResult_SeasonWinLabel, UI_MESSAGE.ArenaResult_TotalWinLabel);
        }
    }

    /// <param name="firstBox">For a first win in a new arena.</param>
    public void ShowArenaBoxObj(l_Item? box, l_Item? firstBox)
    {
        ArenaBoxObj.IsActive = StagePrize.Show(ArenaBoxNameLabel, ArenaBoxTexture, box);
        // Still zero if PVPWinInfo has not run, which would hide the object.
        ArrowGoldObj.IsActive = iGoldenArrow != 0;
        NewArenaBoxObj.IsActive = StagePrize.Show(NewArenaBoxNameLabel, NewArenaBoxTexture, firstBox);
    }

    /// <summary>
    /// The text is written even for zero, but its parent is then hidden, so "+0" does not show.
    /// </summary>
    private static void ShowBonus(AniMessageLabel line, int amount) =>
        (line.ParentsObj.IsActive, line.PointLabel.Text) = (amount > 0, $"+{amount}");
}

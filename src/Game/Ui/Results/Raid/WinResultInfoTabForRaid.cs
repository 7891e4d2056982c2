namespace Game.Ui;

/// <summary>A won raid: the stars for its time, what it paid, and how much of that came from blessings.</summary>
public sealed class WinResultInfoTabForRaid : WinResultInfoTab
{
    public Label EarnedExpLabel, EarnedGoldLabel, PartsBreakNumLabel, EarnedPartsBreakGoldLabel;

    /// <summary>Shown when broken parts have paid.</summary>
    public SceneObject PartsGold;
    public AniMessageLabel GoldBuff, ExpBuff;

    /// <param name="timeRanks">The seconds that each star allows.</param>
    public void RaidWinInfo(PvEBattleResult result, int[] timeRanks)
    {
        var gold = result.EarnedMoney?.FindLast(money => money.MoneyCategory == ItemSubCategory.Gold)?.MoneyAmount ?? 0;
        var partsGold = result.BrokenPartEarnedMoney?.MoneyAmount ?? 0;
        (EarnedExpLabel.Text, EarnedGoldLabel.Text) = ($"+{result.EarnedCharacterExp:N0}", $"{gold:N0}");
        (PartsBreakNumLabel.Text, EarnedPartsBreakGoldLabel.Text) = ($"x{result.BrokenPartsCount}", $"{partsGold:N0}");
        PartsGold.IsActive = partsGold > 0;
        foreach (var (i, label) in starInfoLabel.Index())
        {
            var isWon = starInfoSprite[i].Owner.IsActive = result.EarnedClearRank > i;
            label.Text = LocalSwitch.GetLocalUIString(isWon ? UI_MESSAGE.HighlightString : UI_MESSAGE.NoticeString)
                .SafeFormat(UIHelper.GetLocalSwitchUI(UI_MESSAGE.BattleResultTimeRankOn, timeRanks[i]));
        }
        var buffs = (result.Buffs ?? []).Where(buff => buff.BuffUntil >= ServerClock.Now).Select(buff => l_Buff.Find(buff.BuffId));
        ShowBonus(GoldBuff, gold, PercentOf(SkillFunction.GoldMultiple) + PercentOf(SkillFunction.RaidGoldMultiple));
        ShowBonus(ExpBuff, result.EarnedCharacterExp, PercentOf(SkillFunction.ExpMultiple) + PercentOf(SkillFunction.RaidExpMultiple));

        int PercentOf(SkillFunction function) => buffs.OfType<l_Buff>().Sum(row => BuffHelper.getBuffValue(row, function));
    }

    /// <param name="earned">With the bonus in it.</param>
    private static void ShowBonus(AniMessageLabel line, int earned, int percent)
    {
        line.ParentsObj.IsActive = percent != 0;
        if (percent == 0) return;
        line.DescLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.BuffBonus, 0);
        line.PointLabel.Text = $"+{(int)(earned - earned / (percent / 100d + 1)):N0}";
    }
}

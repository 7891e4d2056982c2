namespace Game.Battle;

/// <summary>In a survival, a skill has its price once the free uses are gone.</summary>
public sealed partial class ClientBattleController
{
    /// <summary>For a use that has just been counted. The server takes as much when it hears of it.</summary>
    /// <returns>False where nothing is to be paid.</returns>
    private bool PayFor(c_BattlePlayerSkill? skill)
    {
        if (roomCache.MyMatchType != MatchType.Survival || skill is not { skillCount: >= 0, skillCountForSurvival: < 0 }) return false;
        var (account, player) = (Cache.Me.Account, Cache.Me.SelectedPlayer!);
        var price = UIHelper.GetSystemVariable(SystemVariable.SurvivalSkillCostCount);
        switch (l_Item.Find(UIHelper.GetSystemVariable(SystemVariable.SurvivalSkillCostTypeId))?.SubCategory)
        {
            case ItemSubCategory.Goldbar: account.Cash -= price; break;
            case ItemSubCategory.Gold: player.Gold -= price; break;
            case ItemSubCategory.GoldenArrow: player.GoldenArrow -= price; break;
            case ItemSubCategory.ArenaToken1: player.ArenaToken1 -= price; break;
            case ItemSubCategory.LuckyBag: player.EventCoin -= price; break;
        }
        return true;
    }
}

namespace Game.Tests.Server;

/// <summary>What the rider may do between two fights, and what skills cost him beyond the free ones.</summary>
public sealed partial class SurvivalRoom
{
    private readonly Random luck = new(1);

    /// <summary>How the last fight has ended, until he has chosen.</summary>
    private ESurvivialResultType? choice;
    /// <summary>How the chase that he has chosen goes out.</summary>
    private ESurvivialMatchRequestType trace;
    /// <summary>The opponent's gear.</summary>
    private List<vt_PlayerItem> loot = [];

    /// <summary>Rest, a chase or a piece of loot, by the rows of the table.</summary>
    public void SurvivalResultChoice(int choiceType, int itemId)
    {
        Refusal.Require(choice is not null && Run!.Rank == 0);
        var row = l_SurvivalBattleResult.List.Find(row => row.BattleResultType == (int)choice)!;
        var isFirst = choiceType == 1;
        var (health, shield) = isFirst
            ? (Gain(row.RestoreHP1, row.RestoreHP1Increase), Gain(row.RestoreShield1, row.RestoreShield1Increse))
            : (Gain(row.RestoreHP2, row.RestoreHP2Increase), Gain(row.RestoreShield2, row.RestoreShield2Increase));
        if ((isFirst ? row.Chase1 : row.Chase2) == 1) Chase();
        if ((isFirst ? row.ChangeWepon1 : row.ChangeWepon2) == 1 && loot.Find(item => item.ItemId == itemId) is { } found) Take(found);
        var (status, most) = (Mine.Status, Mine.Fighter.Ability!);
        status.health = Math.Clamp(status.health + most.CalcHealth * health / 100, 1, most.CalcHealth);
        status.shield = Math.Clamp(status.shield + most.CalcShield * shield / 100, 0, most.CalcShield);
        choice = null;
        Scheduler.AddSchedule(0.5f, News.OnChoiceFinish);
    }

    public void FireSkillOnCost(long sourceId, long targetId, int skillId, DateTime fireTime, int extraPullTime, HitPoint hitPoint,
        int colliderId, int arrowCount, bool noGroggyShot)
    {
        Charge();
        FireSkill(sourceId, targetId, skillId, fireTime, extraPullTime, hitPoint, colliderId, arrowCount, noGroggyShot);
    }

    public void UseItemOnCost(long sourceId, long targetId, int slotId, DateTime useTime, int status)
    {
        Charge();
        UseItem(sourceId, targetId, slotId, useTime, status);
    }

    /// <summary>What is no increase is the price of the choice.</summary>
    private static int Gain(int percent, int isIncrease) => isIncrease == 1 ? percent : -percent;

    /// <summary>Whoever has fled is met again when it goes well. Otherwise another comes.</summary>
    private void Chase()
    {
        var shield = 100 * Mine.Status.shield / Math.Max(1, Mine.Fighter.Ability!.CalcShield);
        var isFound = luck.Next(100) < l_SystemVariable.GetData<int>(SystemVariable.SurvivalBasicChaseRate) + shield;
        trace = isFound ? ESurvivialMatchRequestType.TraceSuccess : ESurvivialMatchRequestType.TraceFailed;
        if (isFound) Run!.Chases++;
        if (!Others.Remove(His.Member)) return;
        Others.Insert(isFound ? 0 : Others.Count, His.Member);
    }

    private void Take(vt_PlayerItem found)
    {
        found.ItemUiid = champion.Items.Max(item => item.ItemUiid) + 1;
        champion.Items.Add(found);
        vt_PlayerCostume.Set(champion.Costume, found);
    }

    private void Charge()
    {
        var money = l_Item.find(l_SystemVariable.GetData<int>(SystemVariable.SurvivalSkillCostTypeId)).SubCategory;
        var price = l_SystemVariable.GetData<int>(SystemVariable.SurvivalSkillCostCount);
        rider.Lobby.Change(() => rider.Rider.Spend(money, price, rider.Account));
    }
}

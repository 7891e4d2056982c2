namespace Journeys;

/// <summary>Level 7, with the rewards of three levels waiting, and some missions done.</summary>
public class PassTrackSheet : ScreenSheet<PassForm>
{
    protected virtual int Tab => PassForm.RewardTab;

    public override Type[] Shows => [typeof(PassForm), typeof(PassRewardTab)];

    protected static PassRewardTab Rewards => Scenes.First<PassRewardTab>()!;

    protected override void Prepare(OfflineAccount saved)
    {
        if (IsForNewcomer) return;
        var rider = saved.Selected;
        (rider.PassPoints, rider.PassLevelsTaken) = (760, 4);
        rider.Deeds.Count(AchievementCode.SuccessHeadShot, 3);
        rider.Deeds.Count(AchievementCode.AnyKillMonster, 9);
        rider.Deeds.Count(AchievementCode.SuccessSkillCancel, 12);
    }

    public override IEnumerator Open()
    {
        Root.ShowFormType(EFormType.PassForm, false);
        Shown.GoToTab(Tab);
        yield break;
    }
}

/// <summary>All levels are reached, and all rewards taken.</summary>
public sealed class PassFullSheet : PassTrackSheet
{
    protected override void Prepare(OfflineAccount saved) =>
        (saved.Selected.PassPoints, saved.Selected.PassLevelsTaken) = (PassLevel.Points * l_BattlePass.List.Count, l_BattlePass.List.Count);
}

public sealed class PassDailySheet : PassTrackSheet
{
    protected override int Tab => PassForm.DailyTab;
    public override Type[] Shows => [typeof(PassDailyTab)];
}

public sealed class PassWeeklySheet : PassTrackSheet
{
    protected override int Tab => PassForm.WeeklyTab;
    public override Type[] Shows => [typeof(PassDailyTab)];
}

/// <summary>A season that ends.</summary>
public sealed class PassSeasonSheet : PassTrackSheet
{
    protected override int Tab => PassForm.SeasonTab;
    public override Type[] Shows => [typeof(PassCurrentTab)];

    public override IEnumerator Open()
    {
        l_BattlePass.List[0].TimeEnd = $"{Clock.Local.AddDays(19):yyyy/M/d}/24:00";
        return base.Open();
    }
}

public class PassPremiumSheet : PassTrackSheet
{
    protected override int Tab => PassForm.CollectionTab;
    public override Type[] Shows => [typeof(PassCollectionTab)];
}

public sealed class PassTipSheet : PassPremiumSheet
{
    public override IEnumerator Open()
    {
        yield return base.Open();
        PassCollectionTab.Instance!.ClickDetailInfo(1);
    }
}

public class PassOnSaleSheet : PassPremiumSheet
{
    public override bool IsOnline => true;

    protected override void Prepare(OfflineAccount saved)
    {
        base.Prepare(saved);
        TestStore.Open();
    }
}

public class PassUpgradeSheet : PassOnSaleSheet
{
    protected override void Prepare(OfflineAccount saved)
    {
        base.Prepare(saved);
        saved.Selected.Sales[PassCollectionTab.S68ProductId] = 1;
    }
}

public sealed class PassBoughtSheet : PassUpgradeSheet
{
    protected override int Tab => PassForm.RewardTab;
    public override Type[] Shows => [typeof(PassRewardTab)];
}

/// <summary>A panel before the track, which the first Back closes.</summary>
public sealed class PassLevelsSheet : PassTrackSheet
{
    public override bool BackLeaves => false;

    public override IEnumerator Open()
    {
        yield return base.Open();
        Rewards.BuyExp();
        Rewards.BuyLevelUp();
        Rewards.BuyLevelUp();
    }
}

/// <inheritdoc cref="PassLevelsSheet"/>
public sealed class PassRulesSheet : PassTrackSheet
{
    public override bool BackLeaves => false;

    public override IEnumerator Open()
    {
        yield return base.Open();
        Rewards.ClickRuleDescription();
    }
}

public sealed class PassDetailSheet : PassTrackSheet
{
    public override Type[] Shows => [typeof(PassRewardInfoPopup)];

    public override IEnumerator Open()
    {
        if (Scenes.First<PassForm>() == null) yield return base.Open();
        Rewards.SelectReward(l_BattlePass.List[3]);
    }
}

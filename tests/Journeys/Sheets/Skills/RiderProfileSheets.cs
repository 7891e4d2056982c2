namespace Journeys;

public class RiderProfileSheet : ScreenSheet<CharDetailInfo>
{
    public override IEnumerator Open()
    {
        CharDetailInfo.Open(Cache.SelectedPlayerid);
        yield return Wait.Until(() => Scenes.First<CharacterDetail>() != null);
        yield return Use(Shown);
    }

    protected override void Prepare(OfflineAccount saved)
    {
        SkillTreeSheet.Teach(saved);
        saved.Selected.ArenaLosses = saved.Selected.ArenaWins / 2;
        saved.Selected.WeaponRecords = [Fared(ItemSubCategory.CompositeBow, 28, 19), Fared(ItemSubCategory.Crossbow, 6, 2)];
    }

    protected virtual IEnumerator Use(CharDetailInfo profile) => Unseen(null);

    private static BattleStatisticsInfo Fared(ItemSubCategory weapon, int duels, int wins)
    {
        var sums = new ArenaBattleInfo { TotalBattleCount = duels, WinCount = wins, ShotCount = duels * 14, HitCount = duels * 9 };
        return new()
        {
            WeaponCategory = weapon, AccureArenaBattleInfo = sums, SeasonArenaBattleInfo = sums, HeadShot = duels * 2, BodyShot = duels * 4,
            HorseHeadShot = duels, HorseBodyShot = duels, WeakPointShot = duels,
            Competitions =
            [
                new() { WeaponCategory = ItemSubCategory.ShortBow, TotalBattleCount = duels / 2, WinCount = wins / 2 },
                new() { WeaponCategory = ItemSubCategory.HandCrossbow, TotalBattleCount = duels / 2, WinCount = wins / 3 },
            ],
        };
    }
}

public class RiderProfileWinsSheet : RiderProfileSheet
{
    protected override IEnumerator Use(CharDetailInfo profile)
    {
        profile.GoToTab(1);
        yield return Wait.Until(() => profile._CharacterStatistics.Owner.IsActive);
    }
}

public sealed class RiderProfileHitsSheet : RiderProfileWinsSheet
{
    public override bool IsOnline => true;

    protected override IEnumerator Use(CharDetailInfo profile)
    {
        yield return base.Use(profile);
        profile._CharacterStatistics.OnClickWinRateChart();
    }
}

/// <summary>A popup of the player's own profile.</summary>
public abstract class RiderProfilePopupSheet<T> : ScreenSheet<T> where T : BasePopupForm
{
    public sealed override IEnumerator Open()
    {
        CharacterRpcHelper.GetCharacterDetailInfo(Cache.SelectedPlayerid, false, (info, _) => Fill(new(info!)));
        yield break;
    }

    protected override void Prepare(OfflineAccount saved) => SkillTreeSheet.Teach(saved);

    protected abstract void Fill(RiderRecord rider);
}

public sealed class RiderProfileStatsSheet : RiderProfilePopupSheet<CharDetailStatInfo>
{
    protected override void Fill(RiderRecord rider) =>
        ((CharDetailStatInfo)Root.ShowFormType(EFormType.CharDetailStatInfo, false)!).SetData(rider);
}

public sealed class RiderProfileLearnedSheet : RiderProfilePopupSheet<CharDetailSkillInfo>
{
    protected override void Fill(RiderRecord rider) =>
        ((CharDetailSkillInfo)Root.ShowFormType(EFormType.CharDetailSKillInfo, false)!).SetData(rider);
}

namespace Journeys;

/// <summary>More than a minute of a chapter's raid, as its script plays it.</summary>
public abstract class RaidScriptSheet(int chapter) : GiantScriptSheet(chapter * PVEDataHelper.StagesOfChapter)
{
    protected override OfflineProxyBattleLoader Fight
    {
        get
        {
            var fight = base.Fight;
            fight.Raid = chapter;
            return fight;
        }
    }

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Film([.. Enumerable.Range(1, 20).Select(i => i * 4f)]);
    }
}

/// <summary>A chapter's card among the raids.</summary>
public abstract class RaidCardSheet(int chapter) : RaidScreenSheet<WorldRaidReadyForm>
{
    protected override void Prepare(OfflineAccount saved) =>
        SeasonedAccount.WinStages(saved, chapter * PVEDataHelper.StagesOfChapter);

    public override IEnumerator Open()
    {
        OpenRaids().MoveScrollRaid(chapter - 1);
        yield break;
    }
}

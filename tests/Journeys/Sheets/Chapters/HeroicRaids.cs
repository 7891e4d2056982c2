namespace Journeys;

/// <summary>The giants that masters visit at home, after themselves as the road knows them.</summary>
public sealed class HeroicGiantsSheet() : MonstersSheet(1, 18, 155, """
    1/Boss_Elk BattleIdle 0; 2/Boss_Bear BattleIdle 0; 3/Boss_Tortoise BattleIdle 0; 4/Boss_Bird BattleIdle 0; 5/Boss_Mammoth BattleIdle 0;
    1/Boss_HomeElk BattleIdle 0; 2/Boss_HomeBear BattleIdle 0; 3/Boss_HomeTortoise BattleIdle 0; 4/Boss_HomeBird BattleIdle 0;
    5/Boss_HomeMammoth BattleIdle 0
    """);

/// <summary>A heroic raid in its own hour, as its script plays it.</summary>
public abstract class HeroicRaidSheet(int place) : GiantScriptSheet(place * PVEDataHelper.StagesOfChapter)
{
    private const int BeforeFirst = 100;

    protected override OfflineProxyBattleLoader Fight
    {
        get
        {
            var fight = base.Fight;
            fight.Raid = BeforeFirst + place;
            return fight;
        }
    }

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Film([.. Enumerable.Range(0, 12).Select(i => 3 + i * 6f)]);
    }
}

public sealed class HomeFordSheet() : HeroicRaidSheet(1);
public sealed class HomeDenSheet() : HeroicRaidSheet(2);
public sealed class HomeStairSheet() : HeroicRaidSheet(3);
public sealed class HomeHeadlandSheet() : HeroicRaidSheet(4);
public sealed class HomeRoadSheet() : HeroicRaidSheet(5);

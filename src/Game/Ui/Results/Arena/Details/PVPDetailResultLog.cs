namespace Game.Ui;

using static PVPDetailResultLog.BattleDetailCategory;

/// <summary>The log of a duel, summed up for both riders by where the arrows hit, of what kind they were, and what was used.</summary>
public sealed class PVPDetailResultLog : Component
{
    public enum BattleDetailCategory
    {
        Total, HeadShot, Weak, BodyShot, VehicleHeadShot, VehicleBodyShot, FireArrow, IceArrow, PoisonArrow, LightningArrow,
        ArrowRain, Dumpling, Rice, Whip, Decoy, NoGroggy, Shield,
    }

    public UIDraggablePanel2 BattleResultScroll;

    /// <summary>The total, and every category in which one of the two has something.</summary>
    public static List<UserDetailResultInfo> MakeInfoList(List<BattleLogInfoSimple> log, long myPlayerId)
    {
        List<UserDetailResultInfo> rows =
            [.. Enum.GetValues<BattleDetailCategory>().Select(category => new UserDetailResultInfo(category))];
        foreach (var line in log)
        {
            DetailResultlInfo Side(BattleDetailCategory of) => line.SourceId == myPlayerId ? rows[(int)of].MyInfo : rows[(int)of].EnemyInfo;
            if (ItemOf(line.SkillId) is { } item) CountUse(line, item, Side);
            else CountShot(line, Side);
        }
        var all = rows[(int)Total];
        foreach (var row in rows.Where(row => row.IsBodyPart))
            (row.MyInfo.TotalCount, row.EnemyInfo.TotalCount) = (all.MyInfo.Count, all.EnemyInfo.Count);
        return rows.FindAll(row => row == all
            || (row.IsBodyPart ? row.MyInfo.Count + row.EnemyInfo.Count : row.MyInfo.TotalCount + row.EnemyInfo.TotalCount) > 0);
    }

    public void Init(List<BattleLogInfoSimple> log)
    {
        var rows = MakeInfoList(log, Cache.SelectedPlayerid);
        BattleResultScroll.Fill<PVPDetailResultListItem>(rows.Count,
            (row, i) => row.SetData(rows[i], Most(Total), Most(Dumpling), Most(Rice)));

        int Most(BattleDetailCategory of) =>
            rows.Find(row => row.Category == of) is { } row ? Math.Max(row.MyInfo.NValue, row.EnemyInfo.NValue) : 0;
    }

    private static void CountShot(BattleLogInfoSimple line, Func<BattleDetailCategory, DetailResultlInfo> side)
    {
        List<DetailResultlInfo> kinds = ElementOf(line.SkillId) is { } element ? [side(Total), side(element)] : [side(Total)];
        foreach (var kind in kinds) kind.TotalCount++;
        if (PartOf(line.HitPoint) is not { } part) return;
        foreach (var kind in kinds.Append(side(part)))
        {
            kind.Count++;
            kind.NValue += line.HealthDamage + line.ShieldDamage;
        }
    }

    /// <summary>What an item gives back stands in the log as damage below zero.</summary>
    private static void CountUse(BattleLogInfoSimple line, BattleDetailCategory item, Func<BattleDetailCategory, DetailResultlInfo> side)
    {
        var uses = side(item);
        uses.TotalCount = UIHelper.GetSystemVariable(SystemVariable.BattleResultSkillMaxGraph);
        uses.Count++;
        if (item != ArrowRain)
        {
            uses.NValue -= line.HealthDamage < 0 ? line.HealthDamage : Math.Min(line.ShieldDamage, 0);
            return;
        }
        uses.NValue += line.HealthDamage + line.ShieldDamage;
        side(Total).NValue += line.HealthDamage + line.ShieldDamage;
    }

    private static BattleDetailCategory? ItemOf(long skillId) => skillId switch
    {
        20007 => Dumpling,
        20008 => Rice,
        20009 => Whip,
        20010 => Decoy,
        20012 => ArrowRain,
        20014 => Shield,
        _ => null,
    };

    private static BattleDetailCategory? ElementOf(long skillId) => skillId switch
    {
        20003 => FireArrow,
        20004 => LightningArrow,
        20005 => IceArrow,
        20006 => PoisonArrow,
        _ => null,
    };

    private static BattleDetailCategory? PartOf(HitPoint hit) => hit switch
    {
        HitPoint.Head => HeadShot,
        HitPoint.Body => BodyShot,
        HitPoint.HorseHead => VehicleHeadShot,
        HitPoint.HorseBody => VehicleBodyShot,
        HitPoint.PvpWeak => Weak,
        _ => null,
    };

    /// <summary>One rider's figures in one category.</summary>
    public sealed class DetailResultlInfo
    {
        /// <summary>Hits or uses, and of how many: shots, for a part of the body all hits, for an item the length of its bar.</summary>
        public int Count, TotalCount;
        /// <summary>Damage done, or health or shield given back.</summary>
        public int NValue;

        public float Ratio => TotalCount < 1 ? 0 : (float)Count / TotalCount;
    }

    public sealed class UserDetailResultInfo(BattleDetailCategory category)
    {
        public readonly BattleDetailCategory Category = category;
        public readonly DetailResultlInfo MyInfo = new(), EnemyInfo = new();

        public bool IsBodyPart => Category is >= HeadShot and <= VehicleBodyShot;
    }
}

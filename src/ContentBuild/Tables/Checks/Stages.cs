namespace ContentBuild.Tables.Checks;

/// <summary>
/// A stage can be fought: its map loads, and its monster has a script and what that needs.
/// </summary>
internal sealed class Stages : TableCheck
{
    /// <summary>Seconds in which a crossbow that has just missed is loaded once.</summary>
    private const int QuickSkill = 3;

    public override void Run(TableSet tables)
    {
        foreach (var monster in l_Monster.List.Where(monster => AIScripts.Create(monster.AIScriptName) is null))
            tables.Fault(monster, $"there is no script '{monster.AIScriptName}'");
        foreach (var monster in l_Monster.List)
            if (AIScripts.PartsFor(monster.AIScriptName, (CharacterSizeType)monster.SizeType) is var parts && Parts(monster) < parts)
                tables.Fault(monster, $"{monster.AIScriptName} needs {parts} breakable parts, PartsHP1 to PartsHP{parts}");
        foreach (var monster in l_Monster.List)
            foreach (var mark in monster.CancelParts.Where(mark => mark.cancelCount > 1))
                if (l_Skill.Find(mark.skill) is { CastingTime: <= QuickSkill } skill)
                    tables.Fault(monster, $"nobody hits the mark of {skill.Id} {mark.cancelCount} times in {skill.CastingTime} seconds");
        foreach (var raid in l_Raid.List)
            if (l_Monster.Find(raid.MonsterId) is { } giant && CompanionsFor(giant) is var bots && bots != raid.BotAIScriptName)
                tables.Fault(raid, $"the companions against {Parts(giant)} parts are {bots}");
        foreach (var map in l_Map.List.Where(map => !SystemResourcePath.GetScenesBattle().Contains(map.MapAssetName)))
            tables.Fault(map, $"battles cannot load a scene called '{map.MapAssetName}'");
        // Both count from the smallest monster up, but the sizes begin with the riders.
        foreach (var stage in l_Stage.List)
            if (l_Monster.Find(stage.MonsterId) is { } met
                && met.SizeType - (int)CharacterSizeType.Btype is var type && type != stage.StageMonsterType)
                tables.Fault(stage, $"{met.Name} has SizeType {met.SizeType}, so StageMonsterType must be {type}");
    }

    private static int Parts(l_Monster monster) => monster.NormalParts.Count(part => part.partsHP > 0);
    private static string CompanionsFor(l_Monster giant) => Parts(giant) > 4 ? "RaidBot00002" : "RaidBot00001";
}

namespace Game.Battle;

/// <summary>The scripts that tables may name for their monsters.</summary>
public static class AIScripts
{
    /// <returns>None for a name that is not known.</returns>
    public static AIBaseBehaviour? Create(string name) => name switch
    {
        "Mon00000" => new AIMonsterBehavoiur(),
        "Mon00001" or "Mon00002" or "Mon00006" or "Mon00007" or "Mon00011" or "Mon00012" or "Mon00016" or "Mon00017" or "Mon00021" or "Mon00022"
            or "Mon00026" or "Mon00027" => new SteadyArcher(70, 85, 25),
        "Mon00031" or "Mon00032" => new SteadyArcher(85, 90, 20),
        "Mon00036" or "Mon00037" => new SteadyArcher(85, 100, 30),
        "Mon00003" or "Mon00008" or "Mon00013" or "Mon00018" or "Mon00023" or "Mon00028" => new GreatBeast(9, 25, 6),
        "Mon00033" => new GreatBeast(7, 25, 4),
        "Mon00038" => new GreatBeast(7, 30, 6),
        "Mon00004" => new Mon00004(),
        "Mon00009" => new Mon00009(),
        _ => null,
    };
}

namespace Game.Battle;

/// <summary>The scripts that tables may name for their monsters. Many names stand for the same script.</summary>
public static class AIScripts
{
    private static readonly (string Names, Func<AIBaseBehaviour> Make)[] Scripts =
    [
        ("Mon00000", () => new Mon00000()),

        // A rider in a person's place.
        ("Bot00001", () => new Bot00001()),

        // Riders beside the player in a raid.
        ("RaidBot00001", () => new RaidBot00001(enoughParts: 4)),
        ("RaidBot00002", () => new RaidBot00001(enoughParts: 5)),
        ("RaidBot00001_TEST", () => new RaidBot00001_TEST()),

        // The partner of the first battle.
        ("Tutorial00001", () => new Tutorial00001()),

        // As big as a rider.
        ("Mon00001 Mon00002 Mon00006 Mon00007 Mon00011 Mon00012 Mon00016 Mon00017 Mon00021 Mon00022 Mon00026 Mon00027",
            () => new SteadyArcher(70, 85, 25)),
        ("Mon00031 Mon00032", () => new SteadyArcher(85, 90, 20)),
        ("Mon00036 Mon00037", () => new SteadyArcher(85, 100, 30)),

        // Great beasts.
        ("Mon00003 Mon00008 Mon00013 Mon00018 Mon00023 Mon00028", () => new Mon00003(cancelPause: 9, wipeOutHealth: 25, wipeOutRest: 6)),
        ("Mon00033", () => new Mon00003(cancelPause: 7, wipeOutHealth: 25, wipeOutRest: 4)),
        ("Mon00038", () => new Mon00003(cancelPause: 7, wipeOutHealth: 30, wipeOutRest: 6)),

        // Giants for a lone rider.
        ("Mon00004", () => new Mon00004()),
        ("Mon00009", () => new Mon00009()),
        ("Mon00014", () => new Mon00014()),
        ("Mon00019", () => new Mon00019()),
        ("Mon00024", () => new Mon00024()),
        ("Mon00029", () => new Mon00029()),
        ("Mon00034", () => new Mon00034()),
        ("Mon00039", () => new Mon00039()),

        // Giants for a party: a lone rider would get the buffs of all four places.
        ("Mon00005 MonAgony01 MonAgonyHard01 MonHeroic00001", () => new Mon00005()),
        ("Mon00010 MonAgony02 MonAgonyHard02 MonHeroic00002", () => new Mon00010()),
        ("Mon00015 MonAgony03 MonAgonyHard03 MonHeroic00003 MonHeroic00005", () => new Mon00015()),
        ("Mon00020", () => new Mon00020(31062, 31063, 31064)),
        ("MonAgony04 MonAgonyHard04 MonHeroic00004", () => new Mon00020(31056, 31057, 31058)),
        ("Mon00025 MonAgony05 MonAgonyHard05", () => new Mon00025()),
        ("Mon00030 MonAgony06 MonAgonyHard06", () => new Mon00030()),
        ("Mon00035 MonAgony07 MonAgonyHard07", () => new Mon00035()),
        ("Mon00040", () => new Mon00040()),
    ];

    /// <summary>The fifth part that breaks wakes the second phase of one, and the first of five brings the gift of the others.</summary>
    private static readonly string[] ForFiveParts = ["Mon00020", "Mon00029", "MonAgony04", "MonAgonyHard04", "MonHeroic00004"];

    private static readonly Dictionary<string, Func<AIBaseBehaviour>> ByName =
        Scripts.SelectMany(script => script.Names.Split(' ').Select(name => (name, script.Make))).ToDictionary();

    /// <summary>How many breakable parts a monster of this size must have, or its script would never come to its end.</summary>
    public static int PartsFor(string name, CharacterSizeType size) =>
        ForFiveParts.Contains(name) ? 5 : size switch { CharacterSizeType.Ctype => 3, CharacterSizeType.Dtype => 4, _ => 0 };

    /// <returns>None for a name that is not known.</returns>
    public static AIBaseBehaviour? Create(string name) => ByName.GetValueOrDefault(name)?.Invoke();
}

namespace Game.Ui;

/// <summary>Numbers, places and difficulties as the screens show them.</summary>
public static class GameInfoParser
{
    private static readonly (Colour Text, Colour Outline)[] ContributionColours =
    [
        (Colour.Parse("FED854"), Colour.Parse("C03200")),
        (Colour.Parse("DE97FF"), Colour.Parse("78239C")),
        (Colour.Parse("DC98FD"), Colour.Parse("78239A")),
        (Colour.Parse("51FFFD"), Colour.Parse("6A1D0B")),
    ];

    public static string NumberUnitParse(long number) => UIHelper.TextCommaFormat(number);

    /// <summary>A rider's place by the damage that he has done; only the first four are shown.</summary>
    public static void GetBattleContributionLevel(Label label, int place)
    {
        if (place < 1 || place > ContributionColours.Length) return;
        label.Text = $"{place}";
        (label.Colour, label.Outline) = ContributionColours[place - 1];
    }

    public static Colour GetRankingFlagColor(int ranking) => ranking switch
    {
        1 => new(0.7137f, 0.2509f, 0.2f),
        2 => new(0.7568f, 0.4705f, 0.0431f),
        3 => new(0.2078f, 0.4f, 0.5568f),
        _ => new(0.3725f, 0.4392f, 0.4274f),
    };

    /// <summary>As a mark for texts.</summary>
    public static string GetDifficultColor(int difficulty) => difficulty switch
    {
        1 => "[b6ff0f]",
        2 => "[ffc427]",
        3 => "[ff6127]",
        4 => "[ee52ff]",
        _ => "[a1a1a1]",
    };

    public static Colour GetDifficultColor_Col(int difficulty) => Colour.Parse(GetDifficultColor(difficulty)[1..^1]);

    /// <param name="atlasPath">In the program's own content.</param>
    public static void GetResourceIcon(string picture, string atlasPath, Sprite sprite) =>
        (sprite.Owner.IsActive, sprite.Atlas, sprite.Picture) = (true, ResourceLoader.Load<Atlas>(atlasPath), picture);

    public static void GetIcon(string picture, Sprite sprite, bool nativeSize)
    {
        sprite.Picture = picture;
        if (nativeSize) sprite.ToNativeSize();
    }

    public static void ChangeLayersRecursively(Transform root, int layer) => CommonUtility.ChangeLayersRecursively(root, layer);

    public static string GetSkilFunctionToString(int function) =>
        l_SkillFunction.List.Find(row => (int)row.SkillFunction == function)?.SkillDesc ?? "";
}

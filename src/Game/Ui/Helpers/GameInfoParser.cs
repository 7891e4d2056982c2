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
}

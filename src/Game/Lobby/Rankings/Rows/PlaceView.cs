namespace Game.Lobby;

/// <summary>A place in a ranking: a medal for the first three, else its number.</summary>
public sealed class PlaceView : Component
{
    public Sprite[] MedalSprite = [];
    public Label RankLabel;

    /// <param name="place">Below 1: not ranked.</param>
    public void Show(int place)
    {
        foreach (var (i, medal) in MedalSprite.Index()) medal.Owner.IsActive = i + 1 == place;
        RankLabel.Owner.IsActive = place < 1 || place > MedalSprite.Length;
        RankLabel.Text = place < 1 ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.NoRank) : $"{place}";
    }
}

namespace Game.Lobby;

/// <summary>The button of one of a rider's pages of skills.</summary>
public sealed class PageButton : Component
{
    public SceneObject SelectObj;
    public Label Number;

    /// <param name="offersNext">A "+" stands for the next page that can be bought.</param>
    public static void Show(List<PageButton> buttons, int owned, bool offersNext, Action<int> pressed)
    {
        var shown = Math.Min(offersNext ? owned + 1 : owned, l_SystemVariable.GetData<int>(SystemVariable.StatPointPageMax));
        foreach (var (i, page) in buttons.Index())
        {
            (page.Owner.IsActive, page.SelectObj.IsActive) = (i < shown, i == Cache.Me.SelectPresetPage);
            page.Number.Text = i < owned ? $"{i + 1}" : "+";
            page.Require<Button>().Clicked.Set(() => pressed(i));
        }
    }
}

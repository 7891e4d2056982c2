namespace Game.Login;

/// <summary>One page of the notice service.</summary>
/// <param name="URL">Also the preference that says whether the page is still wanted today.</param>
/// <param name="Link">Where the page leads; may be empty.</param>
public sealed record UrlAndLink(string URL, string Link, bool IsShow, UrlAndLink.e_VIEWTYPE VIEWTYPE)
{
    public enum e_VIEWTYPE
    {
        e_event, e_notice,
    }
}

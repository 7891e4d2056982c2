/*
 * Keeps one selected flag, which the large picture and the marks on the rows both follow. A press
 * on a row comes back through OnSelectMark, and the caller hears of the choice on confirming.
 */
namespace Game.Lobby;

/// <summary>The flags to choose from.</summary>
public sealed class GuildFlagEditPopup : GuildPopup
{
    public UIDraggablePanel2 scrollContent;
    public GameUITexture ThumbMarkTexture;

    private Action<l_GuildFlag>? OnChangeFlag;
    /// <summary>
    /// Null when the table lacks the id given; confirming then only closes the popup.
    /// </summary>
    private l_GuildFlag? SelectedFlagInfo;

    public override EFormType Type => EFormType.GuildFlagEditPopup;

    /// <param name="onChange">Hears only a choice that was confirmed.</param>
    public void MarkList(Action<l_GuildFlag> onChange, int flagId)
    {
        OnChangeFlag = onChange;
        // Comes before the fill, because the rows compare their flags with SelectedFlagInfo.
        SetTumbMark(flagId);
        scrollContent.Fill<GuildFlagListItem>(
            l_GuildFlag.List.Count, (row, i) => row.OnSetItemData(this, l_GuildFlag.List[i], l_GuildFlag.List[i] == SelectedFlagInfo));
    }

    public void OnSelectMark(int flagId)
    {
        SetTumbMark(flagId);
        scrollContent.Refill();
    }

    public void OnConfirm()
    {
        if (SelectedFlagInfo is { } flag) OnChangeFlag?.Invoke(flag);
        CloseIfOpen();
    }

    private void SetTumbMark(int flagId)
    {
        SelectedFlagInfo = GuildFlags.Find(flagId);
        GuildFlags.Show(ThumbMarkTexture, flagId);
    }
}

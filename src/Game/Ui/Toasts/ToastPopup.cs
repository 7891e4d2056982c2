/*
 * Builds a notice about one received item, and one hidden in it if there is any, and closes itself
 * once the added frame times pass the limit. The overloads for items go through the one for a
 * text, which sets no callback and needs no pictures.
 */
namespace Game.Ui;

/// <summary>Shows for two seconds what was received, with what lay hidden in it; or a text.</summary>
public sealed class ToastPopup : BaseDialog
{
    private const float Stay = 2;

    public Label NoticeLabel;
    public GameUITexture Material, HiddenMaterial;

    private Action? closeCallback;
    private float secCount;

    public override EPopUpType Type => EPopUpType.ToastPopup;

    public void Initialize(vt_PlayerItem item, Action? callback) => Initialize([item], [], callback);

    /// <summary>Only the first of each list is shown.</summary>
    public void Initialize(IReadOnlyList<vt_PlayerItem> items, IReadOnlyList<vt_PlayerItem>? hiddenItems, Action? callback)
    {
        // No list and an empty one both mean that nothing was hidden; items must hold at least
        // one, or items[0] throws.
        var hidden = hiddenItems?.FirstOrDefault();
        // Must come before the pictures are set, because the overload for a text switches both of
        // them off.
        Initialize(ItemIconInfoViewer(items[0], hidden));
        ItemIconViewer(items[0], Material);
        if (hidden is not null) ItemIconViewer(hidden, HiddenMaterial);
        closeCallback = callback;
    }

    public void Initialize(string text)
    {
        NoticeLabel.Text = text;
        Material.Owner.IsActive = HiddenMaterial.Owner.IsActive = false;
    }

    public override void OnClose()
    {
        // Runs before the base class closes the dialog; ContinuousToastPopup does it the other way
        // round.
        RunOnce(ref closeCallback);
        base.OnClose();
    }

    protected override void OnFrame()
    {
        if ((secCount += Clock.FrameTime) > Stay) OnClose();
    }

    private static void ItemIconViewer(vt_PlayerItem item, GameUITexture icon)
    {
        UIHelper.ReplaceImage(icon, l_Item.Find(item.ItemId)?.AssetName ?? "");
        icon.Owner.IsActive = true;
    }

    private static string ItemIconInfoViewer(vt_PlayerItem item, vt_PlayerItem? hidden)
    {
        // Money gives name and count; other items also their tier, which is 0 for one that is not
        // found.
        var line = l_Item.Find(item.ItemId)?.MainCategory == ItemMainCategory.Money
            ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.ToastPopup_02, NameOf(item), item.Count)
            : WithTier(item);
        return hidden is null ? line : $"{line}\n{WithTier(hidden)}";
    }

    private static string WithTier(vt_PlayerItem item) =>
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.ToastPopup_01, NameOf(item), l_Item.Find(item.ItemId)?.Tier ?? 0, item.Count);

    private static string NameOf(vt_PlayerItem item) => LocalSwitch.GetLocalItemMessage(item.ItemId).Name;
}

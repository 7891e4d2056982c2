/*
 * Plays a row of reward messages through two slots that share one index. The factories turn items
 * into texts and picture names, and open the dialog only if there is a text; Initialize then plays
 * the first in front. From there the two finish methods drive it: the front one brings the next
 * message, the later one closes the dialog after the last.
 */
namespace Game.Ui;

/// <summary>
/// Tells of rewards one after the other: each comes in the front slot, and drifts away in the later one as the next comes.
/// </summary>
public sealed class ContinuousToastPopup : BaseDialog
{
    public Label FrontLabel, LaterLabel;
    public GameUITexture FrontIconTexture, LaterIconTexture;
    public SceneObject FrontSlot, LaterSlot;

    private string[] _Msgs = [], _Assets = [];
    private Action? endingCallback;
    /// <summary>
    /// The message now in the front slot. It equals the number of messages once the last has moved
    /// to the later slot, which is the sign to close.
    /// </summary>
    private int showMsgIndex;

    public override EPopUpType Type => EPopUpType.ContinuousToastPopup;

    public static ContinuousToastPopup? CreateContinuousToastPopup(IEnumerable<vt_PlayerItem> items, Action? callback = null) =>
        Tell(items.Select(item => (l_Item.Find(item.ItemId), item.Count)), callback);

    public static ContinuousToastPopup? CreateContinuousToastPopup(IEnumerable<PassBuyLevelItem> items, Action? callback = null) =>
        Tell(items.Select(entry => ((l_Item?)entry.Item, entry.Count)), callback);

    /// <summary>None without a message; the callback does not run then.</summary>
    /// <param name="assets">The picture of each message; empty for one without.</param>
    public static ContinuousToastPopup? CreateContinuousToastPopup(Queue<string> msgs, Queue<string> assets, Action? callback = null)
    {
        var toast = msgs.Count > 0 ? Open<ContinuousToastPopup>(EPopUpType.ContinuousToastPopup) : null;
        if (toast) toast.Initialize(msgs, assets, callback);
        return toast;
    }

    /// <summary>Empty for no item.</summary>
    public static string CreateMsg(l_Item? item, int count, out string assetName)
    {
        assetName = item?.AssetName ?? "";
        if (item is null) return "";
        var name = LocalSwitch.GetLocalItemMessage(item.Id).Name;
        // Money other than golden arrows gives its count even when that is 1; for the rest a count
        // below 2 leaves only the name.
        var text = item is { MainCategory: ItemMainCategory.Money, SubCategory: not ItemSubCategory.GoldenArrow }
            ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.ItemSend, count, name)
            : count < 2 ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.SimpleToastGetLabel, name)
            : UIHelper.GetLocalSwitchUI(UI_MESSAGE.SimpleToastGetLabel_03, count, name);
        return $"[00E3FF]{text}[-]";
    }

    public void Initialize(Queue<string> msgs, Queue<string> assets, Action? callback)
    {
        (_Msgs, _Assets, endingCallback) = ([.. msgs], [.. assets], callback);
        Play(FrontSlot, FrontLabel, FrontIconTexture);
    }

    /// <summary>
    /// With two messages, the first call puts message 0 in the later slot and 1 in front; the
    /// second puts 1 in the later slot, makes the index 2 and hides the front.
    /// </summary>
    public void FrontTweenAlphaFinish()
    {
        // Comes before the index is raised, as Play reads it: the later slot must repeat what was
        // just in front.
        Play(LaterSlot, LaterLabel, LaterIconTexture);
        if (++showMsgIndex < _Msgs.Length) Play(FrontSlot, FrontLabel, FrontIconTexture);
        else FrontSlot.IsActive = false;
    }

    public void LaterTweenAlphaFinish()
    {
        if (showMsgIndex >= _Msgs.Length) OnClose();
        else LaterSlot.IsActive = false;
    }

    public override void OnClose()
    {
        base.OnClose();
        RunOnce(ref endingCallback);
    }

    private static ContinuousToastPopup? Tell(IEnumerable<(l_Item? Item, int Count)> rewards, Action? callback)
    {
        Queue<string> msgs = [], assets = [];
        // Items that were not found are skipped; if none is left, nothing opens and the callback
        // does not run.
        foreach (var (item, count) in rewards.Where(reward => reward.Item is not null))
        {
            msgs.Enqueue(CreateMsg(item, count, out var asset));
            assets.Enqueue(asset);
        }
        return CreateContinuousToastPopup(msgs, assets, callback);
    }

    private void Play(SceneObject slot, Label label, GameUITexture icon)
    {
        label.Text = _Msgs[showMsgIndex];
        // A missing picture name counts as empty, so there may be fewer assets than messages.
        UIHelper.ReplaceImage(icon, _Assets.ElementAtOrDefault(showMsgIndex) ?? "");
        icon.Owner.IsActive = icon.Texture.Alive();
        BaseFormScene.ShowTweener(slot);
    }
}

namespace Game.Lobby;

/// <summary>One entry in a list of rewards: picture, count and name. In a box of choices it can be chosen.</summary>
public sealed class RewardReceiveItem : UIScrollListBase, IClick
{
    private const float Dimmed = 0.4f;

    public Picture IconTexture, BgTexture;
    public Label CountLabel, NameLabel;

    /// <summary>The place for the tick, and the tick with the frame around the chosen one.</summary>
    public SceneObject ChooseBg, Chosen;

    private Action? clicked;

    /// <param name="itemAction">A click on a box hands it the first thing that the box can hold; one on a mount, the mount.</param>
    public void SetData(PassBuyLevelItem entry, Action<vt_PlayerItem>? itemAction = null)
    {
        Show(entry);
        ChooseBg.IsActive = Chosen.IsActive = false;
        clicked = itemAction is not null && PreviewOf(entry.Item) is { } preview ? () => itemAction(preview) : null;
    }

    /// <summary>What doesn't fit the rider's build, as a wolf doesn't a man, is dimmed. He may still want it, to sell it.</summary>
    public void SetChooseItemData(PassBuyLevelItem entry, Action<PassBuyLevelItem> choose, bool isChosen)
    {
        Show(entry);
        IconTexture.Alpha = BgTexture.Alpha = Gear.Fits(entry.Item.Id, BaseItem.OwnUnlessGiven(BodyType.None)) ? 1 : Dimmed;
        (ChooseBg.IsActive, Chosen.IsActive) = (true, isChosen);
        clicked = () => choose(entry);
    }

    public void ClickRewardItem() => clicked?.Invoke();

    void IClick.OnClick()
    {
        if (clicked is not null) UISoundPlayer.Play(UI_Sound.UI_Basic_Button);
        ClickRewardItem();
    }

    private static vt_PlayerItem? PreviewOf(l_Item box) =>
        box.MainCategory == ItemMainCategory.Vehicle ? vt_PlayerItem.CreateItem(0, box.Id, 1, isFirst: false)
        : l_RewardGroupPack.Find(box.RewardGroup) is { } pack
        && l_ItemGroup.List.Find(row => row.RewardGroup == pack.RewardGroupd1) is { } first
            ? vt_PlayerItem.CreateItem(0, first.ItemID, 1, isFirst: false)
            : null;

    private void Show(PassBuyLevelItem entry)
    {
        var texts = LocalSwitch.GetLocalItemMessage(entry.Item.Id);
        BaseItem.ShowFrame(BgTexture, entry.Item.Rank);
        UIHelper.ShowImage(IconTexture, BaseItem.PictureOf(entry.Item));
        (CountLabel.Text, NameLabel.Text) = (UIHelper.TextCommaFormat(entry.Count), texts.Name);
        this.Require<ClickController>().SetToolTip(texts.Name, texts.Desc);
    }
}

namespace Game.Lobby;

/// <summary>The three chests that a chapter's stars open.</summary>
public sealed partial class PVEChapterForm
{
    /// <summary>The stars that each chest needs, and the box whose picture it has.</summary>
    private static readonly (int Stars, int BoxId)[] Chests = [.. StarCode.ChestSteps.Zip([13010, 16001, 13013])];

    public Slider ProgressSlider;
    public Label AllStarLabel;
    public StarCheck[] StarChecks = [];

    public void ClickReceiveBox9() => ShowChest(1);
    public void ClickReceiveBox15() => ShowChest(2);
    public void ClickReceiveBox30() => ShowChest(3);

    /// <param name="chest">From 1.</param>
    public void ClickReceiveReward(int chest) => BattlePVESingleRPCHelper.GetBattlePVEChapterBonus(
        ChapterID, chest, OrFetch(this.ThenQuietly<GetChapterStarResult>(result =>
        {
            StarChecks[chest - 1].Show(Chests[chest - 1].BoxId, true, true);
            ShopGatchyaPopup.Reveal(result.Rewards, Chests[chest - 1].BoxId, CloseReceiveAction);
        })));

    private int StateOf(int chest) => ShownChapter?.GetStarStatus.ElementAtOrDefault(chest - 1) ?? 0;

    private void ShowChest(int chest)
    {
        if (l_Chapter.Find(ChapterID) is not { } chapter) return;
        var items = from rows in Rewards.Groups(chapter.StarPack(chest))
                    let item = l_Item.Find(rows[0].ItemID)
                    where item is not null
                    select PassBuyLevelItem.CreateItem(item, rows[0].Count);
        if (rootMain!.ShowFormType(EFormType.RewardReceivePopup, true) is RewardReceivePopup popup)
            popup.SetPVEStarData(StateOf(chest), chest, [.. items], ClickReceiveReward);
    }

    private void ShowStars()
    {
        var stars = ShownChapter?.TotalStar ?? 0;
        ProgressSlider.Value = (float)stars / Chests[^1].Stars;
        AllStarLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.StarsOfAll, stars);
        foreach (var (i, chest) in Chests.Index())
            StarChecks[i].Show(chest.BoxId, StateOf(i + 1) == RewardState.Received, stars >= chest.Stars);
    }

    /// <summary>What a chest or a sweep brought is the player's also when he has left the map before the answer.</summary>
    private Action<T?, Exception?> OrFetch<T>(Action<T?, Exception?> show) => (result, failure) =>
    {
        if (!this && failure is null) LobbyTopHud.FetchBelongings();
        else show(result, failure);
    };

    /// <summary>A chest or a sweep has changed the chapter, the purse and the bag.</summary>
    private void CloseReceiveAction()
    {
        LobbyTopHud.FetchBelongings();
        BattlePVESingleRPCHelper.GetChapter(ChapterID, this.ThenQuietly<BattlePVESingleChapter>(_ =>
        {
            ShowStars();
            UpdateRewardCount();
            SetMopUpCount();
        }));
    }
}

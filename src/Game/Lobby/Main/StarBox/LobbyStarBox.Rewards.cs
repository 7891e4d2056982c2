namespace Game.Lobby;

/// <summary>
/// Collecting: first the server is asked for each reward in turn, then they are shown one after the other. Who leaves meanwhile loses
/// only the show.
/// </summary>
public sealed partial class LobbyStarBox
{
    private const int GoldSteps = 2, TrailOrder = 5;
    private const float PauseSeconds = 0.5f;

    private readonly BezierEffect flights = new() { TrailRendererSortingorder = TrailOrder };
    private bool _waitReward;

    private static LobbyTopHud? Bar => UIManager.BaseScene.OrNull()?.topHud;

    protected override void OnFrame() => flights.BezierUpdate();

    /// <summary>Its routine has ended with that. What was paid is the player's all the same.</summary>
    protected override void OnDisabled()
    {
        if (_waitReward) LobbyTopHud.FetchBelongings();
        _waitReward = false;
    }

    protected override void OnDestroyed() => flights.Destroy();

    private IEnumerator Collect(Action? ended)
    {
        (_waitReward, _StarBoxStateLabel.IsActive) = (true, false);
        var (first, due, chest) = (Me.StarBoxGotRewardCount, FullSteps, Me.GetStarChestBox());
        if (chest is null) due = Math.Min(due, Steps - 1);
        if (due == Steps && UIManager.BaseScene!.CheckInventoryFull()) due = first;

        List<vt_PlayerItem> things = [];
        var hasFailed = false;
        for (var step = first; step < due && !hasFailed; step++)
            yield return Request(step == Steps - 1 ? chest!.Itemuiid : 0, isFirst: step == first, things, () => hasFailed = true);

        for (var step = first; step < due && !hasFailed; step++)
        {
            var isShown = false;
            if (step < GoldSteps) ShowGold(step, () => isShown = true);
            else LobbyArenaBoxUtil.RewardTimeBoxItem(chest?.ItemId ?? 0, things, () => isShown = true);
            yield return step == due - 1 ? Wait.Until(() => isShown) : Wait.Seconds(PauseSeconds);
        }

        _waitReward = false;
        ended?.Invoke();
        // What was paid before a failure has not flown into the purse.
        if (hasFailed) Bar.OrNull()?.UpdateEnergyInfo();
        LobbyArenaBoxUtil.RequestTimeBoxes();
    }

    /// <param name="chest">0 for a step that pays gold, which flies and is no thing from the chest.</param>
    /// <param name="isFirst">Counts for the quest that wants the box opened.</param>
    private static IEnumerator Request(long chest, bool isFirst, List<vt_PlayerItem> things, Action failed)
    {
        // While another chest is being opened the request would be dropped without a word.
        if (PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.OPENTIMEBOX))
        {
            failed();
            yield break;
        }
        var isAnswered = false;
        LobbyArenaBoxUtil.OpenStarBoxRpc(chest, (items, failure) =>
        {
            isAnswered = true;
            if (failure is not null)
            {
                failed();
                return;
            }
            if (chest != 0) things.AddRange(items ?? []);
            Me.StarBoxGotRewardCount = Math.Min(Me.StarBoxGotRewardCount + 1, Steps);
            if (isFirst) AchievementUtil.IncreaseQuestCount(QuestCode.OpenStarbox, false, 1);
        });
        yield return Wait.Until(() => isAnswered);
    }

    private void ShowGold(int index, Action arrived)
    {
        var (step, arena) = (_StarBoxList[index], ArenaShowUtil.GetArenaId(Me.SelectedPlayer!.ArenaRank));
        var row = l_ArenaPvpReward.List.Find(row => row.ArenaRank == arena);
        if ((index == 0 ? row?.StarGold1 : row?.StarGold2) is > 0 and var gold) step.PlayTween($"+{gold:N0}");
        step.ShowCollected(true);
        var purse = Bar.OrNull()?.lblValues[(int)LobbyTopHud.E_TYPE.GOLD];
        if (purse == null)
        {
            arrived();
            return;
        }
        // Above the bar, not behind it.
        flights.Parent = purse.Transform;
        flights.SettingBezier(0.3f, 0.1f, 0.2f, 0.4f, 0.1f, 0.5f, "", "FX_GoldRun", "FX_GoldEnd", SystemResourcePath.NewUIAssetBundle, () =>
        {
            Bar.OrNull()?.UpdateEnergyInfo();
            arrived();
        });
        flights.StartBezier(step._StarBoxItem.Transform.Position, purse.Transform.Position);
        SoundController.I.playOneShot("Effect_Battle", "UI_Arena_Result_star", 0);
    }
}

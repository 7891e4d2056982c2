namespace Game.Ui;

using BattleType = BaseResultForm.BattleType;

/// <summary>The things that were won, before their result screen, whose ways out it offers.</summary>
public sealed class BattleResultRewardPopup : BasePopupForm
{
    private const float PauseBeforeCards = 0.3f;

    /// <summary>The buttons of each <see cref="BattleType"/>.</summary>
    public SceneObject[] ButtonObjs = [];
    public UIDraggablePanel2 rewardScrollview;
    public ClipPlayer topAnimation, bottomAnimation;
    public Button PVENextButtonOn;
    public SceneObject PVENextButtonOff;

    private BaseResultForm? parentResultForm;

    private static l_Stage? NextStage => l_Stage.Find(Cache.Room.Stage?.NextStage ?? 0);

    public void Init(BaseResultForm? resultForm, BattleType type)
    {
        parentResultForm = resultForm;
        SetButton(type);
        SetBattleResultReward();
        StartRoutine(StartAnimation());
    }

    public void SetButton(BattleType type)
    {
        foreach (var (i, buttons) in ButtonObjs.Index()) buttons.IsActive = i == (int)type;
        if (type != BattleType.PVE) return;
        var leadsOn = Cache.Room.Stage is null || NextStage?.ChapterId <= l_ArenaRank.List[^1].ArenaRankId;
        (PVENextButtonOn.Owner.IsActive, PVENextButtonOff.IsActive) = (leadsOn, !leadsOn);
    }

    public void SetBattleResultReward()
    {
        rewardScrollview.Owner.IsActive = false;
        if (parentResultForm.OrNull()?.rewardList is { } items) items.AddRange(parentResultForm!.DestroyedPartsRewardList ?? []);
    }

    public void OnLobbyButton() => Forward(null, static form => form.OnLobbyButton());
    public void OnStageButton() => Forward(BattleType.PVE, static form => form.OnBattleLobbyButton());
    public void OnRetryButton() => Forward(BattleType.PVE, static form => form.OnReplayButton());
    public void OnRematchButton() => Forward(BattleType.PVP, static form => form.OnReplayButton());
    public void OnArenaButton() => Forward(BattleType.PVP, static form => form.OnBattleLobbyButton());
    public void OnExitButton() => Forward(BattleType.RAID, static form => form.OnBattleLobbyButton());
    public void OnReRaidButton() => Forward(BattleType.RAID, static form => form.OnReplayButton());

    public void OnNextStageButton()
    {
        if (NextStage is { ChapterId: var chapter } && Cache.Me.SelectedPlayer!.TopArenaRank < chapter)
            UIManager.I.Tell(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.CANNOT_JOIN_NEXTCHAPTER).SafeFormat(
                chapter, ArenaShowUtil.GetArenaName(chapter)));
        else Forward(BattleType.PVE, static form => ((PVEResultForm)form).OnNextStageButton());
    }

    public void QuestPopupCallback() => QuestHelper.ShowQuestSuccessPopup(OnLobbyButton, null);

    protected override void OnCreated() => topAnimation.Owner.IsActive = bottomAnimation.Owner.IsActive = false;

    /// <param name="kind">Of the result screens that understand the wish; none for all.</param>
    private void Forward(BattleType? kind, Action<BaseResultForm> wish)
    {
        if (parentResultForm && (kind is null || parentResultForm.battleType == kind)) wish(parentResultForm);
        OnClose();
    }

    private IEnumerator StartAnimation()
    {
        yield return Play(topAnimation);
        yield return Wait.Seconds(PauseBeforeCards);
        SoundController.I.playOneShot("UI", "UI_GetItem", 0);
        ShowCards(parentResultForm.OrNull()?.rewardList ?? []);
        yield return Wait.FrameEnd;
        yield return Play(bottomAnimation);
    }

    private void ShowCards(List<vt_PlayerItem> items)
    {
        rewardScrollview.Owner.IsActive = true;
        rewardScrollview.Fill<ItemCard>(items.Count, (card, i) => card.UpdateItem(ItemCard.ItemCardSize.Big, items[i]));
        rewardScrollview.CenterSetting();
    }

    private static Wait Play(ClipPlayer animation)
    {
        animation.Owner.IsActive = true;
        animation.Play();
        return Wait.Until(() => !animation.IsPlaying());
    }
}

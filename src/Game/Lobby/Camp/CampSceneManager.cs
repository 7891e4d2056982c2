/*
 * Builds the evening scene once, in OnStarted: the scenery, the rider linked to his mount, and the
 * labels. What the cache holds is shown at once. Two requests follow: the answer about the
 * account's items runs ShowProgress a second time, and the one about the last cleared stage runs
 * ShowNext, which stores the stage that Fight hands to StageStart.
 */
namespace Game.Lobby;

/// <summary>Between two fights: the rider on his mount in the evening, what he has reached, and the way to the next opponent.</summary>
public sealed class CampSceneManager : SceneManager
{
    public Label PlayerName, Gold, Head, StageNumber, StageName, Story, Opponent, FightLabel;
    public ExperienceView Rider;
    public Picture Portrait;
    public Button FightButton;
    /// <summary>Where the rider stands.</summary>
    public Transform Stand;

    private l_Stage stage = null!;

    private void Fight() => StageStart.Begin(stage, static failure => RpcExceptionHandling.ShowCommonPopup(failure));

    protected override void OnStarted()
    {
        GameManager.I.ClearResourceMemory();
        UIManager.I.SceneSelect(SceneType.LobbyNew);
        FightButton.Clicked.Set(Fight);
        SceneObjectAllocator.Allocate("EveningCamp", "scenery.assetbundle");
        ShowRider();
        ShowProgress();
        // What the last fight brought and used up.
        InventoryRpcHelper.GetInventoryAccountItems(this.Then(ShowProgress));
        // The arguments of the answer are not looked at, so ShowNext runs whatever they say, and
        // goes by what StageStart then knows.
        BattlePVESingleRPCHelper.GetLastClearStage((_, _) =>
        {
            if (this.Alive()) ShowNext();
        });
        BgmUtil.PlayLobbyBgm();
        LoadingViewerUtil.CloseLoadingViewer();
    }

    private void ShowRider()
    {
        ModelManagerUtil.MyModelSetActive(true);
        ModelManagerUtil.ChangeModelAnimationData(GameStateManager.GameState.GOTO_LOBBY);
        var (rider, mount) = (ModelManager.I.MyCharacter!, ModelManager.I.MyVechicle!);
        // Only the mount is placed on the stand; the rider has no place of his own here and is
        // linked to the mount once it stands.
        mount.SkeletalSceneObject.Transform.MoveUnder(Stand, false);
        SkeletalModel.InitializeTransform(mount.SkeletalSceneObject.Transform);
        mount.Link(rider);
        rider.PlaySkillAnimation(SkeletalModel.Human.IdleAnimation);
    }

    private void ShowProgress()
    {
        var me = Cache.Me.SelectedPlayer!;
        PlayerName.Text = Markup.Neutral(me.PlayerName);
        Rider.Show(me.Level, me.Exp);
        Gold.Text = $"{Cache.Me.Account.Cash:N0}";
    }

    private void ShowNext()
    {
        stage = StageStart.Next;
        var told = LocalSwitch.GetLocalStageMessage(stage.Id);
        // The last number counts from 1 to 10 and then starts over: stage 10 gives 9 % 10 + 1 =
        // 10, stage 11 gives 10 % 10 + 1 = 1.
        StageNumber.Text = LocalSwitch.GetLocalUIString(1249).SafeFormat(stage.ChapterId, (stage.Id - 1) % 10 + 1);
        StageName.Text = told.Name;
        Story.Text = told.Scenario;
        Opponent.Text = LocalSwitch.GetLocalMonsterName(stage.MonsterId).Name;
        UIHelper.ShowImage(Portrait, stage.IconAssetName);
        // At the end of the road the thanks replace the story just written, while the stage's
        // name, number and opponent stay.
        if (!StageStart.IsRoadEnd) return;
        Head.Text = LocalSwitch.GetLocalUIString(UI_MESSAGE.CampDone);
        Story.Text = LocalSwitch.GetLocalUIString(UI_MESSAGE.CampThanks);
        FightLabel.Text = LocalSwitch.GetLocalUIString(UI_MESSAGE.CampAgain);
    }
}

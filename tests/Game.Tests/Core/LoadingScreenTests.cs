using Game.Tests.Battle;

namespace Game.Tests;

public sealed class LoadingScreenTests : WholeContent
{
    [Theory]
    [InlineData(3)]
    [InlineData(60)]
    public void The_rider_comes_back_from_his_run_however_early_the_screen_closes(int frames)
    {
        PlayerEntry.SignIn();
        StageStart.Begin(l_Stage.Find(1)!, failure => throw failure);
        Host.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE, "the fight", 20);
        var rider = PlayerManager.I.MyPlayerCharacter!.Character;
        var before = (rider.Transform.Parent, MapEngine.I.DirectionLight!.Colour);

        Cache.Status.CurrentBattleMode = BattleMode.PvP;
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.Battle);
        Assert.True(LoadingViewerUtil.ClosePVPLoading(out _));
        Assert.Equal((true, LoadingViewer.I.Transform), (rider.Owner.InScene, rider.Transform.Root));
        Host.Run(frames);
        LoadingViewerUtil.CloseLoadingViewer();
        Host.Run(2);
        Assert.True(rider.Alive());
        Assert.Equal(before, (rider.Transform.Parent, MapEngine.I.DirectionLight.Colour));
    }

    [Fact]
    public void A_routine_waits_for_its_message_to_be_read()
    {
        LoadingViewerUtil.CreateLoadingViewer(true);
        var message = LoadingPopupViewer.Create(LoadingViewer.I.uiRoot);
        var waiting = GameManager.I.StartRoutine(message.ClickChecking("Notice", "Read me"));
        Host.Run(10);
        Assert.True(waiting.Running);
        Host.Press("CommonPopupCenterOKButton");
        Host.Run();
        Assert.False(waiting.Running || message.Owner.IsActive);
    }
}

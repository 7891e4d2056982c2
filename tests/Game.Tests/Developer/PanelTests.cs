using Game.Tests.Battle;

namespace Game.Tests.Developer;

public sealed class PanelTests : WholeContent
{
    public PanelTests()
    {
        DeveloperBuild.IsOn = true;
        DeveloperRoom.Open();
    }

    private static DeveloperRoom Panels => DeveloperRoom.Current!;
    private static ClientRoomCache Room => Cache.Room;

    [Fact]
    public void All_open_by_their_keys_wherever_the_game_stands()
    {
        foreach (var key in new[] { Key.F1, Key.F2, Key.F3, Key.F4, Key.F5, Key.F6, Key.F7, Key.F8, Key.F9 }) Host.Key(key);
        Assert.Equal(9, Panels.Panels.Count(panel => panel.IsOpen));
        Assert.Contains("There is no battle", Finger.Read());
        PlayerEntry.SignIn();
        GoToLobby();
        Finger.Press("Pictures");
        Assert.Contains("things", Finger.Read());
        Assert.Contains("Leave the lobby", Finger.Read());
    }

    [Fact]
    public void They_act_on_the_running_fight()
    {
        new OfflineProxyBattleLoader { StageId = 1, MyItemSlot1 = 20007 }.Begin();
        Host.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE, "the fight", 20);
        Panels.Show<EtcPanel>();
        Finger.Press("Fast");
        Finger.Press("Long bow");
        Host.Run();
        Assert.Equal((20f, 1.5f), (BattleField.I.EnemyMove!.MoveSpeed, AccelerometerCamera.I.Sensitivity.MinZoomSensitivity.X));
        Panels.Show<EtcPanel>(false);

        Panels.Show<StatViewUI>();
        Assert.Contains($"{Room.Me!.Status!.health} / {Room.Me.Ability!.CalcHealth}", Finger.Read());
        Panels.Show<StatViewUI>(false);

        Panels.Show<StateMachineViewer>();
        Finger.Press("Weapon");
        Host.Until(() => Finger.Read().Contains("OnDo: IDLE"), "an arrow on the string");
        BattleUIManager.I.PullBowTrigger();
        Host.Run(3);
        Assert.Contains("StateChanged: IDLE -> PULLING", Finger.Read());
        BattleUIManager.I.ReleaseBowTrigger();
        Panels.Show<StateMachineViewer>(false);

        var most = Room.Me.Ability.CalcHealth;
        Panels.Show<OfflineProxyBattleTool>();
        Finger.Press("Half");
        Assert.Equal(most / 2, Room.Me.Status.health);
        Finger.Press("Cannot fall");
        Host.Key(Key.D1);
        Host.Run(90);
        Assert.InRange(Room.Me.Status.health, 900_000, 999_999);
        Finger.Press("Cannot fall");
        Assert.Equal(most, Room.Me.Status.health);
        Finger.Press("No time limit");
        Assert.True(BattleUIManager.BaseScene.BattleTimer.endlesstime);
    }

    [Fact]
    public void A_log_of_states_folds_what_goes_on()
    {
        var (log, rest, hunt) = (new StateMachineLog(), new FSM.StateId(1, "Rest"), new FSM.StateId(2, "Hunt"));
        log.AddOnDo(rest);
        log.AddOnDo(rest);
        log.AddSetState(hunt);
        log.AddStateChanged(rest, hunt);
        log.AddOnDo(hunt);
        log.Enable = false;
        log.AddOnDo(hunt);
        log.AddSetState(rest);
        Assert.Equal(["OnDo: Rest 2", "SetState: Hunt 1", "StateChanged: Rest -> Hunt 1", "OnDo: Hunt 1"],
            log.Logs.Select(entry => $"{entry.Text} {entry.Count}"));
    }

    [Fact]
    public void Figures_are_looked_at_between_two_visits_to_the_lobby()
    {
        PlayerEntry.SignIn();
        GoToLobby();
        var before = ModelManager.I.ModelContainer.Count;
        Panels.Show<HumanScenePreviewer>();
        Finger.Press("Leave the lobby and look at figures");
        Host.Until(() => HumanScenePreviewer.IsHere, "the meadow");
        Host.Run(5);
        string[] buttons = ["Draw", "Fire", "Small", "Repeater", "Bones", "His arms, from his own eyes", "Draw", "Break off", "Big"];
        foreach (var button in buttons)
        {
            Finger.Press(button);
            Host.Run(5);
        }
        Finger.Press("Back to the lobby");
        AwaitLobby();
        Assert.Equal(before, ModelManager.I.ModelContainer.Count);
    }

    private void GoToLobby()
    {
        GameManager.I.SetGotoLobby();
        AwaitLobby();
    }
}

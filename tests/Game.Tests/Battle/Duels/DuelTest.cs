using Game.Tests.Battle.Fights;

namespace Game.Tests.Battle.Duels;

/// <summary>A new player in the arena, against the opponent that the program plays.</summary>
public abstract class DuelTest(bool isOnline = false) : FightTest(isOnline)
{
    protected static OfflineCharacter Saved => Rpc.I.LobbyOfflineProxy!.Me.Selected;

    protected void EnterLobby()
    {
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
        GameManager.I.SetGameState(EGameState.Lobby);
        GameManager.I.SetGotoLobby();
        AwaitLobby();
    }

    /// <summary>Until the fight's clock runs.</summary>
    protected void RideIn(List<int>? items = null)
    {
        DuelStart.Begin(items);
        AwaitDuel();
    }

    protected void AwaitDuel() => Host.Until(
        () => UIManager.I.GetScene<BattleSceneUI>().OrNull()?.BattleTimer.IsTimerStarted == true, "the duel", 40);

    /// <summary>With the next arrow that hits.</summary>
    protected void WinDuel()
    {
        Harden(Room.Me!);
        (Room.Enemy!.Status!.health, Room.Enemy.Status.shield) = (1, 0);
        PlayToTheEnd();
    }

    /// <summary>Answers whatever he is asked, until the main screen has been his for so many seconds.</summary>
    /// <param name="leave">Called in each frame in which nothing is asked.</param>
    protected void AwaitHome(Action leave, int calm, float seconds)
    {
        var frames = 0;
        Host.Until(() =>
        {
            if (!AnswerBox()) leave();
            frames = IsHome() ? frames + 1 : 0;
            return frames > calm * 30;
        }, "the main screen", seconds);
    }

    /// <summary>What he is asked; false when that is nothing.</summary>
    protected static bool AnswerBox()
    {
        if (Scenes.All<Popup_ReconnectPopup>().FirstOrDefault(box => box.IsShow) is { } lost) lost.ReconnectButton.Clicked.Call();
        else if (OpenBox() is { } box) box.OnBack();
        else return false;
        return true;
    }

    /// <summary>Whether the main screen is his, with a server behind it.</summary>
    protected static bool IsHome() => MainSceneManager.Instance is var lobby && lobby && lobby.IsStanding
        && lobby.StateControl.GetCurrentStateId() == SceneStateId.Lobby && UIManager.BaseScene!.currentForm is LobbyMainForm
        && NetOrin2.NevlinController.LobbyConnected && !UIManager.I.IsLoadingView();

    /// <summary>What plays on his face.</summary>
    protected static string? LookOf(PlayerAnimationFacial face) => face.Clips.FirstOrDefault(face.FaceAnimationComp!.IsPlaying);

    /// <summary>They outlast the clock.</summary>
    protected static void Harden(params c_BattlePlayer[] riders)
    {
        foreach (var rider in riders) rider.Status!.health = rider.Ability!.CalcHealth = 1_000_000;
    }
}

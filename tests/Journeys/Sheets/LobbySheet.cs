namespace Journeys;

/// <summary>Something that is seen in the lobby: by a player of some weeks, or with "new" by one who has just made his rider.</summary>
public abstract class LobbySheet : GameSheet
{
    public bool IsForNewcomer { get; set; }

    public sealed override bool IsStepped => true;

    protected static BaseFormScene Root => UIManager.BaseScene!;

    protected sealed override IEnumerator ShowGame()
    {
        PlayerEntry.SignIn();
        var saved = Rpc.I.LobbyOfflineProxy!.Me;
        if (!IsForNewcomer) SeasonedAccount.Season(saved);
        Prepare(saved);
        saved.Save();
        PlayerEntry.SignIn();
        GameManager.I.SetGotoLobby();
        yield return Unseen(Wait.Until(() => UIManager.I.NowScene == SceneType.LobbyNew && !LoadingViewerUtil.IsBattleLoading));
        yield return ShowInLobby();
    }

    /// <summary>Changes the saved account before the player signs in.</summary>
    protected virtual void Prepare(OfflineAccount saved) { }

    protected virtual IEnumerator ShowInLobby() => Unseen(Wait.Seconds(1));
}

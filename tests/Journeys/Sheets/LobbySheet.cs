namespace Journeys;

/// <summary>Something that is seen in the lobby: by a player of some weeks, or with "new" by one who has just made his rider.</summary>
public abstract class LobbySheet : GameSheet
{
    public bool IsForNewcomer { get; set; }

    /// <summary>He signs in to the server of the tests, among its <see cref="Population"/>, instead of the saved account.</summary>
    public virtual bool IsOnline => false;

    public sealed override bool IsStepped => true;

    protected static BaseFormScene Root => UIManager.BaseScene!;

    /// <summary>Of a sheet that is online. What is asked in one frame is answered by the end of the next.</summary>
    protected static TestServer Server => TestServer.Running ?? throw new EngineException("The sheet is not online");

    protected sealed override IEnumerator ShowGame()
    {
        var server = IsOnline ? TestServer.Start() : null;
        SignIn();
        var saved = server?.Player.Account ?? Rpc.I.LobbyOfflineProxy!.Me;
        if (!IsForNewcomer) SeasonedAccount.Season(saved);
        if (!IsForNewcomer && server is not null) Population.Introduce(server.Player);
        // He has had today's reminder for guests, which would stand before every picture.
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
        Prepare(saved);
        saved.Save();
        SignIn();
        // He comes from where the server knows him.
        if (server is not null) OptionInfo.I.Country = server.Player.Country;
        GameManager.I.SetGameState(EGameState.Login);
        GameManager.I.SetGotoLobby();
        yield return Unseen(Wait.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true));
        yield return Unseen(null);
        yield return ShowInLobby();

        void SignIn()
        {
            if (server is null) PlayerEntry.SignIn();
            else server.SignIn();
        }
    }

    /// <summary>Changes the account, and what the <see cref="Server"/> has or does, before the player signs in.</summary>
    protected virtual void Prepare(OfflineAccount saved) { }

    protected virtual IEnumerator ShowInLobby() => Unseen(Wait.Seconds(1));
}

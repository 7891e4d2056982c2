namespace Game.Battle;

/// <summary>
/// Measures how long the server takes to answer, and shows a sign for a moment when that is long. Battles with other players ask their
/// room, everything else the lobby. A second ping is never sent before the first has come back.
/// </summary>
public sealed class PingCheck : ComponentSingleton<PingCheck>
{
    /// <summary>Seconds from an answer to the next ping.</summary>
    private const float cnst_DelayTime = 4, cnst_DelayLobby = 20;
    private const float ShownSeconds = 1.5f, BattleTimeoutSeconds = 5;
    /// <summary>Milliseconds below which the lobby needs no band of the table to count as quick.</summary>
    private const int AtOnce = 10;
    private const string NoIcon = "0";

    public Sprite? PingSprite;

    /// <summary>The stamps of lobby pings that are under way.</summary>
    private readonly HashSet<long> m_pingSet = [];
    private readonly ExclusiveRoutine co = new();
    private AuthNotiRpcProcessor? notices;
    private float elapsedTime;
    private bool doBattlepingcheck = true, battleStart;
    /// <summary>Milliseconds; the lobby is told them with the next ping.</summary>
    private int m_prevRTT;
    private bool isLobbyFree = true;

    /// <summary>Set after a new connection, on which the last ping will never come back.</summary>
    public bool doLobbypingcheck
    {
        get => isLobbyFree;
        set => (isLobbyFree, m_prevRTT) = (value, 0);
    }

    private static NetworkNevlinController Network => NetOrin2.NevlinController;

    public void ShowPingCheck(bool enable, string? spriteName = null)
    {
        ShowSign(enable, spriteName);
        if (enable) co.Start(this, HideLater());

        IEnumerator HideLater()
        {
            yield return Wait.Seconds(ShownSeconds);
            ShowSign(false);
        }
    }

    /// <summary>The sign stays until the line speaks again.</summary>
    public void ShowDisconnect()
    {
        co.Stop();
        ShowSign(true, "Wireless_error");
    }

    public void LobbyPingCheck()
    {
        if (!isLobbyFree || !Network.LobbyConnected || Network.CurrentLobbyConnnectionState != LobbyConnectionState.PlayerSelected) return;
        if (PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.TRYRECONNECT)) return;
        ListenTo(Rpc.I.authNotiRpcProcessor);
        (isLobbyFree, elapsedTime) = (false, 0);
        // No zone skips an hour of the universal time.
        var stamp = Clock.Utc.ToBinary();
        m_pingSet.Add(stamp);
        AuthRpcHelper.PingEx(stamp, m_prevRTT);
    }

    public void BattlePingCheck()
    {
        if (!doBattlepingcheck || !battleStart || Cache.Room.MyMatchType == MatchType.PvE) return;
        (doBattlepingcheck, elapsedTime) = (false, 0);
        Network.Battle.WithTimeout(BattleTimeoutSeconds, () => Rpc.I.BattleRoomRpc.Ping(Clock.Local, OnBattlePing));
    }

    protected override void OnStarted()
    {
        ShowPingCheck(false);
        BattleAllEvent.EvtBattleStart += OnBattleStart;
        BattleAllEvent.EvtBattleEnd += OnBattleEnd;
    }

    protected override void OnFixedStep()
    {
        if (isLobbyFree || doBattlepingcheck) elapsedTime += Clock.FrameTime;
        var scene = UIManager.I.GetNowScene();
        if (scene == SceneType.LobbyNew)
        {
            if (elapsedTime >= cnst_DelayLobby) LobbyPingCheck();
            return;
        }
        if (elapsedTime < cnst_DelayTime || BattleTutorial.I.TutorialStart) return;
        var match = Cache.Room.MyMatchType;
        if (scene == SceneType.Pve && match == MatchType.PvE) LobbyPingCheck();
        else if (scene is SceneType.Pvp or SceneType.Survival || scene == SceneType.Pve && match == MatchType.PvERaidBoss)
            BattlePingCheck();
    }

    protected override void OnDestroyed()
    {
        ListenTo(null);
        BattleAllEvent.EvtBattleStart -= OnBattleStart;
        BattleAllEvent.EvtBattleEnd -= OnBattleEnd;
        base.OnDestroyed();
    }

    private void ShowSign(bool isShown, string? picture = null)
    {
        if (!PingSprite) return;
        PingSprite.IsOn = isShown;
        if (isShown && picture is not null) PingSprite.Picture = picture;
    }

    private void ListenTo(AuthNotiRpcProcessor? source)
    {
        notices?.EvtOnPingEx -= OnLobbyPing;
        notices = source;
        notices?.EvtOnPingEx += OnLobbyPing;
    }

    /// <summary>From here on these pings keep the line alive, in place of the connector's own.</summary>
    private void OnBattleStart() => (battleStart, Network.Battle.EnablePingChecker) = (true, false);

    private void OnBattleEnd()
    {
        battleStart = false;
        ShowPingCheck(false);
    }

    private void OnLobbyPing(long stamp)
    {
        if (!m_pingSet.Remove(stamp) || !Owner.InScene) return;
        (isLobbyFree, elapsedTime) = (true, 0);
        m_prevRTT = (int)(Clock.Utc - DateTime.FromBinary(stamp)).TotalMilliseconds;
        if (m_prevRTT < AtOnce && BandOf(m_prevRTT) is null) ShowPingCheck(false);
        else ShowSpeed(m_prevRTT);
    }

    private void OnBattlePing(DateTime sent, Exception? failure)
    {
        if (!this) return;
        doBattlepingcheck = true;
        if (failure is not null)
        {
            // The room closes with the battle's end, and a ping that was still under way fails.
            if (!battleStart) return;
            RpcExceptionHandling.ShowBattleException(failure);
            ShowDisconnect();
            return;
        }
        elapsedTime = 0;
        ShowSpeed((Clock.Local - sent).TotalMilliseconds);
    }

    private void ShowSpeed(double milliseconds)
    {
        if ((BandOf(milliseconds) ?? l_ResponseSpeed.List.LastOrDefault()) is { IconAssetName: var icon })
            ShowPingCheck(icon != NoIcon, icon);
    }

    private static l_ResponseSpeed? BandOf(double milliseconds) =>
        l_ResponseSpeed.List.FirstOrDefault(row => row.ResponseSpeedMin < milliseconds && milliseconds < row.ResponseSpeedMax);
}

using Thrift.Transport;

namespace Game.Battle;

/// <summary>How a stage's battle ends: by a death, by the clock, or by giving up. The lobby gives the result.</summary>
public sealed partial class ClientBattleController
{
    /// <summary>What is told to the lobby, gathered once: a failed call sends the same again, and a victory stays one.</summary>
    private Outcome? outcome;

    /// <summary>The outcome is on its way, or waits for a lost lobby.</summary>
    private bool isTelling;

    /// <summary>It was sent, and nobody said whether it counts.</summary>
    private bool mayHaveCounted;

    /// <summary>What the box says that offers to send it again.</summary>
    private (string Title, string Text)? offer;

    private sealed record Outcome(bool IsWin, int RemainHealth, int AccuracyPercent, List<c_BattlePlayerParts> MonsterParts,
        List<int> UsedItems, int Seconds, int Stars);

    /// <summary>The fight is decided; whatever happens to the connection, the player may still ask for its result.</summary>
    public bool IsDecided => outcome is not null;

    /// <summary>The character as it was before the result: its screen shows the change.</summary>
    public int prevLv { get; private set; }
    public int prevExp { get; private set; }
    public int prevArenaRank { get; private set; }

    private bool HasEnded => battleRuleRunner is null;

    /// <summary>The player gives up: a loss.</summary>
    public void TryPveSingleEnd() => PveSingleBattleEnd(roomCache.MyPlayerId);

    private void OnBattleTimeOut()
    {
        if (roomCache.isEnd) BattleLog.LogError("OnBattleTimeOut() called but roomCache.isEnd is true.");
        else if (roomCache.MyMatchType == MatchType.PvE) PveSingleBattleEnd(roomCache.MyPlayerId);
        else timeOutAt = Clock.Awake;
    }

    private void TryNotifyBattleEndByDeath(long deadPlayerId)
    {
        if (roomCache.MyMatchType == MatchType.PvE) PveSingleBattleEnd(deadPlayerId);
    }

    private void PveSingleBattleEnd(long deadPlayerId)
    {
        if (roomCache.GetPlayer(deadPlayerId) is null)
        {
            BattleLog.LogError("c_BattlePlayer({0}) Not found", deadPlayerId);
            return;
        }
        if (HasEnded) return;
        outcome ??= Gather(!roomCache.IsMe(deadPlayerId));
        SendOutcome();
    }

    private Outcome Gather(bool isWin)
    {
        var seconds = Scene.BattleTimer.mResultTime;
        PVECharterStarUtil.BattleResult(isWin, seconds);
        var me = roomCache.MyPlayerId;
        return new(isWin, SingleResultUtil.GetRemainHp(me), SingleResultUtil.GetAccuracyPercent(me),
            roomCache.BattleBreakablePartsList ?? [], roomCache.UsedItems(me),
            (int)seconds, Cache.Me.GetStar.Aggregate(0, static (code, star) => code * 10 + star));
    }

    private static void TellReady() => BattlePVESingleRPCHelper.BattlePVESingleReady(
        PVEDataHelper.BattleId, static failure => RpcExceptionHandling.ShowCommonPopup(failure));

    /// <summary>Waits for the lobby when it was lost. The fight runs on meanwhile and may end once more: only one request goes.</summary>
    private void SendOutcome()
    {
        if (HasEnded || isTelling) return;
        isTelling = true;
        if (offer is var (title, text)) UIManager.I.FindLabelOnlyPopup(title, text).OrNull()?.OnHide();
        NetworkExceptionPolicyUtil.FireByCommonRpcException((isThere, _) =>
        {
            if (HasEnded) return;
            if (isThere) Tell(outcome!);
            else OfferAgain(ContentsErrorCode.UndefinedException);
        });
    }

    private void Tell(Outcome told)
    {
        PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.PVE_BATTLEEND, true);
        BattlePVESingleRPCHelper.BattlePVESingleEnd(PVEDataHelper.BattleId, told.IsWin, told.RemainHealth, told.AccuracyPercent,
            told.MonsterParts, told.UsedItems, told.Seconds, told.Stars, (result, failure) =>
            {
                PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.PVE_BATTLEEND, false);
                var code = failure is Orin2Exception refused ? refused.ErrorCode : ContentsErrorCode.UndefinedException;
                var isFault = code is ContentsErrorCode.UndefinedException or ContentsErrorCode.DatabaseException;
                // On a dead line every try would end like this one: the next looks for the lobby again.
                if (failure is TTransportException && !NetOrin2.NevlinController.Lobby.IsSpeaking) NetOrin2.NevlinController.CloseLobby();
                if (failure is null) OnBattleResultPve(told, result!);
                // A closed lobby has not looked at it yet.
                else if (mayHaveCounted && !isFault && !RpcExceptionHandling.IsClosed(code)) LeaveRefused(code);
                else OfferAgain(code);
                mayHaveCounted |= isFault;
            });
    }

    /// <summary>A lobby that has the result already will refuse it for ever. What the player did in the fight still counts.</summary>
    private static void LeaveRefused(ContentsErrorCode code)
    {
        AchievementUtil.Flush();
        if (code == ContentsErrorCode.InvalidRequest) code = ContentsErrorCode.CantFindBattleRoom;
        Action leave = BattleSceneManager.Manager!.ForceEndBattle;
        if (!SimpleToastPopup.CreateSimpleToastPopup(RpcExceptionHandling.GetErrorString((int)code), leave)) leave();
    }

    /// <summary>The fight is over, only its result is missing: the player tries again, or leaves without it.</summary>
    private void OfferAgain(ContentsErrorCode code)
    {
        isTelling = false;
        var error = LocalSwitch.GetLocalErrorMessage((int)code);
        var (title, text) = (error.TitleText, $"{error.Text}\n({(int)code})");
        offer = (title, text);
        UIManager.I.ShowLabelOnlyPopup(title, text, E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY, SendOutcome,
            BattleSceneManager.Manager!.ForceEndBattle);
    }

    private void OnBattleResultPve(Outcome told, BattlePVESingleResult result)
    {
        (roomCache.isEnd, roomCache.isWin, roomCache.PvESingleBattleResult) = (true, told.IsWin, result);
        var me = Cache.Me.SelectedPlayer!;
        CachePrevMyInfo(me);
        (me.Exp, me.Level, Cache.Me.Account.Cash) = (result.Experience, result.Level, result.Goldbar);
        BattleSceneManager.Manager!.EndToBattle(() => PVEResultShow(result));
        MapEngine.I.SetResultSetting();
    }

    private void CachePrevMyInfo(vt_Player me) => (prevLv, prevExp, prevArenaRank) = (me.Level, me.Exp, me.ArenaRank);

    private void PVEResultShow(BattlePVESingleResult result)
    {
        BattleUIManager.I.GiveUpPopup(false);
        ((PVEResultForm)Scene.ShowFormType(EFormType.PVEResultForm, false)!).UpdateInfo(result, prevExp, prevLv);
        BattleEndEventController.I.UpdateInfo(result, prevLv, prevExp);
        AnalyticsUtil.TrackEvent("Reward_Pve", (float)result.IncreaseGoldbar);
    }
}

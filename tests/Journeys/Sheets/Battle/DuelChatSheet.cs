namespace Journeys;

/// <summary>Both riders of a duel say something, on a slow line; then the player raises his shield and opens his emoticons.</summary>
public sealed class DuelChatSheet : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { Duel = 1 };

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting);
        yield return AimAt(HitPoint.Head);
        yield return Wait.Seconds(2);
        Say(2, 11);
        PingCheck.I.ShowDisconnect();
        yield return Film(0.4f);
        yield return Shoot(HitPoint.Head);
        yield return Wait.Seconds(1);
        yield return Tap(Key.F);
        yield return Film(0.6f);
        Say(6, 5);
        BattleChatSingleton.NowBattleChat.OnChatButton();
        yield return Wait.Seconds(0.7f);
    }

    private static void Say(int mine, int his)
    {
        BattleChatSingleton.NowBattleChat.OnEmoticonButton(mine);
        Rpc.I.BattleEmoticonNotiRpc.BattleEmoticonBroadcast(Cache.Room.Enemy!.playerId, his);
    }
}

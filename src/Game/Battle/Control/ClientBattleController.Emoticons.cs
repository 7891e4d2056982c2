namespace Game.Battle;

public sealed partial class ClientBattleController : BattleEmoticonNotiRPC.Iface
{
    /// <summary>Also heard during the ending and on the result. One that comes while the battle loads has no panel yet.</summary>
    public void BattleEmoticonBroadcast(long sender, int emoticonId)
    {
        if (BattleChatSingleton.ExistInstance()) BattleChatSingleton.NowBattleChat.BattleEmoticonNoti(sender, emoticonId);
    }
}

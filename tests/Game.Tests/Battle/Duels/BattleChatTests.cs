/*
 * Drives the emoticon chat of a duel from both ends: his own messages go through the buttons and
 * BattleChat, the rival's through Hear, which calls the broadcast handler as a server message
 * would. Shown reduces a bubble to its picture, its text or null, so that a test can compare both
 * sides at once. The chat is followed from the battle screen through the ending to the result
 * form, and a stage must not offer it.
 */
namespace Game.Tests.Battle.Duels;

using GameState = GameStateManager.GameState;

public sealed class BattleChatTests : DuelTest
{
    private const int Laugh = 2, Sad = 3, GoodLuck = 6;

    /// <summary>
    /// This emoticon is shown as words, so the expected text comes from the current language's
    /// table.
    /// </summary>
    private static string GoodLuckText => LocalSwitch.GetLocalUIString(l_BattleEmoticon.Find(GoodLuck)!.Text);
    /// <summary>
    /// Looked up at each use, so a test gets the chat that is current at that moment.
    /// </summary>
    private static BattleChat Chat => BattleChatSingleton.NowBattleChat;
    private static BattleSceneUI Screen => BattleUIManager.BaseScene;

    [Fact]
    public void An_emoticon_is_seen_at_its_senders_bar_and_the_next_one_has_its_own_two_seconds()
    {
        RideIn();
        Assert.Equal((Room.Me!.playerName, Room.Enemy!.playerName),
            (Screen.PlayerInfo!.nickNameLabel.Text, Screen.EnemyPlayerInfo!.nickNameLabel.Text));
        var (mine, his) = (Screen.PlayerInfo.EmoChat!, Screen.EnemyPlayerInfo.EmoChat!);
        Host.Press("RightSight/ChatButton");
        Host.Run(2);
        Host.Press("Picture1");
        // While a chat packet is marked as under way, the press for Sad has to be dropped: Laugh
        // is still there 30 frames later.
        PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.BATTLE_CHAT, true);
        Chat.OnEmoticonButton(Sad);
        PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.BATTLE_CHAT, false);
        Host.Run(30);
        Assert.Equal(("Emoticon_Laugh", null), (Shown(mine), Shown(his)));

        Chat.OnChatButton();
        Chat.messageNotify[0].SendMessage();
        Hear(Room.Enemy!.playerId, Sad);
        // An unknown emoticon and, after it, an unknown sender; neither may change a bubble.
        Hear(Room.Enemy.playerId, 999);
        Hear(12345, Laugh);
        // Laugh is now 80 frames old and its time is over, but the message that replaced it is
        // only 50 old and must stay. After 20 more its own time is up too.
        Host.Run(50);
        Assert.Equal((GoodLuckText, "Emoticon_Sad"), (Shown(mine), Shown(his)));
        Host.Run(20);
        Assert.Equal((null, null), (Shown(mine), Shown(his)));
    }

    [Fact]
    public void Emoticons_follow_the_duel_into_its_ending_and_onto_its_result()
    {
        RideIn();
        // The ending has to be played here, and a rival with 1 health and no shield falls to the
        // first hit.
        CutSceneManager.I.SkipsBattleScenes = false;
        (Room.Enemy!.Status!.health, Room.Enemy.Status.shield) = (1, 0);
        var rival = Room.Enemy.playerId;
        Play(() => State == GameState.PLAY_TO_ENDING, "the last arrow");
        Hear(rival, GoodLuck);
        Host.Run(3);
        Assert.Equal(GoodLuckText, Shown(Chat.EnemyChat));

        Host.Until(() => State == GameState.RESULT, "the result", 15);
        // The result form has bubbles of its own, so from here on they are read instead of those
        // of the chat.
        Hear(rival, Laugh);
        Chat.OnEmoticonButton(Sad);
        Host.Run(5);
        var result = Scenes.First<PVPResultForm>()!;
        Assert.Equal(("Emoticon_Sad", "Emoticon_Laugh"), (Shown(result.myEmotionChat), Shown(result.enemyEmotionChat)));
        Assert.True(Chat.ChatButton.InScene);
    }

    [Fact]
    public void A_stage_has_nobody_to_talk_to()
    {
        SetOut(1);
        Assert.False(Chat.ChatButton.IsActive);
    }

    private static void Hear(long sender, int emoticon) => Rpc.I.BattleEmoticonNotiRpc.BattleEmoticonBroadcast(sender, emoticon);

    /// <summary>
    /// The picture is asked first, then the text; null means that the bubble shows neither.
    /// </summary>
    private static string? Shown(EmoticonChat bubble) =>
        bubble.Emoticon.IsActive ? bubble.EmoticonSprite.Picture : bubble.Message.IsActive ? bubble.MessageLabel.Text : null;
}

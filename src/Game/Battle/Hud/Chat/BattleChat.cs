namespace Game.Battle;

using static PacketHolder._PACKET_TYPE_;

/// <summary>The pictures and short sentences that the player can send to everybody in his battle.</summary>
public sealed partial class BattleChat : Component
{
    /// <summary>The kinds of <see cref="l_BattleEmoticon.BattleType"/>.</summary>
    private const int ForDuels = 0, ForRaids = 1;

    public SceneObject ChatButton, ChatPanel;
    /// <summary>The buttons for pictures and for sentences; those that the table does not fill stay hidden.</summary>
    public NotifyNum[] emoticonNotify, messageNotify;

    private static bool IsRaid => Cache.Room.MyMatchType == MatchType.PvERaidBoss;

    /// <summary>Fills the buttons for this kind of battle.</summary>
    public void Init()
    {
        ChatPanel.IsActive = ChatButton.IsActive = false;
        var isDuel = Cache.Room.BattleMode == BattleMode.PvP || Cache.Status.CurrentBattleMode == BattleMode.Survival;
        if (!isDuel && !IsRaid) return;
        var rows = l_BattleEmoticon.List.Where(row => row.BattleType == (isDuel ? ForDuels : ForRaids)).ToLookup(row => row.EmoticonType);
        foreach (var (button, row) in emoticonNotify.Zip(rows[EmoticonChat.Picture]))
            Offer(button, row).Require<Sprite>().Picture = row.AssetName;
        foreach (var (button, row) in messageNotify.Zip(rows[EmoticonChat.Words]))
            Offer(button, row).Require<Label>().Text = LocalSwitch.GetLocalUIString(row.Text);
    }

    public void OnChatButton() => ChatPanel.IsActive = !ChatPanel.IsActive;

    public void CloseChatPanel() => ChatPanel.IsActive = false;

    /// <summary>One at a time. The player sees his own when the server tells everybody of it.</summary>
    public void OnEmoticonButton(int emoticonId)
    {
        if (PacketHolder.I.isPacketSend(BATTLE_CHAT)) return;
        PacketHolder.I.setPacketSend(BATTLE_CHAT, true);
        CloseChatPanel();
        Rpc.I.BattleEmoticonRpc.BattleEmoticonBroadcast(Cache.Room.MyPlayerId, emoticonId, static failure =>
        {
            PacketHolder.I.setPacketSend(BATTLE_CHAT, false);
            if (failure is null) AchievementUtil.UpdateUseEmoticon();
        });
    }

    public void OnMessageButton(int emoticonId) => OnEmoticonButton(emoticonId);

    /// <summary>The answer to a battle that was left never comes, and must not silence the next one.</summary>
    protected override void OnDestroyed() => PacketHolder.I.setPacketSend(BATTLE_CHAT, false);

    /// <returns>What the button shows.</returns>
    private static Transform Offer(NotifyNum button, l_BattleEmoticon row)
    {
        (button.Number, button.Owner.IsActive) = (row.Id, true);
        return button.Child("Label")!;
    }
}

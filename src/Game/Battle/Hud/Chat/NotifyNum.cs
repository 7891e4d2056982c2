namespace Game.Battle;

/// <summary>Stands on a button of the chat panel, and knows which emoticon it sends.</summary>
public sealed class NotifyNum : Component
{
    public int Number;

    public void SendEmoticon() => this.Above<BattleChat>()!.OnEmoticonButton(Number);

    public void SendMessage() => this.Above<BattleChat>()!.OnMessageButton(Number);
}

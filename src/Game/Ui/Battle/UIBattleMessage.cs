namespace Game.Ui;

/// <summary>Hands messages to the lines on its own object, if there are any.</summary>
public class UIBattleMessage : Component
{
    public void UpdateMessage(string text)
    {
        if (this.Get<UIBattleMessageContainer>() is var contianer && contianer) contianer.UpdateMessage(text);
    }
}

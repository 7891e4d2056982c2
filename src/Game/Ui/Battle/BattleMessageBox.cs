namespace Game.Ui;

/// <summary>What is said while a battle runs.</summary>
public class BattleMessageBox : BaseDialog
{
    [Filled] private UIBattleMessageControler[] msgControlerList = [];

    public override EPopUpType Type => EPopUpType.BattleMessageBox;

    public void UpdateMessage(string text) => UIBattleMessageContainer.Push(msgControlerList, text);

    /// <summary>It stays for the next message.</summary>
    public override void OnClose() => OnHide();

    protected override void OnCreated() => Live<BattleMessageBox>.Set(this);
}

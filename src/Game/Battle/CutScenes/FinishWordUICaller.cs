namespace Game.Battle;

/// <summary>Shows the word of the last blow while its marker is away.</summary>
public sealed class FinishWordUICaller : CueWatcher
{
    private BattleWordBox? finishWordBox;

    protected override void OnMoved() => finishWordBox = ShowWord(BattleWordBox.WordType.FinishWord);

    protected override void OnReturned() => finishWordBox.OrNull()?.OnClose();
}

namespace Game.Battle;

/// <summary>Shows the word of the last blow while its marker is away.</summary>
public sealed class FinishWordUICaller : CueWatcher
{
    private BattleWordBox? finishWordBox;

    /// <summary>No shot has decided a duel whose other rider has left.</summary>
    protected override void OnMoved()
    {
        var hasLeft = Cache.Status.CurrentBattleMode.IsVersus() && BattleSceneManager.Manager.OrNull()?.IsPlayerLeave == true;
        if (!hasLeft) finishWordBox = ShowWord(BattleWordBox.WordType.FinishWord);
    }

    protected override void OnReturned() => finishWordBox.OrNull()?.OnClose();
}

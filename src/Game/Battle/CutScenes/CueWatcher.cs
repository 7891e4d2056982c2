namespace Game.Battle;

/// <summary>Waits for a cut scene's clip to move a marker, and to bring it back. Each counts once.</summary>
public abstract class CueWatcher : Component
{
    public Transform? DummyUiTr;

    private Vec3 initialPos;
    private WhereDummyUi whereDummyUi;

    private enum WhereDummyUi { None, In, Out }

    protected abstract void OnMoved();

    protected virtual void OnReturned() { }

    protected override void OnStarted()
    {
        if (DummyUiTr) initialPos = DummyUiTr.LocalPosition;
    }

    protected override void OnFrame()
    {
        if (!DummyUiTr) return;
        var isAway = DummyUiTr.LocalPosition != initialPos;
        if (whereDummyUi == WhereDummyUi.None && isAway)
        {
            whereDummyUi = WhereDummyUi.In;
            OnMoved();
        }
        else if (whereDummyUi == WhereDummyUi.In && !isAway)
        {
            whereDummyUi = WhereDummyUi.Out;
            OnReturned();
        }
    }

    protected static BattleWordBox? ShowWord(BattleWordBox.WordType word)
    {
        const int WordBoxPlace = 3;
        var box = UIManager.BaseScene.OrNull()?.ShowResourcePopUp(WordBoxPlace) as BattleWordBox;
        box.OrNull()?.Active(word);
        return box;
    }
}

namespace Game.Ui;

/// <summary>One big word over a cut scene.</summary>
public class BattleWordBox : BaseDialog
{
    public enum WordType { FinishWord, BossName }

    /// <summary>One for each <see cref="WordType"/>.</summary>
    [Filled] private SceneObject[] WordObjects = [];

    public override EPopUpType Type => EPopUpType.BattleWordBox;

    public override void Show()
    {
        base.Show();
        foreach (var word in WordObjects) word.IsActive = false;
    }

    public void Active(WordType type) => WordObjects[(int)type].IsActive = true;

    public void SetText(WordType type, string text)
    {
        if (WordObjects[(int)type].Below<Label>(true) is var label && label) label.Text = text;
    }

    /// <summary>It stays for the next word.</summary>
    public override void OnClose() => OnHide();
}

namespace Game.Lobby;

/// <summary>A chapter or a quest in the lists of the <see cref="QuestPopup"/>.</summary>
public sealed class QuestChoice : UIScrollListBase
{
    public Label NameLabel;
    public SceneObject SelectObject, StampObject;

    private Action? choose;

    public void Show(string title, bool isDone, bool isChosen, Action onChoose)
    {
        NameLabel.Text = title;
        StampObject.IsActive = isDone;
        SelectObject.IsActive = isChosen;
        choose = onChoose;
    }

    public void ClickItem() => choose?.Invoke();
}

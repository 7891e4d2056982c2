namespace Game.Lobby;

/// <summary>A chapter or a quest in the lists of the <see cref="QuestPopup"/>.</summary>
public sealed class QuestChoice : UIScrollListBase
{
    public Label NameLabel;
    public SceneObject SelectObject, StampObject;
    public GameUITexture Reward;

    private Action? choose;

    /// <param name="reward">Chapters bring none of their own.</param>
    public void Show(string title, l_Item? reward, bool isDone, bool isChosen, Action onChoose)
    {
        NameLabel.Text = title;
        Reward.Owner.IsActive = reward is not null;
        if (reward is not null) UIHelper.ShowImage(Reward, BaseItem.PictureOf(reward));
        StampObject.IsActive = isDone;
        SelectObject.IsActive = isChosen;
        choose = onChoose;
    }

    public void ClickItem() => choose?.Invoke();
}

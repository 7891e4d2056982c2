namespace Game.Ui;

/// <summary>A choice at the left of a <see cref="BaseLeftListDialog"/>.</summary>
public class LeftListItem : UIScrollListBase
{
    /// <summary>Lies over the plain look while it is the chosen one.</summary>
    public Sprite SelectSprite;
    public Label selectLabel, releaseLabel;
    /// <summary>The mark of something that is done.</summary>
    public AnimationWrapper StampAni;

    private BaseLeftListDialog? parent;

    public string title { get; private set; } = "";

    /// <summary>A row that scrolling has given another entry looks chosen only if that entry is.</summary>
    public void SetItemInfo(BaseLeftListDialog dialog, string text, bool isStamped)
    {
        parent = dialog;
        selectLabel.Text = releaseLabel.Text = title = text;
        StampAni.Owner.IsActive = isStamped;
        ShowChosen(ListItem?.Index == dialog.selectNum);
        if (SelectSprite.Owner.IsActive) dialog.selectItem = this;
    }

    public void ClickItem()
    {
        if (parent) parent.RefreshSelectItem(this);
        ShowChosen(true);
    }

    public void ReleaseItem() => ShowChosen(false);

    public IEnumerator PlayAni() => StampAni.Appear();

    private void ShowChosen(bool isChosen) => (SelectSprite.Owner.IsActive, releaseLabel.IsOn) = (isChosen, !isChosen);
}

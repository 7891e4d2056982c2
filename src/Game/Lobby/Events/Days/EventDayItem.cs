namespace Game.Lobby;

/// <summary>One day of an event that rewards each day.</summary>
public abstract class EventDayItem : UIScrollListBase
{
    public enum BTN_STATE { ON, COMPLETE, READY, HIDE }

    private const float Taken = 0.45f;

    public GameUITexture tex_Item;
    public Label label_Title, label_ItemName;
    public SceneObject obj_OnBtn, obj_CompleteBtn, obj_ReadyBtn;

    private Action? eventAction;
    private string? textureName;

    public void Click_Receive() => eventAction?.Invoke();

    protected void Show(string picture, string name, BTN_STATE state, BodyType bodyType, Action? claim)
    {
        eventAction = claim;
        (label_Title.Text, label_ItemName.Text) = (EventModuleBase.EventText(EVENT_MESSAGE.DayNumber, ListItem!.Index + 1), name);
        label_Title.Owner.IsActive = state != BTN_STATE.HIDE;
        obj_OnBtn.IsActive = state == BTN_STATE.ON;
        obj_CompleteBtn.IsActive = state == BTN_STATE.COMPLETE;
        obj_ReadyBtn.IsActive = state == BTN_STATE.READY;
        tex_Item.Alpha = state == BTN_STATE.COMPLETE ? Taken : 1;
        picture = picture.Replace("{bodyType}", UIHelper.ConvertBodyType(bodyType));
        if (picture != textureName) UIHelper.ShowImage(tex_Item, textureName = picture);
    }
}

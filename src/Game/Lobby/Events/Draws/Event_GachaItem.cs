namespace Game.Lobby;

/// <summary>One chest of <see cref="EventModule_Gacha"/>: shut with its price, or open with what it held.</summary>
public sealed class Event_GachaItem : Component
{
    private const float Dimmed = 0.5f;

    public GameUITexture tex_Icon;
    public Label lable_Mutiple;
    public PriceView label_Money;
    /// <summary>The frame and light of the chest that was chosen.</summary>
    public SceneObject obj_Selected;
    /// <summary>The ground of the price while the chest can be opened.</summary>
    public SceneObject Ground;

    private Action? _requestFunc;

    /// <param name="open">None when the draws are over.</param>
    public void ShowShut(EventDraw draw, int drawn, Action? open)
    {
        Show(l_Item.Find(draw.Box.boxItemId)?.AssetName ?? "", "", open is not null, open);
        draw.ShowPrice(label_Money, drawn);
        obj_Selected.IsActive = false;
    }

    public void ShowOpen(string picture, int multiple, long amount, bool isChosen)
    {
        Show(picture, EventModuleBase.EventText(EVENT_MESSAGE.Times, multiple), isChosen, null);
        label_Money.Show($"{amount:n0}");
        obj_Selected.IsActive = isChosen;
    }

    public void Click_EventRequest() => _requestFunc?.Invoke();

    private void Show(string picture, string multiple, bool isBright, Action? open)
    {
        UIHelper.ShowImage(tex_Icon, picture);
        (lable_Mutiple.Text, _requestFunc, Ground.IsActive) = (multiple, open, open is not null);
        tex_Icon.Alpha = lable_Mutiple.Alpha = isBright ? 1 : Dimmed;
    }
}

namespace Game.Lobby;

/// <summary>One of the two boxes of <see cref="EventModule_Gacha2"/>.</summary>
public sealed class UIGachaProduct : Component
{
    public EventShowcase Showcase;
    public Label label_LimitCount;
    public PriceView obj_OnButton;
    public SceneObject obj_OffButton;

    /// <param name="draw">None takes it away.</param>
    public void Show(EventDraw? draw)
    {
        Owner.IsActive = draw is not null;
        if (draw is not (var box, var progress)) return;
        var isUsedUp = draw.HasLimit && (progress.dayjoin >= box.daylimit || progress.state == EventDraw.OverForToday);
        obj_OffButton.IsActive = isUsedUp || progress.state == EventDraw.Closed;
        obj_OnButton.Owner.IsActive = !obj_OffButton.IsActive;
        label_LimitCount.Text = draw.HasLimit && progress.state != EventDraw.Closed ? draw.LimitText : "";
        Showcase.ShowItem(box.boxItemId);
        draw.ShowPrice(obj_OnButton, progress.dayjoin);
    }
}

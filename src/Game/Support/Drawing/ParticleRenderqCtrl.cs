namespace Game.Support;

/// <summary>Gives the effects below it their place among the widgets of a screen.</summary>
public sealed class ParticleRenderqCtrl : Component
{
    /// <summary>The place when there is no widget to follow.</summary>
    public int rederQ = 3000;
    public int m_SortingOrder;

    /// <summary>The first of these that is set is followed, at a distance of <see cref="m_SpriteAddQueue"/>.</summary>
    public Widget? m_TargetSprite, m_TargetTexture, m_TargetLabel;
    public int m_SpriteAddQueue;

    /// <summary>Without a target, follow the nearest sprite above: in front of it or behind.</summary>
    public bool dynamicRenderQ, front;

    private Renderer[] renders = [];
    private Widget? widget;
    private (int Queue, int Order)? applied;

    public void ChangeRenderQ(int renderQ) => Apply(rederQ = renderQ, m_SortingOrder);

    public void ChangeRenderQ(Widget? beside, bool inFront)
    {
        if (beside && beside.IsOn) ChangeRenderQ(Panel.DrawOf(beside).Queue + (inFront ? 1 : -1));
    }

    protected override void OnCreated()
    {
        renders = this.AllBelow<Renderer>(true);
        ChangeRenderQ(rederQ);
    }

    protected override void OnEnabled() => widget = this.Above<Sprite>();

    protected override void OnFrame()
    {
        if ((m_TargetSprite.OrNull() ?? m_TargetTexture.OrNull() ?? m_TargetLabel) is var target && target)
        {
            var (queue, order) = Panel.DrawOf(target);
            Apply(queue + m_SpriteAddQueue, m_SortingOrder == 0 ? order : m_SortingOrder);
        }
        else if (dynamicRenderQ && widget) ChangeRenderQ(widget.IsOn ? widget : Backmost(widget), front);
        else ChangeRenderQ(rederQ);
    }

    private static Widget? Backmost(Widget above) =>
        above.AllBelow<Widget>().Where(below => below.IsOn).MinBy(below => Panel.DrawOf(below).Queue);

    private void Apply(int queue, int order)
    {
        if (applied == (queue, order)) return;
        applied = (queue, order);
        foreach (var renderer in renders)
        {
            renderer.SortingOrder = order;
            renderer.Material.OrNull()?.Queue = queue;
        }
    }
}

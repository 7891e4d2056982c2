namespace Game.Ui;

/// <summary>What a battle dropped: cards that lie face down, and are turned one after the other.</summary>
public sealed class SpoilsRow : Component
{
    private const float SecondsBetween = 0.22f;

    /// <summary>A card with its back, and with a hidden face that moves when it is shown.</summary>
    public SceneObject Card;
    public Transform Cards;
    /// <summary>Shown in their place when nothing dropped.</summary>
    public SceneObject Nothing;
    /// <summary>So many fit side by side; more are made smaller.</summary>
    public int Room = 6;

    private readonly List<CardSlot> faces = [];

    public void Lay(List<vt_PlayerItem> items)
    {
        Nothing.IsActive = items.Count == 0;
        Cards.LocalScale = Vec3.One * Math.Min(1, (float)Room / Math.Max(items.Count, 1));
        foreach (var item in items)
        {
            var face = SceneObjectAllocator.Allocate(Card, Cards)!.Below<CardSlot>(true)!;
            var card = face.Show(item);
            // As in the bag: whether it beats what he wears, and under the mouse by how much.
            card.MarkActive(EquipHelper.IsUpDownType(item));
            card.EnableDetailToolTip(item.IsEquipment);
            faces.Add(face);
        }
    }

    public IEnumerator Reveal()
    {
        foreach (var face in faces)
        {
            face.Transform.Parent!.Owner.IsActive = true;
            yield return Wait.Seconds(SecondsBetween);
        }
    }
}

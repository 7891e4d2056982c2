namespace Game.Lobby;

/// <summary>One side of the <see cref="MaterialDetailPopup"/>: the neighbour that the chosen material can be made of.</summary>
public sealed class MaterialSource : Component
{
    public SceneObject Recipe, None;
    public MaterialCard Card;
    public Label Desc, Count;
    public Button Work;
    public PriceView Price;

    /// <param name="isEnough">The player holds what one step uses up.</param>
    public void Show(vt_PlayerItem stack, int gold, string description, string count, bool isEnough)
    {
        Offer(true);
        Work.IsOn = isEnough;
        Card.UpdateItemCard2(stack);
        Price.Show(ItemSubCategory.Gold, gold);
        (Desc.Text, Count.Text) = (description, count);
    }

    public void ShowNone() => Offer(false);

    private void Offer(bool exists)
    {
        Recipe.IsActive = exists;
        None.IsActive = !exists;
        Work.IsOn = exists;
        Price.Owner.IsActive = exists;
    }
}

namespace Game.Lobby;

/// <summary>The spare pieces, and the choice among them.</summary>
public abstract partial class ForgeForm
{
    public ItemShelf Shelf;
    public CardSlot[] _materialsPos = [];

    /// <summary>What is to be used up, in the order of choosing.</summary>
    protected List<vt_PlayerItem> Chosen { get; private set; } = [];

    protected List<long> ChosenUiids => Chosen.ConvertAll(item => item.ItemUiid);
    protected abstract int MostChosen { get; }

    public void UpdateEquipState() => Chosen.Clear();

    /// <summary>Chooses a spare piece, or lets a chosen one go.</summary>
    public void OnClickInven(vt_PlayerItem spare)
    {
        if (IsBusy) return;
        if (Chosen.Contains(spare)) Chosen.Remove(spare);
        else if (Refusal() is { } why) Tell(LocalSwitch.GetLocalSystemMassage(why));
        else Chosen.Add(spare);
        RefreshMaterial(isChoice: true);
    }

    /// <summary>What may be used up for the piece, in the order to be shown.</summary>
    protected abstract List<vt_PlayerItem> Spares(InvenFilter wish);

    /// <summary>Why no further piece can be chosen.</summary>
    protected virtual SYSTEM_MESSAGE? Refusal() => Chosen.Count < MostChosen ? null : SYSTEM_MESSAGE.ITEMENCHANT_MATERIALOVER;

    /// <inheritdoc cref="ShowPreview"/>
    protected void RefreshMaterial(bool isChoice)
    {
        foreach (var (i, slot) in _materialsPos.Index())
        {
            slot.Transform.Parent!.Owner.IsActive = i < MostChosen;
            if (i < Chosen.Count) slot.Show(Chosen[i]).SetClick(OnClickCard);
            else slot.Clear();
        }
        if (isChoice) Shelf.Redraw();
        ShowPreview(isChoice);
    }

    protected override void OnCreated()
    {
        Shelf.Source = Offered;
        Shelf.Init([], OnClickCard, (card, item) =>
        {
            card.MarkDeActive();
            card.MultiCheckActive(Chosen.Contains(item));
        });
    }

    /// <summary>The bag may have come anew, with new records; what is no longer spare is no longer chosen.</summary>
    private void RefreshScrollView()
    {
        var spares = Offered(new());
        Chosen = [.. Chosen.SelectMany(old => spares.Where(spare => spare.ItemUiid == old.ItemUiid))];
        Shelf.ShowTab(Target.Item.MainCategory);
    }

    private void OnClickCard(object? item, ItemCard? card) => OnClickInven((vt_PlayerItem)item!);
}

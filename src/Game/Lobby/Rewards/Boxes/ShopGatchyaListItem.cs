namespace Game.Lobby;

/// <summary>One of the things that came out of a box.</summary>
public sealed class ShopGatchyaListItem : UIScrollListBase
{
    public CardSlot CardPos;

    public void SetData(vt_PlayerItem item)
    {
        var card = CardPos.Show(item);
        if (CardEffectHelper.CreateEffect(item.ItemId, card.GetEffectTrans())) card.Infos.S_EffectFx.IsActive = false;
    }
}

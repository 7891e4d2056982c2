namespace Game.Ui;

// What a card tells of each kind of item; ItemCard.CreateBaseItemWith chooses among them.

/// <summary>Something to wear: its rank and its class.</summary>
public class CostumeItem : BaseItem
{
    protected override void ItemSetting()
    {
        SetCountLabel();
        SetGradeAndName();
        SetQualityLabel();
    }
}

/// <summary>What a smith can strengthen shows its level too.</summary>
public abstract class EnchantableItem : CostumeItem
{
    protected override void ItemSetting()
    {
        SetEnchantLabel();
        base.ItemSetting();
    }
}

public sealed class WeaponItem : EnchantableItem;
public sealed class ArmorItem : EnchantableItem;
public sealed class VehicleItem : EnchantableItem;

public sealed class GoodsItem : BaseItem
{
    protected override void ItemSetting() => SetEtcCount(UI_MESSAGE.MoneyCount);
}

public sealed class MaterialItem : BaseItem
{
    protected override void ItemSetting() => SetEtcCount(UI_MESSAGE.ItemCount);
}

public sealed class BoxItem : BaseItem
{
    protected override void ItemSetting()
    {
        if (PayPushPopup.IsAlive) SetEtcCount(UI_MESSAGE.ItemCount);
        else NameOnly();
    }
}

public sealed class BuffSkillItem : BaseItem
{
    protected override void ItemSetting() => NameOnly();
}

public sealed class FrameItem : BaseItem
{
    protected override void ItemSetting() => NameOnly();
}

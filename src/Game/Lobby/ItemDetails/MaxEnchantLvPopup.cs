namespace Game.Lobby;

/// <summary>A piece has reached its highest level.</summary>
public sealed class MaxEnchantLvPopup : BaseDialog
{
    public CardSlot _ItemPos;
    public SceneObject _Weapon, _Armor;
    public Label _WepaonATK, _WepaonDPS, _ArmorHealth, ArmorStat;

    public override EPopUpType Type => EPopUpType.MaxEnchantLvPopup;

    public void SetMaxEnchant(vt_PlayerItem tempItem)
    {
        _ItemPos.Show(tempItem);
        _Weapon.IsActive = tempItem.Item.MainCategory == ItemMainCategory.Weapon;
        _Armor.IsActive = !_Weapon.IsActive;
        _WepaonATK.Text = _ArmorHealth.Text = $"{tempItem.BaseStatValue:#,#}";
        _WepaonDPS.Text = $"{EquipHelper.DpsWith(tempItem):#,#.#}";
        ArmorStat.Text = ItemInfoParser.GetPropertyIndexToString((int)tempItem.BaseStatType);
    }
}

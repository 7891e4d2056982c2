/*
 * Maps an item's categories to a place of a look and keeps one item id per place in an array
 * indexed by ITEMBOOK_TYPE. DefaultPlayerLookSetting loads what the selected character wears, and
 * SetItem replaces a single place. Reading a place that holds nothing gives 0, which the trying-on
 * code takes as "nothing chosen here".
 */
namespace Game.Lobby;

public sealed partial class ItemBookForm
{
    /// <summary>The places of a look; <see cref="END"/> is none.</summary>
    public enum ITEMBOOK_TYPE { FACE, WEAPONE, HELMET, CHEST, VAMBRACE, BOOTS, HAIR, TOP, ARM, BOTTOM, VEHICLE, ACCESSORY, END }

    /// <summary>
    /// Weapons and vehicles have one place whatever their sub category. Things without a place,
    /// such as materials, get END, which SetItem ignores.
    /// </summary>
    public static ITEMBOOK_TYPE getItemBookType(l_Item item) => (item.MainCategory, item.SubCategory) switch
    {
        (ItemMainCategory.Weapon, _) => ITEMBOOK_TYPE.WEAPONE,
        (ItemMainCategory.Vehicle, _) => ITEMBOOK_TYPE.VEHICLE,
        (ItemMainCategory.Armor, ItemSubCategory.Helmet) => ITEMBOOK_TYPE.HELMET,
        (ItemMainCategory.Armor, ItemSubCategory.Chest) => ITEMBOOK_TYPE.CHEST,
        (ItemMainCategory.Armor, ItemSubCategory.Vambrace) => ITEMBOOK_TYPE.VAMBRACE,
        (ItemMainCategory.Armor, ItemSubCategory.Boots) => ITEMBOOK_TYPE.BOOTS,
        (ItemMainCategory.Armor, ItemSubCategory.Accessory) => ITEMBOOK_TYPE.ACCESSORY,
        (ItemMainCategory.Costume, ItemSubCategory.Hair) => ITEMBOOK_TYPE.HAIR,
        (ItemMainCategory.Costume, ItemSubCategory.Top) => ITEMBOOK_TYPE.TOP,
        (ItemMainCategory.Costume, ItemSubCategory.Arm) => ITEMBOOK_TYPE.ARM,
        (ItemMainCategory.Costume, ItemSubCategory.Bottom) => ITEMBOOK_TYPE.BOTTOM,
        _ => ITEMBOOK_TYPE.END,
    };

    /// <summary>An item id for each place of a look, or 0.</summary>
    public sealed class GuidePlayerLook
    {
        /// <summary>
        /// END serves as the length, so it must stay last in the enum, with new places added before
        /// it.
        /// </summary>
        private readonly int[] arrItem = new int[(int)ITEMBOOK_TYPE.END];

        /// <summary>Takes what the selected character wears.</summary>
        public void DefaultPlayerLookSetting()
        {
            var look = OwnLook;
            SetItem(ITEMBOOK_TYPE.FACE, look.FaceLook);
            SetItem(ITEMBOOK_TYPE.WEAPONE, look.WeaponLook);
            SetItem(ITEMBOOK_TYPE.VEHICLE, look.VehicleLook);
            // Runs after the looks above, so a worn item's id replaces the one they set for the
            // same place.
            foreach (var worn in Cache.Me.SelectedPlayerEquipItem) SetItem(getItemBookType(worn.Item), worn.ItemId);
        }

        public void SetItem(ITEMBOOK_TYPE slot, int itemId)
        {
            if (slot != ITEMBOOK_TYPE.END) arrItem[(int)slot] = itemId;
        }

        /// <summary>
        /// END is 12, one past the last index, and yields 0 here instead of an exception.
        /// </summary>
        public int GetItemId(ITEMBOOK_TYPE slot) => arrItem.ElementAtOrDefault((int)slot);
        public bool IsSelectItem(ITEMBOOK_TYPE slot, int itemId) => GetItemId(slot) == itemId;
    }
}

namespace Rules;

public sealed partial class vt_PlayerCostume
{
    /// <summary>What a character looks like in this equipment. Fails with the name of the first slot whose item is not owned.</summary>
    public static PlayerLook GetPlayerLook(vt_PlayerCostume costume, List<vt_PlayerItem> playerItems, vt_Player player) =>
        new Dressing(costume, playerItems, player, isPreview: false).Look(costume.PlayerId);

    /// <summary>The look with a list of items on trial: they are worn by their kind, whatever the equipment names.</summary>
    public static PlayerLook GetPlayerLook_Manual(vt_Player player, vt_PlayerCostume costume, List<vt_PlayerItem> playerItems) =>
        new Dressing(costume, playerItems, player, isPreview: true).Look(player.PlayerId);

    public static int GetBasicFaceId(BodyType type) => l_SystemVariable.GetData<int>(BuildName(type) + "BasicFace");

    public static int GetBasicHairId(BodyType type) => l_SystemVariable.GetData<int>(BuildName(type) + "BasicHair");

    private static string BuildName(BodyType type) => type switch
    {
        BodyType.Normal => "Standard",
        BodyType.Big => "Heavy",
        BodyType.Small => "Slim",
        _ => throw new ArgumentException($"Invalid Body Type:{type}"),
    };

    private sealed class Dressing(vt_PlayerCostume costume, List<vt_PlayerItem> items, vt_Player player, bool isPreview)
    {
        public PlayerLook Look(long playerId) => new()
        {
            PlayerIdx = playerId,
            FaceLook = player.Face != 0 ? player.Face : GetBasicFaceId(player.BodyType),
            HelmetLook = Head(),
            ChestLook = Part("Chest", costume.CostumeChest, player.ShowChestCostume, costume.Chest, ItemSubCategory.Chest)
                ?? Base(EquipSlotType.Chest, EquipSlotType.CostumeChest),
            ArmsLook = Part("Arms", costume.CostumeArms, player.ShowArmsCostume, costume.Arms, ItemSubCategory.Vambrace)
                ?? Base(EquipSlotType.Arms, EquipSlotType.CostumeArms),
            BootsLook = Part("Boots", costume.CostumeBoots, player.ShowBootsCostume, costume.Boots, ItemSubCategory.Boots)
                ?? Base(EquipSlotType.Boots, EquipSlotType.CostumeBoots),
            WeaponLook = Worn("Weapon", costume.Weapon, row => row.MainCategory == ItemMainCategory.Weapon)
                ?? Base(EquipSlotType.Weapon),
            VehicleLook = Worn("Vehicle", costume.Vehicle, row => row.MainCategory == ItemMainCategory.Vehicle)
                ?? Base(EquipSlotType.Vehicle),
            ActionItem1 = ActionItem("ActionItem1", costume.ActionItem1),
            ActionItem2 = ActionItem("ActionItem2", costume.ActionItem2),
        };

        private int Head()
        {
            var look = Part("Helmet", costume.CostumeHelmet, player.ShowHelmetCostume, costume.Helmet, ItemSubCategory.Helmet)
                ?? player.Hair;
            if (look == 0) look = Base(EquipSlotType.Helmet);
            return look != 0 ? look : GetBasicHairId(player.BodyType);
        }

        /// <summary>A costume piece covers the armour unless the player hides it; then its item is not looked for.</summary>
        private int? Part(string slot, long costumePiece, bool isShown, long armour, ItemSubCategory kind) =>
            costumePiece != 0 && isShown
                ? Owned("Costume" + slot, costumePiece, item => item.ItemUiid == costumePiece)
                : Worn(slot, armour, row => row.SubCategory == kind);

        /// <summary>What is on trial may leave out what a newer server knows of him.</summary>
        private int? Worn(string slot, long uiid, Func<l_Item, bool> isKind) =>
            uiid == 0 ? null
            : isPreview ? items.Find(item => isKind(item.Item))?.ItemId
            : Owned(slot, uiid, item => item.ItemUiid == uiid);

        /// <summary>Battles prepared without a server name these items by their table id, equipping by the unique one.</summary>
        private int ActionItem(string slot, long id) =>
            id == 0 ? 0
            : items.Exists(item => item.ItemId == id) ? (int)id
            : Owned(slot, id, item => item.ItemUiid == id);

        private int Owned(string slot, long id, Predicate<vt_PlayerItem> isWanted) =>
            items.Find(isWanted)?.ItemId ?? throw new Orin2Exception
            {
                ErrorCode = ContentsErrorCode.UnKnownError,
                Why = $"Can't Find t_PlayerItem by {(isPreview ? "ItemUiid" : slot)} : {id}",
            };

        private int Base(params ReadOnlySpan<EquipSlotType> slots)
        {
            foreach (var slot in slots)
                if (l_Equip.GetBaseLookItemId(player.BodyType, slot) is not 0 and var itemId) return itemId;
            return 0;
        }
    }
}

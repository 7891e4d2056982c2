/*
 * Places a value between two settings, dresses a character's look from a player's items, and puts
 * an atlas sprite on a mesh of four points. The methods are independent and keep no state: results
 * go back as a return value, through the ref look, or into the quad's own material and mesh.
 */
namespace Game.Ui;

public static class UIUtility
{
    /// <summary>Where the value lies between two settings, not held to 0..1. A value of 0 is none, and gives 0.</summary>
    public static float GetScrollRate(float value, string minCode, string maxCode) =>
        value == 0 ? 0 : UIHelper.Ratio(value, l_SystemVariable.GetData<int>(minCode), l_SystemVariable.GetData<int>(maxCode));

    /// <summary>Dresses the look in the items; costumes cover armour, and what stays bare gets the build's basic things.</summary>
    public static void ConvertNetLookinfo(vt_PlayerCostume costume, vt_Player player, List<vt_PlayerItem> items, ref NetLookInfo look)
    {
        foreach (var row in items.Select(item => item.Item))
        {
            var isCostume = row.MainCategory == ItemMainCategory.Costume;
            // Armour is passed over where the costume record holds a nonzero id, so it cannot
            // overwrite the costume piece, whichever comes first. Of two rows that both qualify
            // for a place, the later one wins.
            if (row.MainCategory == ItemMainCategory.Weapon) look.weapon = row.Id;
            else if (row.MainCategory == ItemMainCategory.Vehicle) look.vehicle = row.Id;
            else if (row.SubCategory == ItemSubCategory.Helmet && (isCostume || costume.CostumeHelmet == 0)) look.helmet = row.Id;
            else if (row.SubCategory == ItemSubCategory.Chest && (isCostume || costume.CostumeChest == 0)) look.chest = row.Id;
            else if (row.SubCategory == ItemSubCategory.Boots && (isCostume || costume.CostumeBoots == 0)) look.boots = row.Id;
            else if (row.SubCategory == ItemSubCategory.Arm && (isCostume || costume.CostumeArms == 0)) look.arms = row.Id;
            else if (row.SubCategory == ItemSubCategory.Face && !isCostume) look.face = row.Id;
        }
        // Must follow the loop, since only places still at 0 are filled; an id that the caller's
        // look already held stays too.
        Fill(ref look.face, EquipSlotType.Face, player.Face);
        Fill(ref look.helmet, EquipSlotType.CostumeHelmet, player.Hair);
        Fill(ref look.chest, EquipSlotType.Chest);
        Fill(ref look.arms, EquipSlotType.Arms);
        Fill(ref look.boots, EquipSlotType.Boots);
        Fill(ref look.vehicle, EquipSlotType.Vehicle);
        Fill(ref look.weapon, EquipSlotType.Weapon);

        void Fill(ref int place, EquipSlotType slot, int own = 0)
        {
            if (place == 0) place = own != 0 ? own : l_Equip.GetBaseLookItemId(player.BodyType, slot);
        }
    }

    /// <summary>Shows the sprite's picture on an object's square of four points, in its own proportions.</summary>
    public static void ConvertSpriteTexToQuadUV(Sprite sprite, SceneObject quad)
    {
        var renderer = quad.Get<MeshRenderer>();
        if (!renderer || !renderer.Mesh || !renderer.SharedMaterial || !sprite.Atlas) return;
        renderer.SharedMaterial = new(Shader.Find("Custom/UnlitTint")!) { MainTexture = sprite.Atlas.Texture };
        if (renderer.Mesh.Points.Length != 4) return;
        var (size, uv) = (sprite.Atlas.SizeOf(sprite.Picture), sprite.Atlas.UvOf(sprite.Picture));
        // The longer side spans 1: a picture of 100 by 200 gives x = 0.25 and y = 0.5, a quad 0.5
        // wide and 1 high.
        var (x, y) = size.Y > size.X ? (0.5f * size.X / size.Y, 0.5f) : (0.5f, 0.5f * size.Y / size.X);
        renderer.Mesh.Points = [new(x, y, 0), new(-x, -y, 0), new(x, -y, 0), new(-x, y, 0)];
        // Pairs with Points by index, so both lists must be reordered together: points at +x take
        // uv.X, those at -x uv.Right.
        renderer.Mesh.Uv = [new(uv.X, uv.Top), new(uv.Right, uv.Y), new(uv.X, uv.Y), new(uv.Right, uv.Top)];
        renderer.Mesh.Changed();
    }
}

/*
 * Fills item panels through the Find, Show and Write helpers. A controller is built once over the
 * root of its panel; UpdateInfo then changes the widgets in place for an item, while SetActive
 * decides whether the panel is seen. The large panels for armour, accessories, costumes and other
 * goods place a description among the areas of their scroll view. The vehicle panel and the small
 * tooltips write to widgets below the root instead, and the vehicle tooltip leaves its bars to
 * ItemOptionSldier.
 */
namespace Game.Ui;

/// <summary>The large panel and the small tooltip of each kind of item.</summary>
public static partial class ItemInfoGroup
{
    /// <summary>A panel whose areas scroll, in front of the panel itself.</summary>
    public abstract class DetailGroup : GroupBase
    {
        protected DetailGroup(SceneObject root) : base(root)
        {
            Areas = root.Child("ItemDetailGroup/ScrollView")!;
            // Without a panel at or above the root the depth stays as the template has it. With
            // one, the scroll view must have a Panel of its own.
            if (root.Above<Panel>(true) is var around && around) Areas.Require<Panel>().Depth = around.Depth + 1;
        }

        protected Transform Areas { get; }

        /// <summary>
        /// Only the height is changed; y is in the local units of the scroll view.
        /// </summary>
        protected void ShowDescription(vt_PlayerItem item, float y)
        {
            var area = Areas.Child("ItemDescGroup")!;
            area.Owner.IsActive = true;
            area.LocalPosition = area.LocalPosition with { Y = y };
            Write(Find<Label>(area, "DescLabel"), LocalSwitch.GetLocalItemMessage(item.ItemId).Desc);
        }
    }

    /// <summary>The description takes the place of the options.</summary>
    public abstract class OptionsGroup(SceneObject root) : DetailGroup(root)
    {
        public override void UpdateInfo(vt_PlayerItem item, vt_PlayerItem? compareItem)
        {
            var options = Areas.Child("OptionGroup")!;
            // Hidden labels are reached too, and the first one below is hidden with the rest: it
            // serves only as a measure.
            foreach (var label in options.AllBelow<Label>(true)) Show(label, false);
            var first = Find<Label>(options, "ItemOptionLabel01")!;
            // The top goes one label's height below the first label's position. With the group at
            // -100, the label at -20 and a height of 30, y is -150.
            ShowDescription(item, options.LocalPosition.Y + first.Transform.LocalPosition.Y - first.Size.Y);
        }
    }

    public sealed class ArmorGroup(SceneObject root) : OptionsGroup(root);

    public sealed class AccessoryGroup(SceneObject root) : OptionsGroup(root);

    public sealed class CostumeGroup(SceneObject root) : OptionsGroup(root)
    {
        public override void UpdateInfo(vt_PlayerItem item, vt_PlayerItem? compareItem)
        {
            // The base call hides the options and places the description; only the set options are
            // left to hide here.
            base.UpdateInfo(item, compareItem);
            Areas.Child("SetOptionGroup")!.Owner.IsActive = false;
        }
    }

    public sealed class EtcGroup(SceneObject root) : DetailGroup(root)
    {
        public override void UpdateInfo(vt_PlayerItem item, vt_PlayerItem? compareItem) => ShowDescription(item, 0);
    }

    public sealed class VehicleGroup(SceneObject root) : DetailGroup(root)
    {
        /// <summary>
        /// The slider must exist, or this throws. A vehicle without a record gets a maximum of 0.
        /// </summary>
        public override void UpdateInfo(vt_PlayerItem item, vt_PlayerItem? compareItem) =>
            Find<Slider>(Root, "BaseStatGroup/IntimacySlider")!.Value = UIHelper.Ratio(item.Exp, 0, l_Vehicle.Find(item.ItemId)?.Exp ?? 0);
    }

    public sealed class MiniToolTipCostumeGroup(SceneObject root) : GroupBase(root)
    {
        /// <summary>Of the signs for attack, defence and anything else, a costume has the last.</summary>
        public override void UpdateInfo(vt_PlayerItem item, vt_PlayerItem? compareItem)
        {
            for (var sign = 1; sign <= 3; sign++) Show(Find<Sprite>(Root, $"StatIcon0{sign}Sprite"), sign == 3);
        }
    }

    public sealed class MiniToolTipVehicleGroup(SceneObject root) : GroupBase(root)
    {
        private const float MaxOption = 10_000;

        /// <summary>
        /// Field initialisers run before the base constructor, so the bars are found through the
        /// parameter and not through Root.
        /// </summary>
        private readonly ItemOptionSldier move = Bar(root, "MoveSlider"), accelerator = Bar(root, "AcceleratorSlider");
        private readonly ItemOptionSldier direction = Bar(root, "DirectionSlider");

        public override void UpdateInfo(vt_PlayerItem item, vt_PlayerItem? compareItem)
        {
            // Without a record the bars keep what they showed before.
            if (l_Vehicle.Find(item.ItemId) is not { } mount) return;
            move.UpdateSlider(mount.Speed, 0, compareItem is not null);
            accelerator.UpdateSlider(mount.Acceleration, 0, compareItem is not null);
            direction.UpdateSlider(mount.DirectionSwitch, 0, compareItem is not null);
        }

        private static ItemOptionSldier Bar(SceneObject root, string name) =>
            new(Find<Slider>(root.Transform, name)) { optionMax = MaxOption };
    }
}

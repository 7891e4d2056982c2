/*
 * Lays out cards, tooltips, flags and icons at computed places, so that one picture shows many
 * cases side by side. Each sheet overrides Lay and puts its pieces on the table by index: a list
 * of cases is numbered with Index(), and column and row follow from remainder and quotient. Most
 * of the positions are centred on zero, so a change in the number of cases also needs a change in
 * the offset or the step.
 */
using static Game.Ui.ItemCard;

namespace Journeys;

/// <summary>Every item that a player can have on its card.</summary>
public sealed class ItemsSheet : CardTableSheet
{
    /// <summary>
    /// 27 columns of 46 span 26 * 46 = 1196 between the outer centres, so x runs from -598 to 598.
    /// </summary>
    private const int Columns = 27, Step = 46;

    public override (int Width, int Height) Size => (1920, 1080);

    protected override void Lay()
    {
        var owned = l_Item.List.Where(row => !Population.IsOfArenaRider(row.Id));
        // The index is taken after sorting, so cards of one category stand together. Card 0 is at
        // (-598, 332), card 26 ends the line at 598, and card 27 starts the next at y 286.
        foreach (var (i, row) in owned.OrderBy(row => row.MainCategory).ThenBy(row => row.SubCategory).Index())
            Put(ItemCardSize.Small, Item(row.Id), (i % Columns - (Columns - 1) / 2f) * Step, 332 - i / Columns * Step).Transform.LocalScale =
                new(0.42f, 0.42f, 1);
    }
}

/// <summary>The marks of a card in both sizes, the simple card, and players' badges.</summary>
public sealed class ItemMarksSheet : CardTableSheet
{
    protected override void Lay()
    {
        (vt_PlayerItem? Item, Action<ItemCard> Mark)[] cases =
        [
            (Item(21019, quality: ItemQuality.Rank_D), card => card.NewActive(true)),
            (Item(2202, level: 4, quality: ItemQuality.Rank_B), card => card.PresetActive(0)),
            (Item(1052, level: 7, quality: ItemQuality.Rank_A), card => card.LockActive(true)),
            (Item(1401, level: 9, quality: ItemQuality.Rank_C), card => card.SelectActive(true)),
            (Item(21042, level: l_SystemVariable.GetData<int>("EnchantMaxLevel"), quality: ItemQuality.Rank_SS), MarkAll),
            (Item(2, 12_500), card => card.CheckSpecialReward(true)),
            (Item(13013), card => card.ShowDetailTexture(true)),
            (Item(21077, quality: ItemQuality.Rank_E), card => card.MultiCheckActive(true)),
            (Item(503, 24), card => card.NotSaleActive(true)),
            (Item(1304, 2), card => card.MarkActive(false)),
            (null, _ => { }),
        ];
        // Each mark is applied twice, to a small and to a big card of the same item. The eleven
        // small ones fill one line from -570 to 570; the big ones break after seven, so case 7
        // starts the second line at (-528, -110).
        foreach (var (i, (item, mark)) in cases.Index())
        {
            mark(Put(ItemCardSize.Small, item, (i - 5) * 114, 280));
            mark(Put(ItemCardSize.Big, item, (i % 7 - 3) * 176, 100 - i / 7 * 210, isReward: true));
        }
        foreach (var (i, size) in new[] { 32, 48, 64, 96 }.Index())
            Put<ItemCardSimple>("ItemCardSimple", 130 + i * 100, -150).UpdateItem(size, Item(21020 + i));
        // The first entry has frame 0, the others a frame id. The numbers rise with the index: 11,
        // 21, 31, 41 and 1, 21, 41, 61.
        foreach (var (i, frame) in new[] { 0, 18001, 18002, 18003 }.Index())
            Put<ProfileItem>("ProfileItem", 160 + i * 110, -280, "")
                .SetProfileInfo(i < 2 ? "KR" : "BR", 11 + i * 10, false, frame, i * 20 + 1, 7);
    }

    private static void MarkAll(ItemCard card)
    {
        card.NewActive(true);
        card.PresetActive(2);
        card.LockActive(true);
        card.MarkActive(true);
    }
}

/// <summary>The panels of the tooltip, each beside what it tells of.</summary>
public sealed class ToolTipsSheet : CardTableSheet
{
    protected override void Lay()
    {
        foreach (var (i, id) in new[] { 21023, 532, 301, 2402 }.Index())
            Show(i, Item(id), (tip, card) => tip.SetToolTip(card.PlayerItem!, card.Owner));
        Show(4, Item(1053), (tip, card) => tip.SetToolTipDetail(ToolTipController.ToolTipType.Skill, card.Owner, l_SpecialOption.List[3]));
        Show(5, Item(1502), (tip, card) => tip.SetToolTipItemDetail(card.Owner, card.PlayerItem!, BodyType.Small));
    }

    /// <summary>
    /// Both objects are put on the table before fill runs, since the tooltip reads the card's item
    /// or owner. Places go two to a line: place 3 gives x = 1 * 600 - 520 = 80 and y = 270 - 210 =
    /// 60.
    /// </summary>
    private void Show(int place, vt_PlayerItem item, Action<ToolTipController, ItemCard> fill) => fill(
        Put<ToolTipController>("ToolTipController", 0, 0),
        Put(ItemCardSize.Small, item, place % 2 * 600 - 520, 270 - place / 2 * 210));
}

/// <summary>The banners of the arenas, the tiers on the boxes of the grades, and what slots show while they are empty.</summary>
public sealed class SignsSheet : CardTableSheet
{
    protected override void Lay()
    {
        for (var i = 0; i < 8; i++)
        {
            var x = (i - 3.5f) * 150;
            var foot = Table.Owner.Put("Foot", x, -30).Transform;
            foot.LocalScale = Vec3.One * 110;
            UIHelper.MakeArenaFlag(i, foot, 2)!.Require<AnimationWrapper>().PlayForMode();
            Sign(ItemInfoParser.GetItemGradBGIcon(i), x, -110);
            // The tier goes on the same spot as the grade's box and is counted from 1, while the
            // box and the flag are counted from 0.
            Sign(ItemInfoParser.GetItemTierIcon(i + 1), x, -110);
        }
        // Slots without a picture drop out, and slots that share one are shown once. The offset of
        // 5.5 below centres a line of twelve names.
        var slots = Enum.GetValues<EquipSlotType>().Select(ItemInfoParser.GetEquipIconName).Where(name => name != "").Distinct();
        foreach (var (i, name) in slots.Index())
        {
            Sign("slot", (i - 5.5f) * 100, -240).Size = new(88, 88);
            Sign(name, (i - 5.5f) * 100, -240);
        }
    }

    /// <summary>
    /// The atlas and picture are set before ToNativeSize, which takes the size from them. A caller
    /// that wants another size sets it on the returned sprite, as the slots do with 88 by 88.
    /// </summary>
    private Sprite Sign(string picture, float x, float y)
    {
        var sprite = Table.Owner.Put(picture, x, y).Add<Sprite>();
        (sprite.Atlas, sprite.Picture) = (BuiltIn.Load<Atlas>("common"), picture);
        sprite.ToNativeSize();
        return sprite;
    }
}

/// <summary>The sums of what the player wears.</summary>
public sealed class WornStatsSheet : CardTableSheet
{
    protected override void Lay() => Put<CharacterDetailInfo>("CharacterDetailInfo", 0, 320).UpdateInfo();
}

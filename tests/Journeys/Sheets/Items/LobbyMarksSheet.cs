/*
 * Calls the lobby's static helpers on bare widgets, without the screens that normally own them.
 * Lay passes eight point totals to Badge, which builds the icon, labels and stars that
 * ArenaShowUtil fills; it then adds effects to three big cards and opens three filled filter
 * lists. Add makes the plain widgets that Badge needs.
 */
namespace Journeys;

/// <summary>What the lobby's helpers fill in for its screens: arena badges, the shine of drawn cards, and the filters of the bag.</summary>
public sealed class LobbyMarksSheet : CardTableSheet
{
    protected override void Lay()
    {
        foreach (var (i, points) in new[] { 1001, 15002, 23000, 40003, 41001, 60002, 61000, 61600 }.Index())
            Badge(points, (i - 3.5f) * 156, 280);
        foreach (var (i, id) in new[] { 21000, 21001, 21002 }.Index())
            CardEffectHelper.CreateEffect(id, Put(ItemCard.ItemCardSize.Big, Item(id), i * 200 - 520, -150).GetEffectTrans());
        // The helpers' results are not used; object as the return type lets all three share one
        // delegate type.
        Func<DropDown, object>[] filters = [EquipHelper.GetClassCategory, EquipHelper.GetRankCategory, EquipHelper.GetLevelCategory];
        foreach (var (i, fill) in filters.Index())
        {
            var list = Put<DropDown>("DropDown", 110 + i * 205, 20);
            list.Transform.LocalScale = new(0.82f, 0.82f, 1);
            fill(list);
            // Clicked after it is filled, so that the list opens with its entries.
            list.OnClick();
        }
    }

    private void Badge(int points, float x, float y)
    {
        var rank = ArenaShowUtil.GetArenaRank(points);
        var place = Add<Label>(Add<Widget>(Table, x, y - 56, 150, 24).Transform, 0, 0, 150, 24);
        var icon = Add<GameUITexture>(Table, x, y, 84, 84);
        ArenaShowUtil.SetArenaIcon(rank, points, icon, Line(56), Line(112), Line(150), Line(174), 12, place);
        // Range(-1, 3) yields -1, 0 and 1, so the three stars stand at x - 28, x and x + 28.
        var stars = Enumerable.Range(-1, 3).Select(i => Add<Sprite>(Table, x + i * 28, y - 84, 26, 26)).ToList();
        foreach (var star in stars) (star.Atlas, star.Picture) = (Root.Below<Sprite>(true)!.Atlas, "star_empty");
        ArenaShowUtil.SetAraneStar(rank, points, stars);

        Label Line(float below) => Add<Label>(Table, x, y - below, 150, 24);
    }

    private static T Add<T>(Transform parent, float x, float y, float width, float height) where T : Widget, new()
    {
        var widget = parent.Owner.Put(typeof(T).Name, x, y).Add<T>();
        widget.Size = new(width, height);
        if (widget is Label label) label.FontSize = 16;
        return widget;
    }
}

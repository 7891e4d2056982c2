using System.Text.Json;

namespace Game.Lobby;

/// <summary>A box that an event sells, and how far the player has come with it today.</summary>
public sealed record EventDraw(EventGachaBox Box, EventGachaBoxProgress Progress)
{
    /// <summary>States of the progress.</summary>
    public const int Offered = 1, OverForToday = 2, ShowsResult = 3, Closed = 4;

    public l_Item? Money => l_Item.Find(Box.costType);
    public bool HasLimit => Box.daylimit != 0;
    public string LimitText => EventModuleBase.EventText(EVENT_MESSAGE.DrawsLeft, Math.Max(0, Box.daylimit - Progress.dayjoin));

    /// <summary>The boxes in an event's settings. One whose progress is missing is closed.</summary>
    public static List<EventDraw> In(JsonElement settings)
    {
        var progress = settings.At("gacha").ListOf<EventGachaBoxProgress>("progress");
        return settings.At("gacha").At("box").ListOf<EventGachaBox>("list").ConvertAll(box =>
            new EventDraw(box, progress.Find(one => one.id == box.boxItemId) ?? new() { state = Closed }));
    }

    /// <summary>In single precision, as the server reckons it.</summary>
    /// <param name="drawn">Draws before this one, today.</param>
    public int PriceAfter(int drawn) =>
        drawn < 1 || Box.extraPercent == 0 ? Box.baseCost : (int)(MathF.Pow(Box.extraPercent * 0.01f, drawn) * Box.baseCost);

    public void ShowPrice(PriceView view, int drawn)
    {
        var price = PriceAfter(drawn);
        if (price > 0 && Money is { } thing && !UIHelper.IsCounted(thing.SubCategory)) view.Show(thing.AssetName, price);
        else view.Show(Money?.SubCategory ?? ItemSubCategory.None, price);
    }

    /// <summary>When the player cannot, he has been told what he lacks. What only the server counts is left to it.</summary>
    public bool CanPay() => Money is not { } money || !UIHelper.IsCounted(money.SubCategory)
        || ShopDataHelper.CanPay(money.SubCategory, PriceAfter(Progress.dayjoin));

    /// <summary>For the statistics, before the draw: the next one costs more.</summary>
    public void NotePrice()
    {
        if (Money?.SubCategory == ItemSubCategory.Goldbar) AnalyticsUtil.TrackEvent("Event_Gacha", 1, PriceAfter(Progress.dayjoin));
    }

    /// <summary>
    /// The multipliers that a row of chests shows after a draw: the one that was won where the player chose, chance ones elsewhere.
    /// Beside a small win stands one high multiplier.
    /// </summary>
    public int[] Multipliers(int chests, int chosen)
    {
        var (won, high) = (Box.lottoseed == 0 ? 0 : Progress.lotto / Box.lottoseed, Box.lottomax - 3);
        var decoy = won < high ? EngineRandom.Range(0, Math.Max(1, chests - 2)) : -1;
        if (decoy == chosen) decoy += chosen == chests - 1 ? -1 : 1;
        return
        [
            .. Enumerable.Range(0, chests).Select(chest => chest == chosen ? won
                : chest == decoy ? EngineRandom.Range(high, Box.lottomax)
                : EngineRandom.Range(Box.lottomin, Math.Max(Box.lottomin, high))),
        ];
    }
}

namespace Journeys;

/// <summary>The bag with 500 small cards beside the rider, pulled down and up again by a line every third frame.</summary>
public abstract class BagMeasurement(string name, double limit, bool isDrawn) : Measurement
{
    private const int Frames = 400, WarmUp = 100, Turn = 100;
    private const float Step = 40;

    public override string Name => $"{name} while a bag of 500 things scrolls (95 of 100)";
    public override string Unit => "ms";
    public override double Limit => limit;

    public override double Take()
    {
        var times = new List<double>();
        Stage.InWindow("", Steps());
        return times.Skip(WarmUp).Order().ElementAt((times.Count - WarmUp) * 95 / 100) * 1000;

        IEnumerator Steps()
        {
            Downloads.Pretend();
            var sheet = new BagOf500Sheet();
            yield return sheet.Show();
            var (bag, picture) = (Scenes.First<InventoryForm>()!.Shelf.List, World.Current.Picture);
            if (!isDrawn) World.Current.Picture = null;
            World.Current.Worked = times.Add;
            while (times.Count < Frames)
            {
                bag.MoveRelative(new(0, times.Count / Turn % 2 == 0 ? Step : -Step));
                yield return null;
            }
            World.Current.Picture = picture;
        }
    }
}

public sealed class BagFrame() : BagMeasurement("frame", 33, isDrawn: true);

public sealed class BagWork() : BagMeasurement("the game's share of a frame", 4, isDrawn: false);

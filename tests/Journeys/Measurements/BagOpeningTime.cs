/*
 * Times the opening of the bag alone: Take runs the sheet in a window, and the overridden Open
 * puts the stopwatch around the base class's opening. Ten idle frames come first and stay outside
 * the reading.
 */
using System.Diagnostics;

namespace Journeys;

/// <summary>From the main screen to the first whole picture of a bag with 500 things.</summary>
public sealed class BagOpeningTime() : Measurement("first opening of a bag of 500 things", "ms", 300)
{
    public override double Take()
    {
        var sheet = new TimedBag();
        Stage.InWindow("", Steps());
        return sheet.Watch.Elapsed.TotalMilliseconds;

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return sheet.Show();
        }
    }

    private sealed class TimedBag : BagOf500Sheet
    {
        public Stopwatch Watch { get; } = new();

        public override IEnumerator Open()
        {
            for (var frame = 0; frame < 10; frame++) yield return null;
            Watch.Start();
            yield return base.Open();
            // One more frame goes by before the watch stops, so the frame after the opening counts
            // too.
            yield return null;
            Watch.Stop();
        }

        protected override void Use(InventoryForm bag) { }
    }
}

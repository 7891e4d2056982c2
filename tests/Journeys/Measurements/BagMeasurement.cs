namespace Journeys;

/// <summary>The bag with 500 small cards beside the rider, pulled down and up again by a line every third frame.</summary>
public abstract class BagMeasurement(string name, double limit, bool isDrawn)
    : FrameTime($"{name} while a bag of 500 things scrolls", limit, isDrawn)
{
    private const int Turn = 100;
    private const float Step = 40;

    private InventoryForm? bag;

    protected override IEnumerator Show()
    {
        yield return new BagOf500Sheet().Show();
        bag = Scenes.First<InventoryForm>();
    }

    protected override void Move(int frame) => bag!.Shelf.List.MoveRelative(new(0, frame / Turn % 2 == 0 ? Step : -Step));
}

public sealed class BagFrame() : BagMeasurement("frame", 33, isDrawn: true);

public sealed class BagWork() : BagMeasurement("the game's share of a frame", 4, isDrawn: false);

using System.Diagnostics;

namespace Journeys;

/// <summary>From the main screen to the first picture of the map, with nothing of it loaded yet.</summary>
public sealed class ChapterMapTime() : Measurement("first opening of the chapter's map", "ms", 300)
{
    public override double Take()
    {
        var watch = new Stopwatch();
        Stage.InWindow("", Steps());
        return watch.Elapsed.TotalMilliseconds;

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return new LobbyPlaceSheet().Show();
            for (var frame = 0; frame < 10; frame++) yield return null;
            watch.Start();
            UIManager.BaseScene!.ShowFormType(EFormType.PVEChapterForm, false);
            yield return null;
            watch.Stop();
        }
    }
}

/*
 * Passes once the object "Title" exists and its label reads exactly "Archery Battle".
 */
namespace Journeys;

public class TitleJourney : Journey
{
    public override IEnumerator Play()
    {
        yield return Until(() => Scenes.Find("Title") is { } title && title.Get<Label>() is { Text: "Archery Battle" }, "the title");
    }
}

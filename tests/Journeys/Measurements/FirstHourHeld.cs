/*
 * Lets a simulated weak player play while the sound is recorded, and returns how much the
 * recording held back. Content tables, player and sounds are made ready before the recording
 * starts; ending it yields the text that is saved beside the sound.
 */
using Game.Tests.Balance;
using Game.Tests.Battle;
using Game.Tests.Guide;

namespace Journeys;

/// <summary>A new player's first hour, as it is heard: artifacts/first-hour.wav.</summary>
public sealed class FirstHourHeld() : Measurement("loudness that has to be held back in the first hour", "dB", 2)
{
    public override double Take()
    {
        using var tables = new ContentTables();
        using var player = new WeakPlayer(new("bow", 0));
        WholeContent.DownloadSounds();
        using var recording = new Recording(Path.Combine(Stage.Artifacts, "first-hour.wav"));
        player.Play();
        File.WriteAllText(Path.Combine(Stage.Artifacts, "first-hour-heard.txt"), recording.End());
        return recording.Held;
    }
}

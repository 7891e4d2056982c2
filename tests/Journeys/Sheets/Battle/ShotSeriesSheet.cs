namespace Journeys;

/// <summary>
/// One shot as a row of pictures, artifacts/series/NN.png: draw, release, flight and hit, and then the monster's answer. STAGE picks the fight,
/// SKILL the slot, ZONE what the hand follows (Head, Body, HorseHead).
/// </summary>
public sealed class ShotSeriesSheet : GameSheet
{
    /// <summary>Software drawing makes few pictures in the time of a flight.</summary>
    private const float Slow = 0.12f;

    private readonly string folder = Path.Combine(Stage.Artifacts, "series");
    private int taken;

    protected override IEnumerator ShowGame()
    {
        Directory.CreateDirectory(folder);
        new OfflineProxyBattleLoader { StageId = int.Parse(Setting("STAGE", "1")) }.Begin();
        yield return Wait.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE);
        var (bow, enemy) = ((TheLocalBow)PlayerManager.I.RepPlayer!, PlayerManager.I.AnyEnemy!);
        var hand = GameManager.I.StartRoutine(Follow(enemy.Creature!.FindColliderByHitpoint(Enum.Parse<HitPoint>(Setting("ZONE", "Head")))[0]));
        yield return Wait.Seconds(0.7f);
        if (int.Parse(Setting("SKILL", "0")) is var slot and > 0) World.Current.Sent.Enqueue(new(InputKind.KeyDown, Key: Key.D1 + slot - 1));
        yield return Wait.Seconds(0.2f);

        Clock.Scale = 0.4f;
        World.Current.Sent.Enqueue(new(InputKind.KeyDown, Key: Key.Space));
        yield return Wait.Until(() => GameManager.I.IsPulling);
        yield return Take(0, bow.NeedTimeForPulling / 2);
        yield return Wait.Until(() => bow.GetCurState() == TheLocalBow.SkillState.MAX_ZOOM);
        Clock.Scale = Slow;
        yield return Take(0.1f, 0.5f);

        World.Current.Sent.Enqueue(new(InputKind.KeyUp, Key: Key.Space));
        yield return Wait.Until(() => !GameManager.I.IsPulling);
        GameManager.I.StopRoutine(hand);
        yield return Take(0.04f, 0.1f, 0.18f, 0.27f, 0.34f, 0.42f, 0.55f, 0.8f);

        Clock.Scale = 0.5f;
        var before = bow.NowHP + bow.Shield;
        yield return Wait.Until(() => bow.NowHP + bow.Shield != before);
        Clock.Scale = Slow;
        yield return Take(0.02f, 0.08f, 0.16f, 0.3f);
    }

    private static string Setting(string name, string otherwise) => Environment.GetEnvironmentVariable(name) ?? otherwise;

    /// <summary>Moves the mouse towards the zone, as a player does.</summary>
    private static IEnumerator Follow(Collider zone)
    {
        while (true)
        {
            Input.Lean += ((Vec2)MainCamera.I.camera.ToViewport(zone.Bounds.Centre) - new Vec2(0.5f, 0.5f)) * Math.Min(Clock.FrameTime * 14, 0.5f);
            yield return null;
        }
    }

    /// <param name="moments">Seconds from now.</param>
    private IEnumerator Take(params float[] moments)
    {
        var start = Clock.Now;
        foreach (var moment in moments)
        {
            yield return Wait.Until(() => Clock.Now - start >= moment);
            yield return Wait.FrameEnd;
            var scale = Clock.Scale;
            Clock.Scale = 0;
            File.WriteAllBytes(Path.Combine(folder, $"{taken++:00}.png"), World.Current.Picture!.Capture());
            // The time that writing takes passes in a frame that stands still.
            yield return null;
            Clock.Scale = scale;
        }
    }
}

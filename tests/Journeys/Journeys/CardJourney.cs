namespace Journeys;

using GameState = GameStateManager.GameState;

/// <summary>
/// Three rounds with a giant that falls, a wolf that wins, and the camp; each time the window gets more sizes and more frames are seen.
/// What the graphics card has to keep at most must not grow with them.
/// </summary>
public sealed class CardJourney : Journey
{
    private const int Width = 480, Height = 270;
    /// <summary>Pictures of earlier fights that may still be in use, or wait for the collector.</summary>
    private const int Chance = 25;
    /// <summary>Of the time between two looks.</summary>
    private const float Haste = 4;

    private CardCount[] counts = [];

    public override string Scene => "";
    public override bool HasCard => true;

    public override IEnumerator Play()
    {
        Window.Resize(Width, Height, false);
        yield return FightMeasurement.SetOut(10);
        counts = [new("Framebuffer"), new("Renderbuffer"), new("Texture"), new("Buffer")];
        var before = new int[counts.Length];
        foreach (var frames in (int[])[10, 20, 60])
        {
            before = Array.ConvertAll(counts, static count => count.Most);
            foreach (var count in counts) count.Most = 0;
            yield return Until(ClientBattleController.CheckIsBattleState, "the giant");
            yield return Look(frames);
            (Cache.Room.Enemy!.Status!.health, Cache.Room.Enemy.Status.shield) = (1, 0);
            AutoAttack.I.PlayAutoAttack(true);
            yield return FightMeasurement.Aim(static () => !ClientBattleController.CheckIsBattleState());
            yield return GoHome(frames);
            StageStart.Begin(l_Stage.Find(1)!, static failure => throw failure);

            yield return Until(ClientBattleController.CheckIsBattleState, "the wolf");
            (Cache.Room.Me!.Status!.health, Cache.Room.Me.Status.shield) = (1, 0);
            yield return Until(static () => Scenes.First<DefeatAdvice>(), "the defeat");
            yield return Look(frames);
            yield return GoHome(frames);
            StageStart.Begin(l_Stage.Find(10)!, static failure => throw failure);
        }
        foreach (var (count, most) in counts.Zip(before))
            Check(count.Most <= most + Chance, $"{count.Most} of {count.Kind} on the card are no more than the {most} of the round before");
    }

    private IEnumerator GoHome(int frames)
    {
        yield return Until(static () => GameStateManager.I.NowState == GameState.RESULT, "the result");
        BattleSceneManager.Manager!.GotoLobby(true);
        yield return Until(static () => Scenes.First<LobbyMainForm>() && !LoadingViewerUtil.IsBattleLoading, "the camp");
        yield return Look(frames);
    }

    private IEnumerator Look(int frames)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            // As if its edge were dragged, every other time.
            Window.Resize(Width + frame / 2, Height, false);
            yield return Wait.FrameEnd;
            foreach (var count in counts) count.Look();
        }
        Window.Resize(Width, Height, false);
        Clock.Scale = Haste;
    }
}

/*
 * Reads the live battle's values into rows and writes changes straight back, so they act on the
 * running battle and the panel keeps no copy. Fill checks that the field and both cameras exist
 * before it touches them, then lets FillEnemy and FillAim add their parts. The clock goes another
 * way: Fill speeds it up during the opening, and Work sets it back once the opening is over.
 */
namespace Game.Developer;

using Settings = AccelerometerCamera.Settings;

/// <summary>How the enemy moves, how far the view narrows and how the aim follows the hand, to be tried out in a battle.</summary>
public sealed class EtcPanel : DeveloperPanel
{
    private const float Hurry = 32;

    /// <summary>How the aim feels with each kind of bow: the plain one, and the general's.</summary>
    private static readonly (string Name, Settings Plain, Settings Generals)[] bows =
    [
        ("Short", new(new(1.9f, 2.5f), new(1.6f, 2), new(3.3f, 1.8f)), new(new(2.02f, 2.5f), new(1.48f, 2), new(3.6f, 1.8f))),
        ("Long", new(new(1.5f, 2), new(1.3f, 1.5f), new(6.3f, 1.8f)), new(new(1.62f, 2), new(1.18f, 1.5f), new(6.6f, 1.8f))),
        ("Horn", new(new(2.3f, 1.2f), new(0.6f, 0.8f), new(1.8f, 1.8f)), new(new(2.42f, 1.2f), new(0.52f, 0.8f), new(2.4f, 1.8f))),
    ];

    /// <summary>
    /// Captions and animation names at once: a word changed here also changes what
    /// PlayAnimationByName is asked for.
    /// </summary>
    private static readonly string[] looks = ["Battle", "Pain", "Twingle", "Select"];

    public override string Title => "Tuning";

    /// <summary>
    /// isAlive comes first, so that the manager is not asked for when there is none.
    /// </summary>
    private static bool IsOpening => BattleStartCutSceneManager.isAlive() && BattleStartCutSceneManager.I.IsPlayingOpening;

    public override void Work()
    {
        // The exact comparison holds because Fill assigns this very constant; a scale of another
        // value is left alone.
        if (Clock.Scale == Hurry && !IsOpening) Clock.Scale = 1;
    }

    protected override void Fill(Page page)
    {
        if (IsOpening && page.Button("Hurry through the opening")) Clock.Scale = Hurry;
        if (!BattleField.ExistInstance() || !MainCamera.ExistInstance() || !AccelerometerCamera.ExistInstance())
        {
            page.Text("There is no battle");
            return;
        }
        if (BattleField.I.EnemyMove is var move && move) FillEnemy(page, move);
        page.Head("View, in degrees");
        var (wide, narrow) = CameraEffect.I.GetFov();
        var (newWide, newNarrow) = (page.Number("At rest", wide, 1), page.Number("Fully drawn", narrow, 1));
        // Number answers the old value when no button is pressed, so this runs only after a step.
        if ((newWide, newNarrow) != (wide, narrow)) CameraEffect.I.SetFov(newWide, newNarrow);
        if (page.Button("Look as if fully drawn")) MainCamera.I.camera.FieldOfView = narrow;
        FillAim(page);
    }

    private static void FillEnemy(Page page, EnemyMove move)
    {
        page.Head("Enemy");
        // Shows only the upper end of the close range. A step writes the new number to both ends
        // of all three ranges: plus at 20 gives 21 six times, which leaves no spread. Without a
        // step the ranges stay as they were.
        var distance = page.Number("Distance", move.CloseRandomDistanceRangeTo, 1);
        if (distance != move.CloseRandomDistanceRangeTo)
        {
            move.CloseRandomDistanceRangeFrom = move.CloseRandomDistanceRangeTo = distance;
            move.MiddleRandomDistanceRangeFrom = move.MiddleRandomDistanceRangeTo = distance;
            move.FarRandomDistanceRangeFrom = move.FarRandomDistanceRangeTo = distance;
        }
        (move.MoveSpeed, move.AccelerationDuration) = page.Choice("Speed", (move.MoveSpeed, move.AccelerationDuration),
            ("Slow", (5, 3)), ("Mid", (10, 2)), ("Fast", (20, 1.5f)));
        // Without an enemy, his creature or its face, only the looks are left out; the rows above
        // need none of them.
        if (PlayerManager.I.AnyEnemy?.Creature.OrNull()?.Below<PlayerAnimationFacial>() is var face && !face) return;
        if (page.Buttons(looks) is var look and >= 0) face.PlayAnimationByName(looks[look]);
    }

    private static void FillAim(Page page)
    {
        page.Head("Aim: how far it goes, how fast it follows");
        var (aim, now) = (AccelerometerCamera.I, AccelerometerCamera.I.Sensitivity);
        // The bows table keeps the order of these rows: at rest, drawn, follows, each across and
        // then up. The plain short bow thus has 1.9 across at rest and 1.6 drawn.
        var next = new Settings(
            Pair("At rest", now.MinZoomSensitivity), Pair("Drawn", now.MaxZoomSensitivity), Pair("Follows", now.MinZoomSpeed));
        // A pressed bow replaces all six numbers, even one stepped in the same draw.
        foreach (var (name, plain, generals) in bows)
            if (page.Buttons($"{name} bow", "General's") is var bow and >= 0) next = bow == 0 ? plain : generals;
        if (next != now) aim.Sensitivity = next;

        Vec2 Pair(string name, Vec2 value) => new(page.Number($"{name}, across", value.X, 0.1f), page.Number($"{name}, up", value.Y, 0.1f));
    }
}

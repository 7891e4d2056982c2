namespace Game.Tests.Battle.Fights;

/// <summary>Does what a lesson in a battle shows him, with mouse and keys only: in a window and without one.</summary>
public abstract class Pupil
{
    /// <summary>Share of the way to the point that the mouse moves in a frame: the view follows with a delay.</summary>
    private const float Haste = 0.15f;

    /// <summary>Seconds between two clicks on a speech or a page.</summary>
    private const float ReadingTime = 0.3f;

    private bool isDrawing;
    private double nextClick;

    private bool WantsKey => PlayerManager.I.RepPlayer switch
    {
        TheLocalBow bow => bow.GetCurState() is TheLocalBow.SkillState.IDLE or TheLocalBow.SkillState.PULLING
            || bow.GetCurState() == TheLocalBow.SkillState.MAX_ZOOM && !CrosshairsPosition.I.IsEnemyTargeted,
        TheLocalCrossbow crossbow => crossbow.CanFire && !isDrawing && CrosshairsPosition.I.IsEnemyTargeted,
        _ => false,
    };

    /// <summary>What he does before the next frame.</summary>
    public void Move()
    {
        if (Scenes.First<StepPanel>() is var panel && !panel) Rest();
        else if (Scenes.First<Tutorial_Popup_Dialogue>()) ReadAndPress("Tutorial_Popup_Dialogue/Veil");
        else if (panel.AllBelow<Button>().Any(button => button.Owner.Name == "Next")) ReadAndPress("Buttons/Next");
        else
        {
            nextClick = Clock.RealNow + ReadingTime;
            Steer(panel.UserMove.IsActive || panel.UserDrag.IsActive || panel is TrainingPanel ? WayToGoal() : null);
            Draw(panel.Goal.IsActive && WantsKey);
        }
    }

    /// <summary>What he has learned, in a fight that shows him nothing.</summary>
    public void Fight()
    {
        Steer(WayToGoal());
        Draw(WantsKey);
    }

    public void Rest()
    {
        Draw(false);
        Steer(null);
    }

    protected abstract void Press(string path);
    protected abstract void HoldSpace(bool isHeld);

    /// <summary>Moves the mouse with the right button held; none lets the button go.</summary>
    protected abstract void Steer(Vec2? pixels);

    private void ReadAndPress(string path)
    {
        Rest();
        if (Clock.RealNow < nextClick) return;
        nextClick = Clock.RealNow + ReadingTime;
        Press(path);
    }

    private void Draw(bool isHeld)
    {
        if (isHeld != isDrawing) HoldSpace(isHeld);
        isDrawing = isHeld;
    }

    private static Vec2 WayToGoal()
    {
        var target = BattleField.I.TutorialTarget.Find(target => target.IsActive && target.Layer == Layers.TutorialTarget);
        var eyes = MainCamera.I.camera;
        var seen = eyes.ToScreen(target ? target.Transform.Position : AimUtil.HeadOfEnemy);
        return (new Vec2(seen.X, seen.Y) - eyes.PixelSize / 2) * Haste;
    }
}

public sealed class HeadlessPupil(HeadlessHost host) : Pupil
{
    protected override void Press(string path) => host.Press(path);
    protected override void HoldSpace(bool isHeld) => host.Hold(Key.Space, isHeld);

    protected override void Steer(Vec2? pixels)
    {
        if (pixels is { } way) host.Steer(way);
        else host.EndSteering();
    }
}

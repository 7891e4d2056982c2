/*
 * Turns what the pupil does into input events and queues them in the current world, so that
 * presses, the space key and aiming go in as input does. Only aiming keeps state from one call to
 * the next.
 */
using Game.Tests.Battle.Fights;

namespace Journeys;

internal sealed class WindowPupil : Pupil
{
    private const int RightButton = 1;

    private static readonly Vec2 grip = new(300, 300);

    private bool isAiming;

    public static void Click(Vec2 point)
    {
        Send(new(InputKind.ButtonDown, point));
        Send(new(InputKind.ButtonUp, point));
    }

    protected override void Press(string path) => Click(Reach.PointOf(path));
    protected override void HoldSpace(bool isHeld) => Send(new(isHeld ? InputKind.KeyDown : InputKind.KeyUp, Key: Key.Space));

    protected override void Steer(Vec2? pixels)
    {
        // The button goes down at the first value and up at the first null; calls in between only
        // push the pointer.
        if (pixels.HasValue != isAiming) Send(new(isAiming ? InputKind.ButtonUp : InputKind.ButtonDown, grip, RightButton));
        isAiming = pixels.HasValue;
        if (pixels is { } way) Send(new(InputKind.PointerPushed, way));
    }

    private static void Send(InputEvent happening) => World.Current.Sent.Enqueue(happening);
}

/*
 * Shoots twice in the first fight, once by holding the slider and once with two mouse buttons, and
 * follows the bow through its states from IDLE over MAX_ZOOM to RELOAD. Letting go at the full
 * draw is what shoots.
 */
namespace Journeys;

/// <summary>A new player shoots by his own hand in his first fight.</summary>
public sealed class FightJourney : Journey
{
    public override string Scene => "";

    public override IEnumerator Play()
    {
        yield return Stage.FirstFight();
        var bow = (TheLocalBow)PlayerManager.I.RepPlayer!;
        yield return Until(() => bow.GetCurState() == TheLocalBow.SkillState.IDLE, "an arrow on the string");
        yield return Hold("frameSlider", () => bow.GetCurState() == TheLocalBow.SkillState.MAX_ZOOM, "the full draw");
        yield return Until(() => bow.GetCurState() == TheLocalBow.SkillState.RELOAD, "the shot");

        // With both buttons, from a corner where there is no pad.
        var corner = new Vec2(300, 300);
        // Button 1 goes down first and comes up last, so the push and the whole draw happen while
        // it is held.
        yield return Happen(new(InputKind.ButtonDown, corner, 1), new(InputKind.PointerPushed, new(200, 0)),
            new(InputKind.ButtonDown, corner));
        yield return Until(() => bow.GetCurState() == TheLocalBow.SkillState.MAX_ZOOM && AccelerometerCamera.I.LocalRotation.Y > 5,
            "a full draw to the right");
        yield return Happen(new(InputKind.ButtonUp, corner), new(InputKind.ButtonUp, corner, 1));
        // The list also holds the enemy's shots, so only those with the rider's id are counted.
        yield return Until(() => Cache.Room.BattleFiredSkillList.Count(shot => shot.sourceId == bow.PLAYERID) == 2, "the second shot");
    }
}

/// <summary>The player with a bow: from the draw over the full draw and the shaking aim to the shot and the next arrow.</summary>
public sealed class TheLocalBow : TheHumanHud
{
    public enum SkillState
    {
        NONE, WAIT_BATTLE_START, IDLE, RELOAD, PULLING, MAX_ZOOM, OVER_CHARGE, UNSTABLE_AIM, UNSTABLE_AIM_WAIT, DIE, READY_TO_FIRE, COOL,
        SKILL_CAST, SHOOT, SKILL_CANCEL, DEAD, HANDLE_EXCEPTION,
    }

    /// <summary>Seconds from the first pull to the full draw.</summary>
    public float NeedTimeForPulling { get; private set; }

    /// <summary>Seconds from the shot to the next arrow.</summary>
    public float calcReloadTime { get; private set; }

    public SkillState GetCurState() => SkillState.NONE;

    public override void Update() { }
    public override void ChangedReloadtimeOrPullingTime() { }
}

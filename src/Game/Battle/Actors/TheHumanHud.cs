/// <summary>The player himself: his arms and weapon in front of the camera, and everything he feels of the battle.</summary>
public abstract class TheHumanHud : TheBasePlayer
{
    /// <summary>Seconds that a fully drawn shot on the mount's head stuns him.</summary>
    public float StunTimeSec { get; set; }

    /// <summary>A special option changed how fast he draws or reloads.</summary>
    public abstract void ChangedReloadtimeOrPullingTime();

    /// <summary>A buff or an option changed how well he aims.</summary>
    public void ApplySkillOptions() { }

    public void SetActive(bool isActive) { }

    public void OnDestroyHud() { }
}

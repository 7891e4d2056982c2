namespace Game.Battle;

/// <summary>One effect of a player's special option. It hides itself when its last speck is gone.</summary>
public sealed class SpOptEffectItem : Component
{
    private Particles[] particles = [];

    public int SpecialOptionID { get; set; }
    public long PlayerID { get; set; }
    public string EffectName { get; set; } = "";

    /// <summary>The shot that set it off.</summary>
    public long SkillInstancedID { get; set; }

    /// <summary>Starts that still hold it.</summary>
    public int DeleteCount { get; set; }

    public bool IsShown => Owner.IsActive;
    public bool isLoopEffect => Array.Exists(particles, part => part.Loop);

    public void PlayEffect()
    {
        (DeleteCount, Owner.IsActive) = (1, true);
        StartRoutine(Run());
    }

    protected override void OnCreated() => particles = this.AllBelow<Particles>();

    private IEnumerator Run()
    {
        foreach (var part in particles)
        {
            part.Clear(false);
            part.Play(false);
        }
        do yield return null;
        while (Array.Exists(particles, part => part.IsPlaying));
        Owner.IsActive = false;
    }
}

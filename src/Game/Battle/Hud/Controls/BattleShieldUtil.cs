namespace Game.Battle;

/// <summary>The shield that is held up as long as its button is pressed.</summary>
public sealed class BattleShieldUtil : Component
{
    public Particles? system;

    /// <summary>Seconds of holding that make a long press.</summary>
    [Filled] private float _intervalTime = 1.5f;
    private float _time;

    public bool IsClick { get; private set; }

    /// <summary>Whoever reads it clears it.</summary>
    public bool IsLongClick { get; set; }

    public void SetClickState(bool isHeld)
    {
        IsClick = isHeld;
        if (isHeld) return;
        _time = 0;
        HideShieldEffect();
    }

    public void ShowShieldEffect()
    {
        if (!system) return;
        Owner.IsActive = true;
        system.Play();
    }

    public void HideShieldEffect()
    {
        if (!system) return;
        system.Stop();
        Owner.IsActive = false;
    }

    protected override void OnFrame()
    {
        if (IsClick && (_time += Clock.FrameTime) >= _intervalTime) (IsLongClick, _time) = (true, 0);
    }
}

namespace Game.Battle;

/// <summary>The shield that is held up as long as its button is pressed.</summary>
public sealed class BattleShieldUtil : Component
{
    public Particles? system;

    public bool IsClick { get; private set; }

    public void SetClickState(bool isHeld)
    {
        IsClick = isHeld;
        if (!isHeld) HideShieldEffect();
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
}

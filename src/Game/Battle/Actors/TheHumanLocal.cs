/// <summary>The player's own rider and mount on the battlefield, which only cut scenes show.</summary>
public sealed class TheHumanLocal(TheCharacter character) : TheBasePlayer
{
    public TheCharacter Character { get; } = character;

    public override void Update() { }
}

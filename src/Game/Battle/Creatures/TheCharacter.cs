/// <summary>A rider on his mount.</summary>
public sealed class TheCharacter : TheCreature
{
}

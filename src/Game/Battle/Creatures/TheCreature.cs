/// <summary>The visible body of a participant: rider, mount or monster.</summary>
public abstract class TheCreature : Component
{
}

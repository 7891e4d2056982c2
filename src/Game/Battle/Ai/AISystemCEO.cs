namespace Game.Battle;

/// <summary>Plays one opponent of a battle; there is one for each.</summary>
public abstract class AISystemCEO
{
    /// <param name="aiScriptName">Names one of the <see cref="AIScripts"/>.</param>
    /// <param name="playerId">The opponent's place in the battle.</param>
    /// <param name="room">The battle's own lists: the script reads them as they are.</param>
    public abstract void CreateAISystem(string aiScriptName, long playerId, RoomCache room);
}

/// <summary>Leaves the opponent to the server, or to another player.</summary>
public sealed class AISystemCEONotImpl : AISystemCEO
{
    public override void CreateAISystem(string aiScriptName, long playerId, RoomCache room) { }
}

/// <summary>Plays one opponent of a battle. This one leaves him to the server or to another player.</summary>
public class AISystemCEO
{
    /// <param name="aiScriptName">Names one of the <see cref="AIScripts"/>.</param>
    /// <param name="playerId">The opponent's place in the battle.</param>
    public virtual void CreateAISystem(string aiScriptName, long playerId, RoomCache room)
    {
    }
}

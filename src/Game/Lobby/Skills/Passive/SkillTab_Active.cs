namespace Game.Lobby;

/// <summary>The skill tab of <see cref="SkillForm"/>, which only points to <see cref="SkillStatForm"/>.</summary>
public sealed class SkillTab_Active : Component;

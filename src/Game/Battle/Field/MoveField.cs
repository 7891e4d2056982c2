namespace Game.Battle;

/// <summary>What rides along with the player, looking ahead. Arrows in flight hang on it.</summary>
public sealed class MoveField : ComponentSingleton<MoveField>;

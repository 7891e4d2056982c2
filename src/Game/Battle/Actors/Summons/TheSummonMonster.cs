namespace Game.Battle;

/// <summary>The double of a monster: its id and health, without a body.</summary>
public sealed class TheSummonMonster(c_BattlePlayer battlePlayer) : TheSummon(battlePlayer);

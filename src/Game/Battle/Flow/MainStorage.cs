namespace Game.Battle;

/// <summary>What a battle keeps while scenes change.</summary>
public static class MainStorage
{
    public static ClientBattleController? ClientBattleController;
}

namespace Game.Support;

/// <summary>Where in a track the game is: the numbers by which the recipes in content/sounds name their sections.</summary>
public enum TRANSITION
{
    TITLE = 0, TITLE_SELECT = 51,
    LOBBY = 1, LOBBY_PVE = 10, LOBBY_SHOP = 20, LOBBY_RAID = 30, LOBBY_SUB = 40, LOBBY_MATCHING = 70,
    // Duels and fights against monsters count alike.
    BATTLE_INTRO = 0, BATTLE_NORMAL = 101, BATTLE_WIN = 201, BATTLE_WIN_RESULT = 251, BATTLE_LOSE = 301, BATTLE_LOSE_RESULT = 351,
}

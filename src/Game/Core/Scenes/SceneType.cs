namespace Game.Core;

/// <summary>The scenes of the game. Each is loaded by the name of its member.</summary>
public enum SceneType
{
    None = -1, Main, CI, LoginNetTest, Downloading, Pvp, Pve, LobbyNew, EmptyNew, Survival,
}

/// <summary>The part of the lobby that it opens with.</summary>
public enum EGameState
{
    Login, Lobby, WorldMap, StageReady, WorldRaidList, PVP_Match, Raid_Match, Friendly_Match, Survival, Survival_Match, Ectype,
}

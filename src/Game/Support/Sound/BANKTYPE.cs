namespace Game.Support;

/// <summary>
/// How long a bank stays, as the first line of its recipe says. BATTLE, LOBBY and TITLE are also the modes: such banks are loaded together
/// when music of that place begins. A MASTER bank stays for good once it is loaded.
/// </summary>
public enum BANKTYPE { NONE, MASTER, BGM_BATTLE, BGM_LOBBY, BGM_TITLE, BATTLE, LOBBY, TITLE }

namespace Game.Data;

/// <summary>How the player is signed in, which battle comes next, and what the lobby shows after it.</summary>
public sealed class c_Status
{
    /// <summary>The player's id at the sign-in service.</summary>
    public string? Ppid;
    public long AcctIdx;
    public string? token;
    public string? country;

    /// <summary>The account has no character yet: the next thing is to make one.</summary>
    public bool IsCreatePlayer;

    public BattleMode CurrentBattleMode;

    /// <summary>The stage, raid or match of the next battle.</summary>
    public int modeId;
    public int pvpMapId;

    /// <summary>The light on the map.</summary>
    public int environmentId;

    /// <summary>Unscaled seconds since the program's start.</summary>
    public double BattleStartTime;

    /// <summary>The battle is a lesson from the lobby's list.</summary>
    public bool IsPVEEctype;

    /// <summary>The chapter screen opens at the next stage.</summary>
    public bool IsWorldMapDirectMove;

    /// <summary>The chapter screen opens with the last look before the battle, once.</summary>
    public bool ChoosesAnew;

    /// <summary>Why the last battle could not be played, as long as the player has not read it.</summary>
    public string? RideFailure;

    /// <summary>The stage that the lobby opens to be played.</summary>
    public int StageIdToGo = 1;

    /// <summary>The party of a boss raid.</summary>
    public List<MatchUserInfo> ListBossRoommUserInfo = [];
    public SummonerGroup RecruitType = SummonerGroup.Random;

    public void InitTimer() => BattleStartTime = Clock.RealNow;
}

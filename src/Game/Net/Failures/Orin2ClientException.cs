namespace Game.Net;

/// <summary>Something in the client does not fit together: an actor or a component is missing, a value makes no sense.</summary>
public class Orin2ClientException(Orin2ClientErrorCode errorCode, string? message, Exception? inner = null) : Exception(message, inner)
{
    public Orin2ClientException(string? message, Exception? inner = null) : this(Orin2ClientErrorCode.None, message, inner) { }

    public Orin2ClientErrorCode ErrorCode { get; set; } = errorCode;
}

/// <summary>Where several names share a value, the first one marks the beginning of a range.</summary>
public enum Orin2ClientErrorCode
{
    None,
    GameDatabaseBase = 1000, GameDatabaseItemNotFoundException = 1000,
    ZarnBase = 2000, ZarnStatusErrorException = 2000, ZarnMaintenanceException, ZarnNotFindMessage, ZarnNotFindCode, ZarnNotFindUrl,
    ZarnNotFindData, ZarnWWWRequestException,
    AI = 3000, AIStunDuplicateCall = 3000, AINotInBattle, AISkyBoxCtrlIsNull, AISkyBoxPhaseOutOfIndexBoundary, AIAngryDuplicateCall,
    AIChangeSpeedValue,
    ConnectBase = 4000, GoogleConnectFailed = 4000, GameCenterConnectFailed, FacebookConnectFailed,
}

using System.Net.Sockets;

namespace Game.Net;

/// <summary>The server of a league or survival match cannot be reached.</summary>
public sealed class PvpConnectSocketException : SocketException;

/// <summary>The server of a raid cannot be reached.</summary>
public sealed class RaidConnectSocketException : SocketException;

/// <summary>The connection to a battle broke while its players were awaited.</summary>
public sealed class Orin2NetException : Exception;

/// <summary>A recorded battle cannot be played.</summary>
public sealed class ReplayException() : Exception("Replay Error");

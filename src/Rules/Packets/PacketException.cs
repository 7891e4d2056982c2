namespace Rules;

/// <summary>The other side sends what cannot be read; the connection ends.</summary>
public class UnrecoverableException(string message) : Exception(message);

/// <summary>A packet is malformed.</summary>
public sealed class PacketException(string message) : UnrecoverableException(message);

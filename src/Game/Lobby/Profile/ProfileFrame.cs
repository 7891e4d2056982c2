namespace Game.Lobby;

/// <summary>A frame for the portrait, as it is offered for choice.</summary>
/// <param name="isLock">The player does not own it.</param>
public sealed record ProfileFrame(int ItemId, string AssetName, bool isLock);

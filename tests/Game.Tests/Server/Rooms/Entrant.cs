namespace Game.Tests.Server;

/// <summary>A rider on his way into a battle, with the battle items that he takes along.</summary>
public sealed record Entrant(Member Member, List<int> Items);

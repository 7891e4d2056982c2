namespace Game.Battle;

/// <summary>The giant that rages and collapses, against a party: a broken part strengthens everybody.</summary>
public sealed class Mon00040 : Mon00039
{
    protected override void Reward(int buffId) => GiveParty(buffId);
}

namespace Game.Battle;

/// <summary>A second actor that stands for a player, under his id.</summary>
public abstract class TheSummon : TheBasePlayer
{
    protected TheSummon(c_BattlePlayer battlePlayer)
    {
        PLAYERID = battlePlayer.playerId;
        InitHP(battlePlayer.Ability!.CalcHealth, battlePlayer.Ability.CalcShield);
    }

    /// <summary>None before it first came out.</summary>
    public TheBasePlayer? MySummoner { get; private set; }

    public void SetSummoner(TheBasePlayer summoner) => MySummoner = summoner;

    public override void Update() { }
}

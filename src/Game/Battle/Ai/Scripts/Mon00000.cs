namespace Game.Battle;

/// <summary>Stands by and takes what comes.</summary>
public sealed class Mon00000 : AIMonsterBehavoiur
{
    public override void OnBattleStart() => CSetRunLoopByTime(1);
}

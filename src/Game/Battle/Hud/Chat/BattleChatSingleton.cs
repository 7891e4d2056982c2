namespace Game.Battle;

/// <summary>The battle's chat panels, one for either hand.</summary>
public sealed class BattleChatSingleton : ComponentSingleton<BattleChatSingleton>
{
    public BattleChat RightSight, LeftSight;

    public static BattleChat NowBattleChat => OptionInfo.I.LeftHandMode == 1 ? I.LeftSight : I.RightSight;
}

namespace Game.Battle;

public sealed class UIEnemyPlayerHPBar : UIRiderHPBar
{
    public override void UpdateData(c_BattlePlayer player)
    {
        base.UpdateData(player);
        profile.SetEnemyProfileInfo(player.profile);
        killCount.OrNull()?.Text = $"{SurvivalUtil.SurvivalEnemyInfo?.killCnt}";
    }
}

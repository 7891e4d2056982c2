/// <summary>Everything on the screen of a battle.</summary>
public class BattleSceneUI : BaseFormScene
{
    public UIBattleSkillSlot SkillSlot => throw new NotImplementedException();
    public UIPlayerHPBar PlayerInfo => throw new NotImplementedException();

    public override void Initialize() => throw new NotImplementedException();
    public void OnEnemyIsInserted(TheBasePlayer enemy) => throw new NotImplementedException();
    public void EnemyListSetting() => throw new NotImplementedException();
    public void OnHit(c_BattleFiredSkill hit, long playerId) => throw new NotImplementedException();
    /// <param name="sourceId">Whose damage it counts as; 0 for nobody's.</param>
    public void UpdateBuffState(long targetId, c_BattleFiredBuff buff, long sourceId) => throw new NotImplementedException();
}

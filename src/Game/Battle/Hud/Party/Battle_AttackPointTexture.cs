namespace Game.Battle;

/// <summary>Tells beside an ally's bar where his arrow has struck, and how hard.</summary>
public sealed class Battle_AttackPointTexture : Component
{
    public FightNumber Number;
    public Label Word;

    public bool IsPlaying => Number.IsShown;

    /// <param name="count">Hits on the weak point in a row; 0 for other places.</param>
    public void PlayAnimation(HitPoint hitPoint, int count, int damage)
    {
        var word = LocalSwitch.GetLocalUIString(hitPoint switch
        {
            HitPoint.SkillCancelPoint => UI_MESSAGE.BattleCancelHit,
            HitPoint.WeakPoint => UI_MESSAGE.BattleWeakPoint,
            >= HitPoint.MissTopLeft and <= HitPoint.MissBottomRight => UI_MESSAGE.RaidAllyMiss,
            _ => hitPoint.IsDestroyParts() ? UI_MESSAGE.BattlePartHit : UI_MESSAGE.RaidAllyHit,
        });
        Word.Text = count > 0 ? $"{word} ×{count}" : word;
        Number.Show($"{damage:N0}");
    }
}

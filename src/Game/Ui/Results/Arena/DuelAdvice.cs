namespace Game.Ui;

/// <summary>What would have helped most in the duel that was lost.</summary>
public sealed class DuelAdvice : Component
{
    protected override void OnStarted() => this.Require<Label>().Text =
        LocalSwitch.GetLocalUIString(DefeatAdvice.Choose(Cache.Room, null, BattleUIManager.BaseScene.BattleTimer.IsTimeUp));
}

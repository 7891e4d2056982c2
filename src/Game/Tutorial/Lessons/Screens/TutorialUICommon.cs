namespace Game.Tutorial;

/// <summary>One page about one thing of the lobby; this computer notes that it was shown.</summary>
public sealed class TutorialUICommon : BaseDialog
{
    /// <summary>By <see cref="TutorialType"/>.</summary>
    public SceneObject[] TutorialPanels = [];

    public enum TutorialType { ActiveSkill, PassiveSkill, ItemEnchante, BattleItem }

    public override EPopUpType Type => EPopUpType.Tutorial_Popup_Notice;

    public void ShowTutorial(TutorialType type)
    {
        foreach (var (i, panel) in TutorialPanels.Index()) panel.IsActive = i == (int)type;
        Preferences.Set($"{type}", 1);
        Preferences.Save();
    }
}

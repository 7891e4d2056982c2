namespace Game.Lobby;

/// <summary>A list to choose from, and the button that puts the choice on.</summary>
public abstract class ChooseProfileTab : BaseTab
{
    public UIDraggablePanel2 scroll;
    public SceneObject ButtonPossible, ButtonImPossible;

    protected ChoosePictureForm chooseForm => (ChoosePictureForm)parentForm!;
    protected static vt_Player Player => Cache.Me.SelectedPlayer!;

    public abstract void UpdateProfilePicture();

    protected void AllowApplying(bool isPossible) => (ButtonPossible.IsActive, ButtonImPossible.IsActive) = (isPossible, !isPossible);

    /// <summary>After the lobby's answer, the top bar and this screen show what he wears now.</summary>
    protected Action<int, Exception?> ThenShow(Action newButton) => (_, _) =>
    {
        UIManager.BaseScene.OrNull()?.topHud.OrNull()?.UpdateFrameOrPic();
        if (!this) return;
        chooseForm.ShowWorn();
        newButton();
    };
}

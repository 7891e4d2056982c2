namespace Game.Lobby;

/// <summary>A provider's row: the button that links the account, or the word that it is linked.</summary>
public sealed class SocialButton : Component
{
    public SceneObject OnButton, OffButton;

    public void Show(bool isOffered, bool isLinked) =>
        (Owner.IsActive, OnButton.IsActive, OffButton.IsActive) = (isOffered, !isLinked, isLinked);
}

namespace Game.Lobby;

/// <summary>A chest on the bar of a chapter's stars.</summary>
public sealed class StarCheck : Component
{
    public SceneObject ReceiveCheckObj;
    /// <summary>The dot that calls the player to an earned chest.</summary>
    public SceneObject Waiting;
    public ChestAnimation chestAnimation;

    public void Show(int boxId, bool isReceived, bool isEarned)
    {
        if (l_Item.Find(boxId) is { } box) chestAnimation.SetBoxInfo(box.AssetName, null);
        (ReceiveCheckObj.IsActive, Waiting.IsActive) = (isReceived, isEarned && !isReceived);
        if (Waiting.IsActive) chestAnimation.PlayIdleAnimation();
        else chestAnimation.StopAllAnimation();
    }
}

namespace Game.Lobby;

/// <summary>A chest on the bar of a chapter's stars.</summary>
public sealed class StarCheck : Component
{
    public SceneObject ReceiveCheckObj;
    public ChestAnimation chestAnimation;

    public void Show(int boxId, bool isReceived, bool isEarned)
    {
        if (l_Item.Find(boxId) is { } box) chestAnimation.SetBoxInfo(box.AssetName, null);
        ReceiveCheckObj.IsActive = isReceived;
        if (isEarned && !isReceived) chestAnimation.PlayIdleAnimation();
        else chestAnimation.StopAllAnimation();
    }
}

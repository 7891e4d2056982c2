namespace Game.Tests;

public static class Boxes
{
    /// <summary>Skips the opening of the box that is being shown, if there is one, and takes what it held.</summary>
    public static void PassBox(this HeadlessHost host)
    {
        if (Scenes.First<ShopGatchyaPopup>().OrNull() is not { } box) return;
        box.OnSkip();
        host.Until(() => box.RetryButtonObj.IsActive || box.OkButtonObj.IsActive, "the way out of the box", 2);
        box.OnCustomClose();
        host.Run(2);
    }
}

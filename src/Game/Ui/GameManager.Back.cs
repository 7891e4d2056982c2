public sealed partial class GameManager
{
    partial void GoBack()
    {
        if (UIManager.BaseScene is var root && root) root.OnBack();
    }
}

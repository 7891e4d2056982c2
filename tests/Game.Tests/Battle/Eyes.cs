namespace Game.Tests.Battle;

internal static class Eyes
{
    /// <summary>The player's eyes, with the camera of his arms.</summary>
    public static Camera Open()
    {
        var eyes = new Template("Eyes");
        eyes.Add<Camera>();
        eyes.Add<MainCamera>().ArmsCamera = new SceneObject("Arms").Add<Camera>();
        return eyes.Copy().Require<Camera>();
    }
}

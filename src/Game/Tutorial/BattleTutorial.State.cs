namespace Game.Tutorial;

public sealed partial class BattleTutorial : Singleton<BattleTutorial>
{
    /// <summary>The first battle is being played. The client's caches then answer for its made-up players, not for the real account.</summary>
    public bool TutorialStart;

    /// <summary>The lesson has come to where the player shoots.</summary>
    public bool needToArrowLoader;
}

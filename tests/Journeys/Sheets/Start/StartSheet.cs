namespace Journeys;

/// <summary>Something that a player sees while the program starts.</summary>
public abstract class StartSheet : Sheet
{
    public sealed override string Scene => "Main";

    public sealed override IEnumerator Show()
    {
        Prepare();
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
        yield return Watch();
    }

    /// <summary>Before the program's first step.</summary>
    protected virtual void Prepare() { }

    /// <summary>Ends when it stands in the picture.</summary>
    protected abstract IEnumerator Watch();
}

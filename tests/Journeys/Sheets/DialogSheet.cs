namespace Journeys;

/// <summary>What stands as soon as it is asked for.</summary>
public abstract class PromptSheet<T> : ScreenSheet<T> where T : Component
{
    public sealed override IEnumerator Open()
    {
        Ask();
        yield break;
    }

    protected abstract void Ask();
}

public abstract class DialogSheet<T> : PromptSheet<T> where T : BaseDialog
{
    /// <summary>Opened by the type of its name.</summary>
    protected static T Made() => Root.ShowPopUpType<T>(Enum.Parse<EPopUpType>(typeof(T).Name))!;

    protected static vt_PlayerItem Item(int id, int count = 1) => vt_PlayerItem.CreateItem(0, id, count, true)!;
}

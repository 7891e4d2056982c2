namespace Game.Lobby;

/// <summary>A ranking of the <see cref="RankingForm"/>. It asks for its lists once, when it is first chosen.</summary>
public abstract class Ranking_BaseTab
{
    /// <summary>No list is longer.</summary>
    public const int Rows = 100;

    private Action<int>? arrived;
    private int listsHere;

    /// <summary>Its first list has come, or has failed.</summary>
    public bool IsInitailize => !IsWaitingFor(0);
    /// <summary>After the list for all weapons it has one for each kind.</summary>
    public virtual bool IsTopTab => false;

    protected Component Screen { get; private set; } = null!;

    /// <param name="screen">Nothing more is asked once it has gone.</param>
    /// <param name="onArrived">Told the index of each list that has come.</param>
    public void Initialize(Component screen, Action<int> onArrived)
    {
        if (arrived is not null) return;
        (Screen, arrived) = (screen, onArrived);
        Request();
    }

    public bool IsWaitingFor(int index) => index >= listsHere;

    public abstract void ShowOn(RankingBoard board, int index);

    protected abstract void Request();

    /// <summary>Lists come in the order of their indices.</summary>
    protected void Arrive() => arrived!(listsHere++);

    /// <summary>The next choice of this tab asks anew.</summary>
    protected void AskAgainLater() => (arrived, listsHere) = (null, 0);
}

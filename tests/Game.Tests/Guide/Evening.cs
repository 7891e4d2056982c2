namespace Game.Tests.Guide;

/// <summary>What outlasts the program when a player closes it: what it has saved, and what he remembers.</summary>
public sealed class Evening
{
    private const int LastTurnOfWhims = 400;

    /// <param name="seed">Of his luck and his whims. With 0 he has no whims, and never closes the program.</param>
    public Evening(string weapon, int seed)
    {
        (Weapon, Luck) = (weapon, new(seed));
        if (seed != 0) Whims = [.. Enum.GetValues<Whim>().Select(whim => (whim, Luck.Next(LastTurnOfWhims)))];
    }

    /// <summary>What nobody has asked for.</summary>
    public enum Whim { LeaveLesson, HurryBack, CloseProgram, SellSpares, SpendGold, RideAhead, FightAhead, GrowAhead, ChooseAnew }

    public string Weapon { get; }
    public Random Luck { get; }
    /// <summary>Those that he will still follow, and from which turn on.</summary>
    public List<(Whim Whim, int FromTurn)> Whims { get; } = [];
    public int Turns { get; set; }
    public Dictionary<string, byte[]> Disk { get; } = [];

    public List<string> Diary { get; } = [];
    public List<string> Fights { get; } = [];
    public HashSet<TutorialCode> Lessons { get; } = [];
    /// <summary>How often a quest made him win a stage.</summary>
    public Dictionary<(int QuestId, int StageId), int> Wins { get; } = [];
    /// <summary>When he closed the program, and how long he had played by then.</summary>
    public (DateTime Hour, double Seconds) Closed { get; set; }

    public IEnumerable<string> Report => [.. Fights, "", .. Diary];
}

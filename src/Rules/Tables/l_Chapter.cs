namespace Rules;

public sealed partial class l_Chapter
{
    /// <summary>The road's last one, and how many stages each has.</summary>
    public const int Last = 8, Stages = 10;

    /// <summary>The pack that each of the three steps of its stars brings.</summary>
    public int StarPack(int step) => step switch { 1 => StarReward1, 2 => StarReward2, _ => StarReward3 };
}

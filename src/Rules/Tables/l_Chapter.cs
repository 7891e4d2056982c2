namespace Rules;

public sealed partial class l_Chapter
{
    /// <summary>The road's last one, and how many stages each has.</summary>
    public const int Last = 8, Stages = 10;
}

namespace Game.Battle;

/// <summary>
/// The health of all monsters of a stage in bars that lie on each other. Its values count within the bar that is shown: below 0 lies the
/// next lower one, above its size the next higher one.
/// </summary>
public sealed class MultiHPGaugeControl : HPGaugeControl
{
    /// <summary>RRGGBBAA, taken in turn by the bars from below.</summary>
    public List<string> HpColorList = ["FFFF32FF", "FF9600FF", "0FA5AFFF", "963CFFFF"];
    public Sprite curGaugeSprite, backGaugeSprite;
    /// <summary>How many bars are left.</summary>
    public Label gaugeCountLabel;

    private readonly Dictionary<long, int> hpDic = [];
    private int[] hpList = [];
    /// <summary>Of the bar that is shown, from 1 at the bottom.</summary>
    private int curGaugeCount;
    private int maxHP, curHP;

    /// <summary>The monster that the next change belongs to.</summary>
    public long activeHPID { get; private set; }

    /// <summary>What that monster has left.</summary>
    public int activeHP => hpDic.GetValueOrDefault(activeHPID);

    private protected override (float Left, float Whole) Figures => (Math.Clamp(curHP, 0, maxHP), maxHP);

    /// <summary>Its trail keeps the short time of plain gauges: it may have several bars to cross.</summary>
    public override void Init() => HideTrails();

    public void ActiveHP(long monsterId)
    {
        if (hpDic.ContainsKey(monsterId)) activeHPID = monsterId;
    }

    /// <returns>False when the monster is known with this health already, and nothing has changed.</returns>
    public bool Add(long monsterId, int health, int barCount)
    {
        activeHPID = monsterId;
        if (hpDic.TryGetValue(monsterId, out var known) && known == health) return false;
        hpDic[monsterId] = health;
        maxHP = curHP = hpDic.Values.Sum();
        curGaugeCount = Math.Max(1, barCount);
        hpList = new int[curGaugeCount];
        Array.Fill(hpList, curHP / curGaugeCount);
        hpList[^1] += curHP % curGaugeCount;
        Fill(hpList[^1]);
        ChangeHPBarColor();
        return true;
    }

    /// <summary>What the bar had not heard of yet is taken over without a trail.</summary>
    public override void AsyncGaugeValue(int result, int change)
    {
        hpDic[activeHPID] = result;
        var before = hpDic.Values.Sum() - change;
        curGauge += before - curHP;
        curHP = before;
        Move(change);
    }

    /// <summary>A buff tells only what it took or gave.</summary>
    public override void AddGaugeValue(int change)
    {
        hpDic[activeHPID] = activeHP + change;
        Move(change);
    }

    /// <summary>A burst of hits leaves one trail, from before the first.</summary>
    private void Move(int change)
    {
        if (change == 0) return;
        if (checkTime == 0) prevGauge = curGauge;
        curHP += change;
        curGauge += change;
        checkTime = delayTime;
    }

    private protected override void Show(float value)
    {
        while (value < 0 && curGaugeCount > 1)
        {
            curGaugeCount--;
            value = MoveBy(maxGauge = hpList[curGaugeCount - 1]);
        }
        while (value > maxGauge && curGaugeCount < hpList.Length)
        {
            curGaugeCount++;
            value = MoveBy(-maxGauge);
            maxGauge = hpList[curGaugeCount - 1];
        }
        base.Show(Math.Clamp(value, 0, maxGauge));
    }

    /// <summary>Another bar is shown: the same health has other values there.</summary>
    private float MoveBy(float size)
    {
        curGauge += size;
        prevGauge += size;
        ChangeHPBarColor();
        return Shown;
    }

    public void ChangeHPBarColor()
    {
        if (curGaugeCount < 1 || HpColorList.Count == 0) return;
        curGaugeSprite.Colour = ColourOf(curGaugeCount);
        backGaugeSprite.IsOn = curGaugeCount > 1;
        backGaugeSprite.Colour = ColourOf(curGaugeCount - 1);
        gaugeCountLabel.Text = curGaugeCount > 1 ? $"X{curGaugeCount}" : "";
    }

    private Colour ColourOf(int bar) => Colour.Parse(HpColorList[bar % HpColorList.Count]);
}

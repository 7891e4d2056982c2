namespace Game.Lobby;

/// <summary>A stat of the character's detail: the sum, and what equipment and skills each give.</summary>
public sealed class CharDetailStatInfoListitem : UIScrollListBase
{
    private const int Percent = 1;

    public Label NameLabel, ValueLabel, StatPerLabel;

    /// <summary>The values are shown as they are, not as thousandths.</summary>
    public void SetData(StatOption stat, float equipValue, float skillValue)
    {
        var texts = LocalSwitch.GetLocalStatOptionMessage((int)stat);
        NameLabel.Text = l_StatType.Find((int)stat)?.UnitType == Percent ? $"{texts.Text}%" : texts.Text;
        ValueLabel.Text = texts.Data.SafeFormat(equipValue + skillValue);
        StatPerLabel.Text = $"{texts.Data.SafeFormat(equipValue)} / {texts.Data.SafeFormat(skillValue)}";
    }
}

namespace Game.Lobby;

/// <summary>What the panels of all equipment tell: what the piece is, its way to the next level, and its own option.</summary>
public abstract class EquipDetailInfo : Component
{
    public Label _EnchantLevel, Desc;
    public Slider _EnchantExp;
    public SpecialOption _specials;

    /// <summary>Where a value lies between two settings.</summary>
    public static float GetScrollRate(float value, string minCode, string maxCode) => UIUtility.GetScrollRate(value, minCode, maxCode);

    protected static string Seconds(int milliseconds) => UIHelper.GetLocalSwitchUI(UI_MESSAGE.SecondCount, milliseconds / 1000f);

    /// <param name="compared">None, like an equal one, hides the label.</param>
    protected static void ShowDifference(Label label, float? compared, float own)
    {
        // Of the values as they are read, which have one decimal place.
        var gain = AsRead(own) - AsRead(compared ?? own);
        label.Owner.IsActive = gain != 0;
        label.Text = UIHelper.GetLocalSwitchUI(gain > 0 ? UI_MESSAGE.NumUp : UI_MESSAGE.NumDown, Math.Abs(gain));

        static float AsRead(float value) => MathF.Round(value, 1, MidpointRounding.AwayFromZero);
    }

    /// <summary>Stats of different kinds are not compared.</summary>
    protected static void ShowBaseStat(Label name, Label value, Label difference, vt_PlayerItem? compared, vt_PlayerItem item)
    {
        (name.Text, value.Text) = (ItemInfoParser.GetPropertyIndexToString((int)item.BaseStatType), $"{item.BaseStatValue}");
        ShowDifference(difference, compared?.BaseStatType == item.BaseStatType ? compared.BaseStatValue : null, item.BaseStatValue);
    }

    /// <param name="range">The settings that name the bar's two ends.</param>
    protected static void ShowBar(CompareSlider bar, int? compared, int own, (string Min, string Max) range) =>
        bar.SetSlider(GetScrollRate(compared ?? own, range.Min, range.Max), GetScrollRate(own, range.Min, range.Max));

    protected void ShowPiece(vt_PlayerItem item)
    {
        Desc.Text = ItemMessage.GetItemMessage(item.ItemId).Desc;
        _specials.Show(item);
        var needed = ItemGrowth.NextLevelOf(item)?.NeedExp ?? 0;
        _EnchantExp.Value = needed == 0 ? 1 : (float)item.Exp / needed;
        _EnchantLevel.Text = needed == 0 ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.MAXLV) : $"{_EnchantExp.Value * 100:0.##}%";
    }
}

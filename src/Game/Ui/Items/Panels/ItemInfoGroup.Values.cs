/*
 * Shows a value and its difference from another, in text through ValueCompareLabel and as layered
 * bars through ItemOptionSldier. Both look up their widgets once, when built, and then take new
 * numbers with each update. The sign of the difference alone decides which arrow, colour or second
 * bar appears; a difference of 0, also used when nothing is compared, hides them.
 * VehicleClosenessSlider adds a percentage to the bar.
 */
namespace Game.Ui;

/// <summary>One value beside another, as a line and as a bar.</summary>
public static partial class ItemInfoGroup
{
    public sealed class ValueCompareLabel(Transform root)
    {
        private const string IncreaseColour = "[33b400]", DecreaseColour = "[e21c1d]";

        private readonly Label? name = Find<Label>(root, "ValueNameLabel"), value = Find<Label>(root, "BaseValueLabel");
        private readonly Label? difference = Find<Label>(root, "CompareValueLabel");
        private readonly Sprite? up = Find<Sprite>(root, "IconUpSprite"), down = Find<Sprite>(root, "IconDownSprite");

        public void Update(bool isCompare, string valueName, int baseValue, int compareValue)
        {
            // A value of 120 against 100 gives a green (20) and the up arrow; 80 against 100 gives
            // a red (-20) and the down arrow.
            var gain = isCompare ? baseValue - compareValue : 0;
            Write(name, valueName);
            Write(value, $"{baseValue}");
            Write(difference, $"{(gain > 0 ? IncreaseColour : DecreaseColour)}({gain})[-]");
            ShowGain(gain);
        }

        /// <summary>The comparison comes back with the next <see cref="Update"/>.</summary>
        public void SetActive(bool isShown)
        {
            // Update writes texts but does not show these two again, so a hidden line needs
            // SetActive(true).
            Show(name, isShown);
            Show(value, isShown);
            ShowGain(0);
        }

        private void ShowGain(int gain)
        {
            Show(difference, gain != 0);
            Show(up, gain > 0);
            Show(down, gain < 0);
        }
    }

    /// <summary>A bar whose template lacks one of its four parts for comparing never changes.</summary>
    public class ItemOptionSldier
    {
        /// <summary>
        /// Both start at 0, so the owner has to set the range before the first UpdateSlider.
        /// </summary>
        public float optionMin, optionMax;

        private readonly Slider? bar, increase, decrease;
        private readonly Sprite? up, down;
        private bool isReverseCompare;

        public ItemOptionSldier(Slider? slider)
        {
            var root = slider.OrNull()?.Transform;
            (bar, decrease, increase) = (slider, Find<Slider>(root, "DiffValSlider01"), Find<Slider>(root, "DiffValSlider02"));
            (up, down) = (Find<Sprite>(root, "IconUpSprite"), Find<Sprite>(root, "IconDownSprite"));
            optionLabel = Find<Label>(root, "OptionNameLabel");
            // The bar itself needs no test: without a slider there is no root, and none of the
            // four parts is found.
            isValid = increase && decrease && up && down;
            if (isValid) ShowGain(0);
        }

        public Label? optionLabel { get; }
        /// <summary>
        /// Settable in a derived constructor, which can so demand further parts.
        /// </summary>
        public bool isValid { get; protected init; }

        /// <summary>For values of which less is better.</summary>
        public void SetReverseCompare(bool isReversed) => isReverseCompare = isReversed;

        /// <summary>
        /// The var pattern always matches, so the flag alone decides; when set, a rate of 0.3
        /// becomes 0.7.
        /// </summary>
        public float GetSliderRate(float value) =>
            UIHelper.Ratio(value, optionMin, optionMax) is var rate && isReverseCompare ? 1 - rate : rate;

        public virtual void UpdateSlider(float value, float other, bool isCompare)
        {
            if (!isValid) return;
            var gain = isCompare ? value - other : 0;
            ShowGain(gain);
            // The front bar takes the lesser value, so that the greater shows behind it. In a
            // range of 0 to 100, 70 against 50 sets the bar to 50 and increase to 70; 50 against
            // 70 sets the bar to 50 and decrease to 70.
            bar!.Value = GetSliderRate(gain > 0 ? other : value);
            if (gain > 0) increase!.Value = GetSliderRate(value);
            if (gain < 0) decrease!.Value = GetSliderRate(other);
        }

        private void ShowGain(float gain)
        {
            Show(increase, gain > 0);
            Show(up, gain > 0);
            Show(decrease, gain < 0);
            Show(down, gain < 0);
        }
    }

    /// <summary>Also tells the other value in percent.</summary>
    public sealed class VehicleClosenessSlider : ItemOptionSldier
    {
        private readonly Label? percent;

        public VehicleClosenessSlider(Slider? slider) : base(slider)
        {
            percent = Find<Label>(slider.OrNull()?.Transform, "ClosenessNumLabel");
            // The base constructor has already hidden the parts for comparing, even if the percent
            // label is missing.
            isValid = isValid && percent;
        }

        public override void UpdateSlider(float value, float other, bool isCompare)
        {
            base.UpdateSlider(value, other, isCompare);
            // Measured from 0 and not from optionMin, untouched by the reversal, and written even
            // when nothing is compared. The cast cuts off decimals: a ratio of 0.678 reads 67.
            if (isValid) Write(percent, $"{(int)(UIHelper.Ratio(other, 0, optionMax) * 100)}");
        }
    }
}

namespace Game.Ui;

/// <summary>
/// A kit for panels that tell of an item and compare it with another. Each controller is built over the root of its panel and finds
/// its widgets by their paths.
/// </summary>
public static partial class ItemInfoGroup
{
    /// <summary>The base slider shows the lesser of two values, and one of the two behind it the greater.</summary>
    public static void CompareSlider(Slider baseSlider, Slider negative, Slider positive, int value, int other, int max)
    {
        var behind = other < value ? positive : negative;
        behind.Owner.IsActive = true;
        behind.Value = UIHelper.Ratio(Math.Max(value, other), 0, max);
        baseSlider.Value = UIHelper.Ratio(Math.Min(value, other), 0, max);
    }

    /// <summary>Adds copies of the first label, each below the one before, until there are so many.</summary>
    public static void AutoLabelAttach(List<Label> labels, int count)
    {
        if (labels is not [var first, ..] || labels.Count >= count) return;
        first.Owner.IsActive = true;
        while (labels.Count < count)
        {
            var copy = first.Owner.Copy(first.Transform.Parent).Transform;
            copy.LocalPosition = first.Transform.LocalPosition - new Vec3(0, labels.Count * first.Size.Y, 0);
            (copy.LocalRotation, copy.LocalScale) = (Quat.None, Vec3.One);
            labels.Add(copy.Require<Label>());
        }
    }

    private static T? Find<T>(Transform? root, string path) where T : Component => root.OrNull()?.Child(path).OrNull()?.Get<T>();

    private static void Show(Component? part, bool isShown)
    {
        if (part) part.Owner.IsActive = isShown;
    }

    private static void Write(Label? label, string text)
    {
        if (label) label.Text = text;
    }

    public abstract class GroupBase(SceneObject root)
    {
        public bool IsActive => root.IsActive;

        protected Transform Root => root.Transform;

        public void SetActive(bool isShown) => root.IsActive = isShown;

        /// <param name="compareItem">None: there is nothing to compare with.</param>
        public virtual void UpdateInfo(vt_PlayerItem item, vt_PlayerItem? compareItem) { }
    }
}

namespace Engine;

/// <summary>Labels below it that have one name and one size shrink together, as far as the longest text makes one of them.</summary>
public sealed class EvenText : Component
{
    private readonly List<Label> labels = [];

    /// <summary>The least size of those with one name and one size of their own.</summary>
    private readonly Dictionary<(string Name, int Size), float> least = [];
    private int listedFor = -1;

    /// <summary>All labels have their room by now.</summary>
    internal void Match()
    {
        if (listedFor != Owner.World!.TreeVersion)
        {
            foreach (var label in labels)
                if (!label.Owner.InScene || !label.Transform.IsBelow(Transform)) label.MostSize = float.MaxValue;
            labels.Clear();
            Owner.AllBelow(labels);
            listedFor = Owner.World.TreeVersion;
        }
        least.Clear();
        foreach (var label in labels)
            if (label.Shrinks)
                least[KindOf(label)] = Math.Min(least.GetValueOrDefault(KindOf(label), float.MaxValue), label.FittingSize);
        foreach (var label in labels) label.MostSize = least.GetValueOrDefault(KindOf(label), float.MaxValue);
    }

    private static (string Name, int Size) KindOf(Label label) => (label.Owner.Name, label.FontSize);

    internal override void Register() => World.Current.Interface.EvenTexts.Add(this);

    internal override void Unregister()
    {
        World.Current.Interface.EvenTexts.Remove(this);
        foreach (var label in labels) label.MostSize = float.MaxValue;
        labels.Clear();
        listedFor = -1;
    }
}

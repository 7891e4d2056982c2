namespace Engine;

/// <summary>Labels below it that have one name and one size shrink together, as far as the longest text makes one of them.</summary>
public sealed class EvenText : Component
{
    private readonly List<Label> labels = [];
    private int listedFor = -1;

    /// <summary>All labels have their room by now.</summary>
    internal void Match()
    {
        if (listedFor != Owner.World!.TreeVersion)
        {
            Release();
            labels.AddRange(this.AllBelow<Label>());
            listedFor = Owner.World.TreeVersion;
        }
        foreach (var label in labels)
        {
            var least = float.MaxValue;
            foreach (var other in labels)
                if (other.Shrinks && other.FontSize == label.FontSize && other.Owner.Name == label.Owner.Name)
                    least = Math.Min(least, other.FittingSize);
            label.MostSize = least;
        }
    }

    internal override void Register() => World.Current.Interface.EvenTexts.Add(this);

    internal override void Unregister()
    {
        World.Current.Interface.EvenTexts.Remove(this);
        Release();
        listedFor = -1;
    }

    private void Release()
    {
        foreach (var label in labels) label.MostSize = float.MaxValue;
        labels.Clear();
    }
}

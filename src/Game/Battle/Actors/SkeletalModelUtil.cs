using System.Text.RegularExpressions;

/// <summary>Finds points of a model by the names of its objects.</summary>
public static partial class SkeletalModelUtil
{
    public static Transform? FindBTypeSpine(Transform rootTr) => FindWithRegex<Collider>(rootTr, BTypeSpine());

    /// <summary>The first object that carries a <typeparamref name="T"/> and has such a name; hidden ones do not count.</summary>
    public static Transform? FindWithRegex<T>(Transform rootTr, Regex name) where T : Component
    {
        foreach (var part in rootTr.AllBelow<T>())
            if (name.IsMatch(part.Owner.Name)) return part.Transform;
        return null;
    }

    [GeneratedRegex("^Collider_MOB_Bip001 Spine1$")]
    private static partial Regex BTypeSpine();
}

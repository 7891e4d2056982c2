using System.Text.RegularExpressions;

namespace Game.Battle;

/// <summary>Finds points of a model by the names of its objects.</summary>
public static class SkeletalModelUtil
{
    public static Transform? FindHumanSpine(Transform rootTr) => FindWithRegex<Collider>(rootTr, "^Collider_H.* Spine$");
    public static Transform? FindBTypeSpine(Transform rootTr) => FindWithRegex<Collider>(rootTr, "^Collider_MOB_Bip001 Spine1$");
    public static Transform? FindCTypeSpine(Transform rootTr) => FindWithRegex<Collider>(rootTr, "^Collider_Cmob_Bip001 Spine1$");
    public static Transform? FindDTypeSpine(Transform rootTr) => FindWithRegex<Collider>(rootTr, "^Collider_Boss_Bip001 Spine1$");
    public static Transform? FindVehicleHead(Transform rootTr) => FindWithRegex<Collider>(rootTr, "^Collider_V.* Head$");
    public static Transform? FindWeapon(Transform rootTr) => FindWithRegex<Renderer>(rootTr, "^(BOW|CROBOW)$");
    public static Transform? FindFace(Transform rootTr) => FindWithRegex<Renderer>(rootTr, "^FACE$");

    /// <summary>The first object that carries a <typeparamref name="T"/> and has such a name; hidden ones do not count.</summary>
    public static Transform? FindWithRegex<T>(Transform rootTr, string regex) where T : Component =>
        Array.Find(rootTr.AllBelow<T>(), part => Regex.IsMatch(part.Owner.Name, regex)).OrNull()?.Transform;
}

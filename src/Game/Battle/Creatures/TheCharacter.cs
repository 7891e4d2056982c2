/// <summary>A rider on his mount.</summary>
public sealed class TheCharacter : TheCreature
{
    public void SetModel(Transform rider, Transform mount, SkeletalModel model) => throw new NotImplementedException();
    public void SetWeaponType(AnimationWeaponType type) => throw new NotImplementedException();
    public void EnableRunEffect(bool isOn) => throw new NotImplementedException();
}

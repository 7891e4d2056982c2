/// <summary>Puts together what riders and mounts look like.</summary>
public sealed class ModelManager : Singleton<ModelManager>
{
    public SkeletalModel? MyCharacter;

    /// <summary>From its pool; give it back when it is attached. None when the item has no look.</summary>
    public CharacterPartsData? FindPrefabWithId(int itemId, BodyType bodyType, ItemMainCategory mainCategory, ItemSubCategory subCategory) =>
        throw new NotImplementedException();
}

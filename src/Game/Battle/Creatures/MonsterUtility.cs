namespace Game.Battle;

public static class MonsterUtility
{
    /// <summary>Moves a model to a layer; its spot of shadow stays on the shadows' own.</summary>
    public static void ChangeLayersRecursively(Transform root, int layer)
    {
        root.Owner.Layer = root.Owner.Name == MonsterConstants.BlobShadowName ? MonsterConstants.ShadowLayer : layer;
        foreach (var child in root.Children) ChangeLayersRecursively(child, layer);
    }
}

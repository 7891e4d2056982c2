public static class CommonUtility
{
    /// <summary>Moves an object and everything beneath it to a layer.</summary>
    public static void ChangeLayersRecursively(Transform trans, int layerNo)
    {
        trans.Owner.Layer = layerNo;
        foreach (var child in trans.Children) ChangeLayersRecursively(child, layerNo);
    }
}

namespace Game.Support;

/// <summary>Look-ups that fail with a clear text instead of giving nothing.</summary>
public static class SceneObjectExtensions
{
    /// <summary>A child by its name or by a path of names, "A/B".</summary>
    public static Transform FindChildSurely(this Transform self, string name) =>
        self.Child(name).OrNull()
            ?? throw new Orin2ClientException("Transform Not Found. (self:'{0}', name:'{1}')".With(self.Owner.Name, name));

    public static T[] GetComponentsInChildrenOrThrow<T>(this SceneObject self, bool includeInactive) where T : class =>
        self.AllBelow<T>(includeInactive) is { Length: > 0 } found ? found
        : throw new EngineException($"GetComponent<'{typeof(T).Name}'>() failure on '{self.Name}'");
}

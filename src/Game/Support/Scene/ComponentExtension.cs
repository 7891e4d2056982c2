namespace Game.Support;

/// <summary>The look-ups of <see cref="SceneObjectExtension"/>, from a component on.</summary>
public static class ComponentExtension
{
    public static T GetComponentOrThrow<T>(this Component self) where T : class => self.Owner.GetComponentOrThrow<T>();
    public static T GetComponentInChildrenOrThrow<T>(this Component self) where T : class => self.Owner.GetComponentInChildrenOrThrow<T>();
    public static T[] GetComponentsInChildrenOrThrow<T>(this Component self) where T : class =>
        self.Owner.GetComponentsInChildrenOrThrow<T>(false);
    public static T GetComponentInParentsOrThrow<T>(this Component self) where T : class => self.Owner.GetComponentInParentsOrThrow<T>();
}

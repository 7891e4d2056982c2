public static class AnimationConstants
{
    public static readonly int stringHash_Pull = Names.Hash("Pull");
    public static readonly int stringHash_Reload = Names.Hash("Reload");
    public static readonly int stringHash_Shoot = Names.Hash("Shoot");
}

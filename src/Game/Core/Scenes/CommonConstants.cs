namespace Game.Core;

/// <summary>The render layers of lobby models.</summary>
public static class CommonConstants
{
    public const int CharacterLayerNo = 19;
    public const int ShadowLayerNo = 14;
}

/// <summary>The tags by which the lobby finds its objects.</summary>
public static class Tags
{
    public const string CharacterModel = "CharacterModel";
    public const string HorseModel = "HorseModel";
    public const string GachaBox = "GachaBox";
}

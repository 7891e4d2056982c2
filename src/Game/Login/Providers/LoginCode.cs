namespace Game.Login;

/// <summary>Who vouches for a player.</summary>
public enum LoginCode
{
    GooglePlay, GameCenter, Facebook, Tavik, TavikGuest, China, Guest,
    /// <summary>Nobody yet.</summary>
    End,
}

namespace Engine;

/// <summary>Ways of names into numbers: states, triggers, parameters, clips and shader properties share this one hash.</summary>
public static class Names
{
    /// <summary>Never 0 or -1.</summary>
    public static int Hash(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return hash is 0 or uint.MaxValue ? 1 : (int)hash;
    }
}

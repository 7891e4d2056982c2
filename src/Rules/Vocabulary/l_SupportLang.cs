namespace Rules;

/// <summary>A language that can be chosen, and the device languages that choose it: equal codes and beginnings, parted by ";".</summary>
public sealed class l_SupportLang
{
    public int Id { get; set; }
    public string LocalCode { get; set; }
    public string DisplayStr { get; set; }
    public bool Support { get; set; }
    public string IsoSames { get; set; }
    public string IsoLikes { get; set; }
}

using System.Xml.Serialization;

namespace Game.Login;

public enum EPatchType
{
    /// <summary>First is the bundle with the pictures that are shown while all others come.</summary>
    Normal, Locale, Stage, Sound, First, Etc = 9,
}

/// <summary>What the content server offers for download.</summary>
[XmlRoot("PatchInfo")]
public sealed class PatchData
{
    [XmlAttribute] public int Version;
    [XmlAttribute] public string? Migration;
    [XmlAttribute] public int PatchVersion;
    [XmlAttribute] public int SubVersion;
    public List<DownloadInfo> DownList = [];

    public DownloadInfo? Find(string name) => DownList.Find(entry => entry.Name == name);

    public sealed class DownloadInfo
    {
        [XmlAttribute] public string Name = "";
        [XmlAttribute] public int Version;
        [XmlAttribute("subVersion")] public int Subversion;
        /// <summary>Bytes.</summary>
        [XmlAttribute] public long Size;
        /// <summary>An <see cref="EPatchType"/>.</summary>
        [XmlAttribute] public int Type;
    }
}

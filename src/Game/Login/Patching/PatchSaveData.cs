using System.Xml.Serialization;

namespace Game.Login;

/// <summary>What has been downloaded to this device.</summary>
[XmlRoot("PatchSaveInfo")]
public sealed class PatchSaveData
{
    [XmlAttribute] public int Version = -1;
    [XmlAttribute] public int PatchVersion;
    [XmlAttribute] public int SubVersion;
    [XmlAttribute] public string? Migration;
    [XmlArray("DownList")] public List<BundleInfo> BundleList = [];
    [XmlIgnore] public bool HasPatchImage;

    public BundleInfo? Find(string name) => BundleList.Find(entry => entry.Name == name);
    public void Remove(string name) => BundleList.Remove(Find(name)!);

    public sealed class BundleInfo
    {
        [XmlAttribute] public string Name = "";
        /// <summary>The name, with "Sound/" before that of a sound bank.</summary>
        [XmlAttribute] public string Url = "";
        [XmlAttribute] public int Version;
        [XmlAttribute("subVersion")] public int Subversion;
    }
}

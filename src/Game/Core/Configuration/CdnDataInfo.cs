using System.Xml.Serialization;

namespace Game.Core;

/// <summary>What the content server says about each released version of the game.</summary>
public sealed class CdnDataInfo
{
    [XmlElement("GameInfo")] public List<GameInfoData> GameInfos = [];
}

/// <summary>What is missing is null, so that it leaves the built-in value alone.</summary>
public sealed class GameInfoData
{
    /// <summary>The version of the program.</summary>
    [XmlAttribute] public string? Version;
    /// <summary>Of the content.</summary>
    [XmlAttribute] public string? Ver;
    [XmlAttribute] public string? Table;
    [XmlAttribute] public string? Migration;
    public ZarnInfoData? ZarnInfo;
    public NoticeInfoData? NoticeInfo;
}

public sealed class ZarnInfoData
{
    [XmlAttribute] public string? ZarnPath;
    [XmlArray("ServerList")] public List<ServerInfo> ServerListData = [];

    public sealed class ServerInfo
    {
        [XmlAttribute] public string? ServerName;
        [XmlAttribute] public int ServerIndex;
        /// <summary>1 and -1 mark the entry, others show it as usual.</summary>
        [XmlAttribute] public int ServerState;
    }
}

public sealed class NoticeInfoData
{
    [XmlArray("NoticeList")] public List<Notice> NoticeListData = [];

    public sealed class Notice
    {
        /// <summary>Another one makes the notice new again.</summary>
        [XmlAttribute] public string? Version;
        [XmlAttribute] public int NoticeId;
        [XmlAttribute] public string? NoticeTitle;
        [XmlAttribute] public string? NoticeSubTitle;
        [XmlAttribute] public string? NoticeFile;
        [XmlIgnore] public bool IsNew;
    }
}

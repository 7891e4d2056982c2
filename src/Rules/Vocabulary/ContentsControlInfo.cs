namespace Rules;

/// <summary>Which buttons of each part of the lobby are closed, as bits.</summary>
public sealed class ContentsControlInfo(Dictionary<EContentsCtrlType, long> flags)
{
    public Dictionary<EContentsCtrlType, long> mCtrlDic = flags;

    public ContentsControlInfo() : this([]) { }

    /// <summary>The bits of a part. One that was never set stays in the map with none.</summary>
    public long GetContentsCtrlFlag(EContentsCtrlType type)
    {
        mCtrlDic.TryAdd(type, 0);
        return mCtrlDic[type];
    }

    public bool isCtrledContents(EContentsCtrlType type, long bits) => (bits & GetContentsCtrlFlag(type)) > 0;
}

namespace Game.Battle;

/// <summary>The icons of the buffs and special options that work on the owner.</summary>
public abstract partial class UIHPBar
{
    /// <summary>Icons that end by themselves blink for so many seconds before.</summary>
    private const float buffLimitTime = 3;

    /// <summary>In the order of their icons.</summary>
    private readonly List<BuffData> buffList = [];

    /// <summary>Places for icons; more than these are not shown.</summary>
    public BuffViewer[] BuffViewList;

    public virtual void UpdateSpecialOptionData(c_BattleFiredSpecialOption option, SpOptState state)
    {
        if (state == SpOptState.Start) AddSpecialBuff(option);
        else if (state == SpOptState.End) EndSpecialBuff(option);
    }

    /// <summary>Stays until <see cref="EndBuff"/>. Of one group only the strongest shows, of equals the latest.</summary>
    public virtual void AddBuff(c_BattleFiredBuff buff) => AddBuff(buff, null);

    /// <summary>Goes by itself.</summary>
    public virtual void AddBuff(c_BattleFiredBuff buff, float seconds) => AddBuff(buff, (float?)seconds);

    private void AddBuff(c_BattleFiredBuff buff, float? seconds)
    {
        if (l_Buff.Find(buff.buffId) is not { } row) return;
        if (row.BuffGroup != 0 && buffList.Find(shown => !shown.IsOption && shown.BuffGroup == row.BuffGroup) is { } rival)
        {
            if (row.KeepPriority < l_Buff.List.Find(other => other.BuffGroup == row.BuffGroup)!.KeepPriority) return;
            buffList.Remove(rival);
        }
        Add(new()
        {
            instanceID = buff.skillInstanceId, BuffGroup = row.BuffGroup, Icon = row.Icon, isAutoEnd = seconds is not null,
            endTime = Clock.Now + (seconds ?? row.ActionTime * 0.001f),
        });
    }

    public virtual void EndBuff(c_BattleFiredBuff buff)
    {
        buffList.RemoveAll(shown => !shown.IsOption && shown.instanceID == buff.skillInstanceId);
        BuffSort();
    }

    /// <summary>An option that works in several ways has one icon, until the last of them has ended.</summary>
    public virtual void AddSpecialBuff(c_BattleFiredSpecialOption option)
    {
        if (l_SpecialOption.Find(option.SpecialID) is not { } row) return;
        var endTime = Clock.Now + option.Effect.TimeMS * 0.001f;
        if (OptionWith(option.SpecialID) is { } shown)
        {
            shown.endTime = Math.Max(shown.endTime, endTime);
            shown.cycleList.Add(option.CycleType);
            return;
        }
        Add(new()
        {
            IsOption = true, instanceID = option.SpecialID, Icon = row.AssetName, endTime = endTime, cycleList = { option.CycleType },
            isAutoEnd = option.Effect.TimeMS != 0 && option.Effect.EffectFunc != SpOptEffectFunc.AttackPropTime && !option.IsPassive,
        });
    }

    public virtual void EndSpecialBuff(c_BattleFiredSpecialOption option)
    {
        if (OptionWith(option.SpecialID) is not { } shown) return;
        shown.cycleList.Remove(option.CycleType);
        if (shown.cycleList.Count > 0) return;
        buffList.Remove(shown);
        BuffSort();
    }

    private BuffData? OptionWith(int id) => buffList.Find(shown => shown.IsOption && shown.instanceID == id);

    private void Add(BuffData buff)
    {
        buffList.Add(buff);
        BuffSort();
    }

    public virtual void BuffSort()
    {
        for (var i = 0; i < BuffViewList.Length; i++)
        {
            var place = BuffViewList[i];
            place.Owner.IsActive = i < buffList.Count;
            place.instanceID = i < buffList.Count ? buffList[i].instanceID : 0;
            if (i < buffList.Count) UIHelper.ShowImage(place.sprite, buffList[i].Icon);
        }
    }

    public virtual void UpdateBuff()
    {
        if (buffList.RemoveAll(buff => buff.isAutoEnd && Clock.Now >= buff.endTime) > 0) BuffSort();
        for (var i = 0; i < Math.Min(buffList.Count, BuffViewList.Length); i++)
        {
            var (place, buff) = (BuffViewList[i], buffList[i]);
            var isEnding = buff.isAutoEnd && buff.endTime - Clock.Now < buffLimitTime;
            if (place.alphaTween.IsOn == isEnding) continue;
            place.alphaTween.IsOn = isEnding;
            if (!isEnding) place.sprite.Alpha = place.alphaTween.From;
        }
    }

    private sealed class BuffData
    {
        /// <summary>A special option; its ids are not those of buffs.</summary>
        public bool IsOption;
        public long instanceID;
        /// <summary>0 for none.</summary>
        public int BuffGroup;
        public string Icon = "";
        /// <summary>On the game's clock.</summary>
        public double endTime;
        public bool isAutoEnd;
        public readonly HashSet<SpOptCycleType> cycleList = [];
    }
}

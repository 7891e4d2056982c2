/// <summary>The icons of the buffs and special options that work on the owner.</summary>
public abstract partial class UIHPBar
{
    /// <summary>Icons that end by themselves blink for so many seconds before.</summary>
    private const float buffLimitTime = 3;

    /// <summary>In the order of their icons.</summary>
    private readonly List<BuffData> buffList = [];

    /// <summary>Places for icons; more than these are not shown.</summary>
    public BuffViewer[] BuffViewList;

    public void UpdateSpecialOptionData(c_BattleFiredSpecialOption option, SpOptState state)
    {
        if (state == SpOptState.Start) AddSpecialBuff(option);
        else if (state == SpOptState.End) EndSpecialBuff(option);
    }

    /// <summary>Stays until <see cref="EndBuff"/>. Of one group only the strongest shows, of equals the latest.</summary>
    public void AddBuff(c_BattleFiredBuff buff) => AddBuff(buff, null);

    /// <summary>Goes by itself.</summary>
    public void AddBuff(c_BattleFiredBuff buff, float seconds) => AddBuff(buff, (float?)seconds);

    private void AddBuff(c_BattleFiredBuff buff, float? seconds)
    {
        if (l_Buff.Find(buff.buffId) is not { } row) return;
        if (row.BuffGroup != 0 && buffList.Find(shown => !shown.IsOption && shown.Group == row.BuffGroup) is { } rival)
        {
            if (row.KeepPriority < l_Buff.List.Find(other => other.BuffGroup == row.BuffGroup)!.KeepPriority) return;
            buffList.Remove(rival);
        }
        Add(new()
        {
            Id = buff.skillInstanceId, Group = row.BuffGroup, Icon = row.Icon, EndTime = Clock.Now + (seconds ?? row.ActionTime * 0.001f), EndsItself = seconds is not null,
        });
    }

    private void EndBuff(c_BattleFiredBuff buff)
    {
        buffList.RemoveAll(shown => !shown.IsOption && shown.Id == buff.skillInstanceId);
        BuffSort();
    }

    /// <summary>An option that works in several ways has one icon, until the last of them has ended.</summary>
    private void AddSpecialBuff(c_BattleFiredSpecialOption option)
    {
        if (l_SpecialOption.Find(option.SpecialID) is not { } row) return;
        var endTime = Clock.Now + option.Effect.TimeMS * 0.001f;
        if (OptionWith(option.SpecialID) is { } shown)
        {
            shown.EndTime = endTime;
            shown.Cycles.Add(option.CycleType);
            return;
        }
        Add(new()
        {
            IsOption = true, Id = option.SpecialID, Icon = row.AssetName, EndTime = endTime, Cycles = { option.CycleType },
            EndsItself = option.Effect.TimeMS != 0 && option.Effect.EffectFunc != SpOptEffectFunc.AttackPropTime && !option.IsPassive,
        });
    }

    private void EndSpecialBuff(c_BattleFiredSpecialOption option)
    {
        if (OptionWith(option.SpecialID) is not { } shown) return;
        shown.Cycles.Remove(option.CycleType);
        if (shown.Cycles.Count > 0) return;
        buffList.Remove(shown);
        BuffSort();
    }

    private BuffData? OptionWith(int id) => buffList.Find(shown => shown.IsOption && shown.Id == id);

    private void Add(BuffData buff)
    {
        buffList.Add(buff);
        BuffSort();
    }

    private void BuffSort()
    {
        for (var i = 0; i < BuffViewList.Length; i++)
        {
            var place = BuffViewList[i];
            place.Owner.IsActive = i < buffList.Count;
            if (i < buffList.Count) UIHelper.ShowImage(place.sprite, buffList[i].Icon);
        }
    }

    private void UpdateBuff()
    {
        if (buffList.RemoveAll(buff => buff.EndsItself && Clock.Now >= buff.EndTime) > 0) BuffSort();
        for (var i = 0; i < Math.Min(buffList.Count, BuffViewList.Length); i++)
        {
            var (place, buff) = (BuffViewList[i], buffList[i]);
            var isEnding = buff.EndsItself && buff.EndTime - Clock.Now < buffLimitTime;
            if (place.alphaTween.IsOn == isEnding) continue;
            place.alphaTween.IsOn = isEnding;
            if (!isEnding) place.sprite.Alpha = place.alphaTween.From;
        }
    }

    private sealed class BuffData
    {
        /// <summary>A special option; its ids are not those of buffs.</summary>
        public bool IsOption;
        public long Id;
        /// <summary>0 for none.</summary>
        public int Group;
        public string Icon = "";
        /// <summary>On the game's clock.</summary>
        public float EndTime;
        public bool EndsItself;
        public readonly HashSet<SpOptCycleType> Cycles = [];
    }
}

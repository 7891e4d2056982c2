namespace Game.Ui;

/// <summary>What the rider has learned.</summary>
public abstract partial class BaseResultForm
{
    private const float BarSeconds = 0.5f;

    /// <summary>False only while the screen of a new level is open.</summary>
    public bool IsCloseLevelUpPopup { get; protected set; } = true;

    /// <summary>The panel's own opening, then the bar.</summary>
    public IEnumerator StartAnimationSlider(Action? onFinish)
    {
        var (panel, guildLevel) = (resultInfo!, UIHelper.GetSystemVariable(SystemVariable.GuildJoinNeedLevel));
        // The lobby introduces guilds to whoever has come to their level, in whatever battle.
        Cache.Me.OpenGuild |= prevLv < guildLevel && guildLevel <= Cache.Me.SelectedPlayer!.Level;
        yield return panel.StartAnimation();
        UISoundPlayer.PlayProgressSound();
        StartRoutine(AnimationExpSlider(panel.expSlider, panel.expPercentLabel, true, BarSeconds, null));
        yield return Wait.Seconds(BarSeconds);
        UISoundPlayer.StopProgressSound();
        onFinish?.Invoke();
    }

    /// <summary>Runs the bar from before the battle to now. Every level on the way gets the same share of the time.</summary>
    public IEnumerator AnimationExpSlider(Slider? bar, Label? label, bool isPercent, float duration, Action? onFinish)
    {
        if (bar == null || label == null) yield return null;
        var me = Cache.Me.SelectedPlayer!;
        var (level, shown) = (prevLv, (float)prevExp);
        var seconds = duration / (Math.Max(me.Level - prevLv, 0) + 1);
        ShowBar();
        while (true)
        {
            var end = level < me.Level ? l_Character.GetNeedExp(level) : me.Exp;
            for (var rate = (end - shown) / seconds; shown < end;)
            {
                shown = Math.Min(shown + rate * Clock.FrameTime, end);
                ShowBar();
                yield return null;
            }
            if (level >= me.Level) break;
            (level, shown) = (level + 1, 0);
            if (resultInfo) resultInfo.OnChangeLevel(level);
            ShowBar();
            yield return null;
        }
        onFinish?.Invoke();
        yield return null;

        void ShowBar() => UserResultInfoTab.SetSliderAndLabel(bar, label, level, shown, isPercent);
    }

    /// <summary>Who must wait for the player watches <see cref="IsCloseLevelUpPopup"/> afterwards.</summary>
    public IEnumerator CheckLevelUp()
    {
        var me = Cache.Me.SelectedPlayer!;
        IsCloseLevelUpPopup = true;
        if (me.Level > prevLv && rootMain!.ShowFormType(EFormType.LevelUpPopup, false) is LevelUpPopup popup)
        {
            IsCloseLevelUpPopup = false;
            popup.LevelupInfo(me.BodyType, prevLv, OnCloseLevelUpPopup);
        }
        yield return null;
    }

    public void OnCloseLevelUpPopup() => IsCloseLevelUpPopup = true;
}

namespace Journeys;

/// <summary>The player has mounted, and waits for an opponent.</summary>
public class MatchSearchSheet : ScreenSheet<PVPMatchingRoomForm>
{
    public override bool BackLeaves => false;

    public override IEnumerator Open()
    {
        AnteroomAndMatchingLogic.StartArenaMatching();
        yield return Unseen(Wait.Seconds(Moment));
    }

    protected virtual float Moment => 2.7f;
    protected override float Settling => 0;
}

public sealed class MatchMountSheet : MatchSearchSheet
{
    protected override float Moment => 0.8f;
}

/// <summary>The search at each hour of the day.</summary>
public sealed class MatchHoursSheet : MatchSearchSheet
{
    public override IEnumerator Open()
    {
        yield return base.Open();
        for (var hour = 0; hour < l_MapEnvironment.List.Count(row => row.MapType == EnvironmentUtil.PVPLOBBY_INDEX); hour++)
        {
            Preferences.Set("EnvironmentKey", hour);
            MainSceneManager.Instance!.SetLightSetting(ELightSettingType.Match);
            yield return Wait.Seconds(0.3f);
            yield return Wait.FrameEnd;
            Snap();
        }
    }
}

/// <summary>Somebody is found; only his outline is seen.</summary>
public sealed class MatchOutlineSheet : MatchSearchSheet
{
    protected override float Moment => 3.7f;
}

/// <summary>Both gallop, and the count-down runs.</summary>
public sealed class MatchFoundSheet : MatchSearchSheet
{
    /// <summary>Each number flies up over the next one.</summary>
    public override string[] Meant => ["BattleCountdownAnim: lies over"];

    protected override float Moment => 7.7f;
}

public sealed class MatchReadySheet : ScreenSheet<PVPBattleReadyForm>
{
    public override bool BackLeaves => false;

    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.PVPBattleReadyForm3, null);
}

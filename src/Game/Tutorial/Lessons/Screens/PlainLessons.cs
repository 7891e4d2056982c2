namespace Game.Tutorial;

// The lessons that stage nothing.

public sealed class TutorialUIArena : TutorialUIBase;

public sealed class TutorialUIChapter : TutorialUIBase;

public sealed class TutorialUIRivalRanking : TutorialUIBase;

public sealed class TutorialUIGuild : TutorialUIBase
{
    /// <summary>The guild's messages have waited for the lesson's end.</summary>
    public override void OnStopCallback() => GuildForm.CheckPopupMsgs();
}

/// <summary>Begins on the result of a duel and ends in the lobby. Its chest comes once, so it counts as had from its start.</summary>
public sealed class TutorialUIArenaBox : TutorialUIBase
{
    public override void Play()
    {
        base.Play();
        TutorialManager.I.FinishedTutorial(TutorialCode);
    }

    /// <summary>The main screen must not announce a chest that the lesson has shown, and perhaps opened.</summary>
    public override void OnStopCallback() => Cache.Me.newTimeBox = null;
}

public sealed class TutorialUISkill : TutorialUIBase
{
    /// <summary>The one node of the tree that is not locked meanwhile.</summary>
    public const StatOption Taught = StatOption.SkillUseCountFire;

    private SkillStatForm Form = null!;

    public override void OnPrePlay(int step)
    {
        if (step == 0) Form.Refresh();
    }

    public override void OnStopCallback() => Form.EndLesson();

    protected override void OnCreated() => Form = this.Above<SkillStatForm>(true)!;
}

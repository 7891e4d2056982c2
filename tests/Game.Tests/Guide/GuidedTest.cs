using Game.Tests.Battle.Duels;

namespace Game.Tests.Guide;

/// <summary>A new player, in the lobby with its lessons and its guide.</summary>
public abstract class GuidedTest(bool isOnline = false) : DuelTest(isOnline)
{
    protected static TutorialManager Lessons => TutorialManager.I;
    protected static UserCache Me => Cache.Me;
    protected static OfflineAccount Account => Server.TestServer.Running?.Player.Account ?? Rpc.I.LobbyOfflineProxy!.Me;
    protected static SceneObject? Shown => Lessons.TutorialPopupSystemObj.OrNull()?.TargetObject.OrNull();

    /// <summary>All other lessons count as had.</summary>
    protected static void WantLessons(TutorialCode wanted)
    {
        GiveLessons();
        Account.Account.FinishedTutorial = Me.Account.FinishedTutorial = ~(int)wanted;
    }

    /// <summary>Those that the account has not had.</summary>
    protected static void GiveLessons()
    {
        IUiMessage.LoadDictionaries();
        IItemMessage.LoadDictionaries();
        LocalSwitch.SetLocalLanguageState("EN");
        Lessons.SkipsLessons = false;
    }

    protected static StatOption?[] ArrowsInSlots => [.. PresetDataHelper.GetEquipSkillInfo(false).Select(skill => skill?.StatType)];

    protected static string Belongings() => $"{Me.SelectedPlayer!.Gold} gold, {Me.SelectedPlayer.FragmentCount} fragments, "
        + $"{string.Join(" and ", ArrowsInSlots)}, "
        + string.Join(", ", Me.ListPlayerItem.Select(item => (item.ItemUiid, item.ItemId, item.Elv)));

    protected void Begin(TutorialCode code)
    {
        WantLessons(code);
        LessonStart.Open(code);
        Host.Until(() => Shown != null, "the first step");
    }

    /// <summary>With the mouse, so that what is covered or deaf is not pressed.</summary>
    protected void Press(SceneObject control)
    {
        Host.Press(PlaceOf(control));
        Pass(0.4f);
    }

    protected static Vec2 PlaceOf(SceneObject control) =>
        Root.UICam!.ToScreen(control.Transform.ToWorld(control.Require<BoxCollider>().Centre));

    /// <summary>Presses what the lesson shows, until it ends or stands at this step.</summary>
    protected void FollowLesson(int until = int.MaxValue)
    {
        for (var turn = 0; Lessons.IsPlaying && Lessons.CurStep < until; turn++)
        {
            Assert.True(turn < 100, $"The lesson {Lessons.CurrentTutorialUIBase!.TutorialCode} stands at step {Lessons.CurStep}");
            Pass(0.4f);
            if (Scenes.First<ShopGatchyaPopup>()) Host.PassBox();
            else if (Shown is { } control && Lessons.CurStep < until) Press(control);
        }
    }
}

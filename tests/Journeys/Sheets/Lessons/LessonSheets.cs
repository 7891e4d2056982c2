using Game.Tests.Guide;

namespace Journeys;

/// <summary>A lesson, followed up to one of its steps.</summary>
public abstract class LessonSheet(TutorialCode code, int step) : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        var lessons = TutorialManager.I;
        (lessons.SkipsLessons, Cache.Me.Account.FinishedTutorial) = (false, ~(int)code);
        LessonStart.Open(code);
        yield return Unseen(Wait.Seconds(1));
        while (true)
        {
            yield return Unseen(Wait.Until(() => lessons.TutorialPopupSystemObj.OrNull()?.TargetObject != null || HasEnded()));
            if (HasEnded()) throw new EngineException("The lesson has ended");
            yield return Unseen(Wait.Seconds(0.6f));
            if (lessons.CurStep >= step) yield break;
            foreach (var control in lessons.TutorialPopupSystemObj!.TargetObject!.Components.OfType<IClick>()) control.OnClick();
        }

        bool HasEnded() => !lessons.IsPlaying;
    }
}

public sealed class LessonArenaSheet() : LessonSheet(TutorialCode.Arena, 1);
public sealed class LessonSkillSheet() : LessonSheet(TutorialCode.Skill, 3);
public sealed class LessonEnchantSheet() : LessonSheet(TutorialCode.Enchant, 3);
public sealed class LessonEvolveSheet() : LessonSheet(TutorialCode.Evolve, 2);
public sealed class LessonSellSheet() : LessonSheet(TutorialCode.Exchange, 3);
public sealed class LessonExchangeSheet() : LessonSheet(TutorialCode.Exchange, 10);

public abstract class LessonChestSheet(int step) : LessonSheet(TutorialCode.ArenaBox, step)
{
    protected override void Prepare(OfflineAccount saved)
    {
        saved.Selected.Chests.Boxes = [];
        saved.Selected.Chests.CountWin(UIHelper.GetSystemVariable(SystemVariable.ArenaBoxTutorialItemId), saved, isDueAtOnce: true);
    }
}

public sealed class LessonChestSlotSheet() : LessonChestSheet(3);
public sealed class LessonChestWaitSheet() : LessonChestSheet(4);
public sealed class LessonChestMoreSheet() : LessonChestSheet(6);
public sealed class LessonChestFreeSheet() : LessonChestSheet(8);

public sealed class LessonChestWonSheet : VerdictSheet
{
    protected override (int, int) Points => (1001, 1002);

    protected override void Arrange(BattleArenaResult result)
    {
        (TutorialManager.I.SkipsLessons, Cache.Me.Account.FinishedTutorial) = (false, ~(int)TutorialCode.ArenaBox);
        WinChest(result);
        result.RewardBox!.Boxes[0].ItemId = UIHelper.GetSystemVariable(SystemVariable.ArenaBoxTutorialItemId);
    }
}

public sealed class LessonGuildSheet() : LessonSheet(TutorialCode.Guild, 1)
{
    public override bool IsOnline => true;

    protected override void Prepare(OfflineAccount saved) => Server.World.Guilds[0].Seats.Remove(Server.Player);
}

public sealed class LessonRivalsSheet() : LessonSheet(TutorialCode.RivalRanking, 2)
{
    public override bool IsOnline => true;

    protected override void Prepare(OfflineAccount saved) => Server.Player.Service<RankingService>().RivalState = RivalRankingState.Start;
}

public sealed class LessonNoticeSheet : DialogSheet<TutorialUICommon>
{
    protected override void Ask() =>
        Root.ShowPopUpType<TutorialUICommon>(EPopUpType.Tutorial_Popup_Notice)!.ShowTutorial(TutorialUICommon.TutorialType.ActiveSkill);
}

public sealed class LessonMaskSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        TutorialMask.CreateMask(Root.GetButton(TutorialButtonName.InvenButton)!, isButtonBlock: true, isMask: true);
        yield return base.ShowInLobby();
    }
}

/// <summary>The guide points the way to the second quest.</summary>
public sealed class LessonGuideSheet : LobbySheet
{
    protected override void Prepare(OfflineAccount saved) => saved.Selected.QuestsDone = [l_Quest.List[0].Id];

    protected override IEnumerator ShowInLobby()
    {
        (TutorialManager.I.SkipsLessons, Cache.Me.Account.FinishedTutorial) = (false, ~0);
        NetOrin2.UiNewDirty();
        yield return Unseen(Wait.Seconds(3));
    }
}

namespace Game.Tests.Guide;

using static Evening.Whim;

/// <summary>Now and then he does what nobody has asked for. Afterwards he follows the guide again.</summary>
public sealed partial class WeakPlayer
{
    private const float Hurry = 0.3f;

    private bool hasLeft;

    private static List<vt_PlayerItem> Spares =>
        Me.ListPlayerItem.FindAll(static item => item.IsEquipment && !item.IsLocked && !EquipHelper.IsOnPage(item));

    private bool IsIdle => Root.currentForm is LobbyMainForm && Root.isNoDialogOpen && !LobbyPopupController.isPlaying
        && !Lessons.IsPlaying && !QuestHelper.SpeakDialogue && !HasErrand;

    private bool FollowsWhim()
    {
        evening.Turns++;
        var next = evening.Whims.FindIndex(plan => plan.FromTurn <= evening.Turns && IsTimeFor(plan.Whim));
        if (next < 0) return false;
        var whim = evening.Whims[next].Whim;
        evening.Whims.RemoveAt(next);
        Note($"** {whim}");
        Follow(whim);
        return true;
    }

    private bool IsTimeFor(Evening.Whim whim) => whim switch
    {
        LeaveLesson => Lessons.IsPlaying,
        HurryBack or CloseProgram => Root is LobbySceneUI,
        SellSpares => IsIdle && Spares.Count > 0,
        ChooseAnew => Root is BattleSceneUI && !Root.IsAsking() && !Root.IsBasePopup() && Root.GetButton("ChooseAnew"),
        _ => IsIdle,
    };

    private void Follow(Evening.Whim whim)
    {
        switch (whim)
        {
            case LeaveLesson: Click("UI_Basic_Button_Skip_Btn"); break;
            case HurryBack:
                Host.Key(Key.Escape);
                Pass(Hurry);
                Host.Key(Key.Escape);
                break;
            case CloseProgram: hasLeft = true; break;
            case SellSpares: new ItemSale().Send(Spares, static () => { }); break;
            case SpendGold: Spend(); break;
            case RideAhead: needsLoot = true; break;
            case FightAhead: Click(TutorialButtonName.ArenaButton); break;
            case GrowAhead: isBeaten = true; break;
            case ChooseAnew: Click("ChooseAnew"); break;
        }
    }
}

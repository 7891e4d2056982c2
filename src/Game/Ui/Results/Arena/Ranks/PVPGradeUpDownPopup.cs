namespace Game.Ui;

using static ArenaShowUtil;

/// <summary>The rider has come into another arena: its banners unfurl, or those of the old one sink. It closes by itself.</summary>
public sealed class PVPGradeUpDownPopup : BasePopupForm
{
    private const float StaySeconds = 3, AfterAnimationSeconds = 1;

    public SceneObject UpObj, DownObj, OpenStageObj;
    public Label UpArenaLabel, OpenStageLabel, OpenItemLabel, DownPrevArenaLabel, DownArenaLabel;
    public Picture UpEmblem, DownPrevEmblem, DownEmblem;
    /// <summary>Where the new arena's banners stand.</summary>
    public Transform[] Banners = [];
    public AnimationWrapper UpAnimation;

    private Action? onCallbackClose;

    public override EFormType Type => EFormType.PVPGradeUpDownPopup;

    /// <summary>Opens only when the duel has led into another arena; else, and when it cannot open, it calls back at once.</summary>
    public static void Announce(PVPResultForm form, Action? close)
    {
        var (result, before) = (form.battleResult, form.prevArenaRank);
        var now = result.Me.ArenaRank;
        if (GetArenaId(now) != GetArenaId(before)
            && form.Root!.ShowFormType(EFormType.PVPGradeUpDownPopup, false) is PVPGradeUpDownPopup popup)
            popup.Init(before, now, now > before, result.IsRePromotion, close);
        else close?.Invoke();
    }

    /// <param name="isRePromotion">He has been in this arena before.</param>
    public void Init(int prevArenaRank, int arenaRank, bool isChangeUp, bool isRePromotion, Action? close)
    {
        (onCallbackClose, UpObj.IsActive, DownObj.IsActive) = (close, isChangeUp, !isChangeUp);
        if (!isChangeUp)
        {
            ShowArena(prevArenaRank, DownPrevArenaLabel, DownPrevEmblem);
            ShowArena(arenaRank, DownArenaLabel, DownEmblem);
            CallLater(OnClose, StaySeconds);
            return;
        }
        SetArenaRankUp(arenaRank);
        if (isRePromotion) CallLater(OnClose, StaySeconds);
        UpAnimation.PlayForMode(isRePromotion ? null : () => CallLater(OnClose, AfterAnimationSeconds));
    }

    public override void OnClose()
    {
        base.OnClose();
        BaseDialog.RunOnce(ref onCallbackClose);
    }

    private static void ShowArena(int rank, Label name, Picture emblem)
    {
        name.Text = LocalSwitch.GetArenaRankMessage(rank).ArenaName;
        ShowEmblem(emblem, rank);
    }

    private void SetArenaRankUp(int rank)
    {
        var arena = GetArenaId(rank);
        ShowArena(rank, UpArenaLabel, UpEmblem);
        if (OpenStageObj.IsActive = l_Raid.Find(arena)?.IsOpenTo(PVEDataHelper.LastClearedStage) == true)
            OpenStageLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaResultNewRaid, LocalSwitch.GetLocalRaidMessage(arena).Name);
        OpenItemLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.OpenArenaItem, arena);
        foreach (var foot in Banners) RaiseBanner(rank, foot);
    }
}

/// <summary>What the fight against a stage's monster has brought.</summary>
public sealed class PVEResultForm : BaseForm
{
    public Label Title, Experience, Gold, Advice;
    /// <summary>Lit for each star that was won.</summary>
    public List<Sprite> Stars = [];
    public List<Label> Wishes = [];
    public SceneObject Rewards, Defeat;

    public override EFormType Type => EFormType.PVEResultForm;

    /// <summary>There is one way on from here.</summary>
    public override bool OnBack()
    {
        GoOn();
        return false;
    }

    public void GoOn() => BattleSceneManager.Manager!.GotoLobby();

    public override void Show()
    {
        base.Show();
        var (isWin, result) = (Cache.Room.isWin, Cache.Room.PvESingleBattleResult!);
        BgmUtil.PlayBattleResultBgm();
        Title.Text = LocalSwitch.GetLocalUIString(isWin ? UI_MESSAGE.CampVictory : UI_MESSAGE.CampDefeat);
        Title.Colour = Colour.Parse(isWin ? "FFD873" : "FF7A66");
        (Rewards.IsActive, Defeat.IsActive) = (isWin, !isWin);
        Experience.Text = $"+{result.IncreaseExperience:N0}";
        Gold.Text = $"+{result.IncreaseGoldbar:N0}";
        if (Cache.Room.Stage is { } stage) ShowStars(stage);
    }

    private void ShowStars(l_Stage stage)
    {
        (ClearRankCode Code, int Data)[] wishes = [(stage.ClearCode1, stage.Data1), (stage.ClearCode2, stage.Data2), (stage.ClearCode3, stage.Data3)];
        for (var i = 0; i < Stars.Count; i++)
        {
            var isWon = Cache.Me.GetStar[i] == 1;
            Stars[i].Picture = isWon ? "star_full" : "star_empty";
            Wishes[i].Text = string.Format(l_ClearRankCode.Find((int)wishes[i].Code)?.CodeDesc ?? "", wishes[i].Data);
            Wishes[i].Colour = Colour.Parse(isWon ? "E8EEFC" : "9AA8C7");
        }
    }
}

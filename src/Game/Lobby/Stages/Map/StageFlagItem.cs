namespace Game.Lobby;

/// <summary>The flag of a stage on the map, with its number and the stars that were won there.</summary>
public sealed class StageFlagItem : Component
{
    /// <summary>The colours of an open stage; they lie over the grey of a closed one.</summary>
    public SceneObject StageEnable;

    public SceneObject[] StarsOn = [], StarsOff = [];
    public Label StageNum;

    /// <summary>Holds the light of the chosen stage.</summary>
    public SceneObject StageFxObj;

    private int _ChapterID, _FlagIndex;
    private bool _StageOpen;
    private ChapterController chapController = null!;

    public l_Stage StageData { get; private set; } = null!;

    /// <param name="flagIndex">Its place on the road, from 0.</param>
    public void SetData(int chapterId, l_Stage stage, int flagIndex, ChapterController controller)
    {
        _ChapterID = chapterId;
        StageData = stage;
        _FlagIndex = flagIndex;
        chapController = controller;
        Refresh();
    }

    public void Refresh()
    {
        var won = PVEDataHelper.GetClearRank(PVEDataHelper.GetStageInfo(_ChapterID, StageData.Id)?.ClearRank ?? 0);
        for (var i = 0; i < StarsOn.Length; i++) (StarsOn[i].IsActive, StarsOff[i].IsActive) = (won[i] == '1', won[i] != '1');
        _StageOpen = PVEDataHelper.IsOpenChapter(_ChapterID) && PVEDataHelper.GetStageIsOpen(_ChapterID, StageData.Id);
        StageEnable.IsActive = _StageOpen;
        StageNum.Text = $"{_FlagIndex + 1}";
    }

    public void SetSelectFx(bool isChosen) => StageFxObj.IsActive = isChosen;

    public void OnStageClick()
    {
        if (_StageOpen) chapController.SelectStage(StageData);
        else UIManager.I.Tell(UI_MESSAGE.StageClosed);
    }
}

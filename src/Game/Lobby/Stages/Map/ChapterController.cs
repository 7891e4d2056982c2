namespace Game.Lobby;

/// <summary>The map of a chapter: its picture, and a flag on the place of each stage.</summary>
public sealed class ChapterController : Component
{
    private const string Flags = SystemResourcePath.NewUIAssetBundle, Maps = SystemResourcePath.StageUIAssetBundle;
    /// <summary>That of the drawn maps. In a wider window they grow, and their flags with them.</summary>
    private const float Shape = 1600 / 720f;

    /// <summary>
    /// For each chapter that was looked at, the object whose children are the places of its stages, in their order. It is made from a
    /// template of its own.
    /// </summary>
    public readonly Transform?[] ChapterPosArry = new Transform?[PVEDataHelper.ChapterMax];

    public Picture ChapterBG;

    private readonly List<StageFlagItem> flags = [];

    private PVEChapterForm ChapterForm => this.Above<PVEChapterForm>()!;

    /// <summary>A missing picture leaves the old one.</summary>
    public static void ShowMap(Picture picture, int chapterId)
    {
        UIHelper.LoadTexture(picture, $"Map_{chapterId:000}", Maps);
        picture.Owner.IsActive = true;
    }

    /// <summary>Only a stage with a giant has a face.</summary>
    public static void ShowBoss(l_Stage stage, Transform place)
    {
        if (HasGiant(stage)) SceneObjectAllocator.AllocatePool(stage.BossIconAssetName, Maps, place);
    }

    public void SetStage(int chapterId, List<l_Stage> stages)
    {
        flags.Clear();
        foreach (var (i, (place, stage)) in ShowPlaces(chapterId).Zip(stages).Index())
        {
            var flag = place.Below<StageFlagItem>().OrNull() ?? Plant(stage, place);
            if (flag == null) continue;
            flag.SetData(chapterId, stage, i, this);
            flags.Add(flag);
        }
        ActiveSelectFx();
        ShowMap(ChapterBG, chapterId);
        StartRoutine(PointTheWay(chapterId));
    }

    public void SelectStage(l_Stage stage)
    {
        ChapterForm.SetStageData(stage);
        ActiveSelectFx();
    }

    public bool IsActiveFX(int stageId) => ChapterForm.SelectStage?.Id == stageId;

    public void ActiveSelectFx() => flags.ForEach(flag => flag.SetSelectFx(IsActiveFX(flag.StageData.Id)));

    protected override void OnFrame() =>
        Transform.LocalScale = Vec3.One * MathF.Max(1, (float)Window.Width / Window.Height / Shape);

    /// <summary>The screen chooses its stage after it has laid out the map.</summary>
    private IEnumerator PointTheWay(int chapterId)
    {
        yield return null;
        yield return QuestHelper.ShowQuestIndicatorAsync(ChapterForm.Owner, chapterId, ChapterForm.SelectStage?.Id ?? -1);
    }

    private IEnumerable<Transform> ShowPlaces(int chapterId)
    {
        ref var shown = ref ChapterPosArry[chapterId - 1];
        if (shown == null && SceneObjectAllocator.AllocatePool($"MapPlaces_{chapterId:000}", Flags, Transform) is var made && made)
        {
            made.Name = $"Chapter{chapterId}";
            shown = made.Transform;
        }
        foreach (var places in ChapterPosArry)
            if (places.Alive()) places.Owner.IsActive = places == shown;
        return shown.OrNull()?.Children ?? [];
    }

    private static bool HasGiant(l_Stage stage) => stage.StageMonsterType == (int)ModeMonsterType.BigBoss;

    private static StageFlagItem? Plant(l_Stage stage, Transform place)
    {
        var made = SceneObjectAllocator.AllocatePool(stage.FlagAssetName, Flags, place);
        if (made == null) return null;
        var flag = made.Require<StageFlagItem>();
        if (BaseForm.GetChildObj(made, "[BossPosition]") is var above && above) ShowBoss(stage, above.Transform);
        SceneObjectAllocator.AllocatePool(HasGiant(stage) ? "FX_StageLight_boss" : "FX_StageLight", Maps, flag.StageFxObj.Transform);
        return flag;
    }
}

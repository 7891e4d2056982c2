namespace Game.Battle;

/// <summary>
/// The film at the end of the road, after the first victory in its last stage: content/templates/ending. What it shows belongs to all
/// chapters, so it is read only when it is about to be seen.
/// </summary>
public static class RoadsEnd
{
    private const string Film = "Homecoming", Bundle = "ending.assetbundle", Panel = "Prefab/UI/EndingPanel", MusicBank = "BGM_PVE_BOSS",
        Music = "Evening";
    private const int LastStage = PVEDataHelper.ChapterMax * PVEDataHelper.StagesOfChapter;

    private static long music;

    private static bool IsNear =>
        Cache.Room.MyMatchType == MatchType.PvE && Cache.Me.IsStageFirstClear && Cache.Status.modeId == LastStage;

    /// <summary>While the last battle is loaded: afterwards nobody wants to wait.</summary>
    public static IEnumerator Prepare()
    {
        // Whoever lost the last battle, or left it, has not heard it.
        music = SoundBankHelper.End(music);
        if (!IsNear || CutSceneManager.I.SkipsBattleScenes) yield break;
        music = SoundController.I.GetSoundEvent(MusicBank, Music);
        foreach (var place in ResourceLoader.LoadPool(Film, Bundle).OrNull()?.AllBelow<FilmPlace>(true) ?? [])
        {
            place.Read();
            yield return null;
        }
    }

    /// <returns>The film, ready to play; none where the road goes on, or was ridden before.</returns>
    public static CutSceneSystem? Stage()
    {
        if (!IsNear || CutSceneManager.I.SkipsBattleScenes) return null;
        var made = SceneObjectAllocator.AllocatePool(Film, Bundle, null);
        if (!made) return null;
        var film = made.Require<CutSceneSystem>();
        made.IsActive = true;
        film.SetCutSceneAni();
        CutSceneCast.AttachParty(film);
        foreach (var enemy in PlayerManager.I.GetEnemyList()) film.Attach(enemy.Transform, CutSceneDummyType.Enemy);
        SceneObjectAllocator.ResAllocate(Panel, UIManager.BaseScene!.UICam!.Transform)!.Require<EndingPanel>().Film = film;
        BGMPlayer.I.Hush(true);
        Mixer.SetVolume(music, OptionInfo.I.BGMVolume);
        Mixer.Start(music);
        return film;
    }

    /// <summary>The giant was hidden meanwhile, and would begin anew, with a sun as bright as before.</summary>
    public static void KeepEvening()
    {
        foreach (var enemy in PlayerManager.I.GetEnemyList())
            foreach (var animator in enemy.Transform.AllBelow<StateAnimator>()) animator.Play("Dusk", time: 1);
    }

    /// <summary>That of the victory comes back.</summary>
    public static void EndMusic()
    {
        music = SoundBankHelper.End(music);
        BGMPlayer.I.Hush(false);
    }
}

using QEL.AssetBundles;

namespace Game.Core;

/// <summary>What is seen behind the bar: a picture, those of the patch in turn, or the arena into which the player rides.</summary>
public sealed partial class LoadingViewer
{
    private const string LoadingBGPrefabPath = "sa", LoadingLobbyInitPath = "sa2", LoadingPatchPath = "loadingPatch",
        Loading2DPath = "loading2D", Loading3DPath = "loading3D";
    private const float MaskTime = 0.4f;

    private ArenaLoading? arenaLoading;
    private SceneObject? loadingBG;

    /// <param name="type">0 for a picture of the program, else the chapter that it belongs to.</param>
    public void SetImage(int type, string name)
    {
        AlphaTween.Begin(Mask, 0, MaskTime);
        var picture = type == 0
            ? ResourceLoader.Load<Texture>("Image/" + name)
            : ResourceLoader.LoadType<Texture>(name, SystemResourcePath.GetChapterUIAssetBundle(type));
        if (IsPVP && arenaLoading)
        {
            arenaLoading.SetImage(picture);
        }
        else if (loadingBG && loadingBG.Get<Picture>() is var place && place)
        {
            loadingBG.IsActive = true;
            place.Texture = picture;
        }
    }

    /// <summary>The pictures that the patch has brought are shown one after the other.</summary>
    public void SlideStart()
    {
        if (loadingBG && loadingBG.Get<PatchLoadingView>() is var slides && slides) slides.StartSlide();
        ShowProgress(true);
    }

    public void SetPatchInfoState(bool active)
    {
        if (loadingBG && loadingBG.Get<PatchLoadingView>() is var slides && slides) slides.SetPatchInfoState(active);
    }

    /// <summary>Begins the player's run into the arena, which ends a duel's loading. False when there is none.</summary>
    public bool ClosePVPLoading(out float delayTime)
    {
        delayTime = 0;
        if (!IsPVP || arenaLoading == null) return false;
        ShowProgress(false);
        Complete();
        // He rides past where the two were named.
        matchingRoomForm.OrNull()?.Owner.IsActive = false;
        delayTime = arenaLoading.PlayTime;
        arenaLoading.PlayLoadingAnim(delayTime);
        return true;
    }

    private void ReleasePatchPictures()
    {
        if (currentType == E_TYPE.Patch) ResourceLoader.UnloadBundle(SystemResourcePath.PatchImageAssetBundle, DeleteMode.Immidiate);
    }

    private void DisplayLoadingBG(E_TYPE type)
    {
        if (loadingBG) loadingBG.DestroyNow();
        var isBattle = type is E_TYPE.Battle or E_TYPE.Survival;
        arenaLoading = isBattle && IsDuel && Make(Loading3DPath, Transform) ? loadingBG!.Require<ArenaLoading>() : null;
        BackGround.IsOn = !arenaLoading;
        LoadingAnim.IsActive = false;
        if (arenaLoading) return;
        if (isBattle || type is E_TYPE.BattleEnd or E_TYPE.SurvivalEnd)
        {
            // Its picture comes later; the mask covers what is there until then.
            if (Make(Loading2DPath, uiRoot)) loadingBG!.IsActive = false;
            return;
        }
        Make(type switch { E_TYPE.Patch => LoadingPatchPath, E_TYPE.LobbyInit => LoadingLobbyInitPath, _ => LoadingBGPrefabPath }, uiRoot);
        LoadingAnim.IsActive = type != E_TYPE.Patch;
        Mask.IsActive = false;
    }

    private bool Make(string background, Transform parent) =>
        loadingBG = SceneObjectAllocator.ResAllocate(SystemResourcePath.LoadingPath + background, parent);
}

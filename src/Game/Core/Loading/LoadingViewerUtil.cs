namespace Game.Core;

/// <summary>Opens, feeds and closes the loading screen. While none is open, feeding and closing do nothing.</summary>
public static class LoadingViewerUtil
{
    public static bool IsBattleLoading => LoadingViewer.ExistInstance();

    /// <summary>0 while no screen is open.</summary>
    public static float GetProgressValue() => IsBattleLoading ? LoadingViewer.I.SliderValue : 0;

    /// <summary>For login, tables and the lobby. One that is open already stays as it is.</summary>
    public static void CreateLoadingViewer(bool bShow)
    {
        if (!IsBattleLoading) Show(bShow, LoadingViewer.E_TYPE.Common);
    }

    /// <summary>An open one changes to the type.</summary>
    public static void CreateLoadingByType(LoadingViewer.E_TYPE type) => Show(true, type);

    /// <summary>Shows the picture of a map or stage; 0 for any of the common ones.</summary>
    /// <param name="bRandom">Now and then take a common one all the same.</param>
    public static void ShowLoadingGroup(int findKey, bool bRandom)
    {
        if (!IsBattleLoading) return;
        var isCommon = findKey == 0 || bRandom && EngineRandom.Range(0, 100) >= 60;
        var group = l_LoadingImgGroup.List!.FindAll(row => row.GroupId == (isCommon ? 0 : findKey));
        if (group.Count == 0) throw new Orin2ClientException($"Not Found Loading ImageGroup : {findKey}");
        var chosen = group[isCommon ? EngineRandom.Range(0, group.Count) : 0];
        LoadingViewer.I.SetImage(chosen.LoadingType, chosen.LoadingAseetName);
    }

    public static void CloseLoadingViewer() => With(screen => screen.OnClose());

    /// <summary>Only forwards.</summary>
    public static void SetProgress(float value) => With(screen => screen.SetProgress(value));

    /// <summary>May go back.</summary>
    public static void SetLoadingProgress(float value, string text) => With(screen => screen.SetProgressMsg(value, text));

    public static void SetLoadingPercent(float value) => With(screen => screen.SetPercent(value));
    public static void SetLoadingLabel(string text) => With(screen => screen.SetLabel(text));

    /// <summary>Shows a tip with it, and another one whenever the player touches the screen.</summary>
    public static void SetTipLoadingProgress(float value) => With(screen =>
    {
        screen.IsLoginLoading = false;
        screen.SetTipLoadingProgress(Math.Min(value, 1));
    });

    /// <summary>Begins the run that ends a duel's loading; false when there is none.</summary>
    public static bool ClosePVPLoading(out float delayTime)
    {
        delayTime = 0;
        return IsBattleLoading && LoadingViewer.I.ClosePVPLoading(out delayTime);
    }

    /// <summary>A message before the loading screen; Back leaves the game. Without a title it has the usual one.</summary>
    public static void ShowMessage(string msg, Action? actionFunc, string btnLabel = "", string title = "") => With(screen =>
    {
        screen.ShowProgress(false);
        if (title == "") title = LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.NOTICE);
        var box = UIManager.I.CreateLabelOnlyPopup(title, msg, screen.uiRoot, E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY,
            actionFunc, null, btnLabel);
        if (box) box.SetBackButtonIsAppClose();
    });

    /// <summary>Needs no loading screen. Whoever reads it behind one is led back to the lobby.</summary>
    public static void ShowLoadingErrorPopup(Exception e)
    {
        UIManager.I.ShowLabelOnlyPopup("Battle Loading Error", e.Message, E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);
        BattleLog.LogError("{0}", e);
    }

    /// <summary>The caller gives it its answers. None where there is nothing to stand on.</summary>
    /// <param name="isLoading">Before the loading screen instead of the scene's interface.</param>
    public static Popup_ReconnectPopup? ShowReconnect(bool isLoading)
    {
        var root = UIManager.BaseScene;
        if (isLoading ? !IsBattleLoading : root == null) return null;
        if (isLoading)
        {
            LoadingViewer.I.ShowProgress(false);
            if (root) root.UICamEnable(false);
        }
        TutorialManager.I.ForceStopTutorial();
        var made = SceneObjectAllocator.ResAllocate("Prefab/UI/ReconnectPopup", isLoading ? LoadingViewer.I.uiRoot : root!.popupPanel);
        if (made == null) return null;
        (made.Transform.LocalPosition, made.Transform.LocalScale) = (BaseFormScene.Front, Vec3.One);
        var dialog = made.Require<Popup_ReconnectPopup>();
        dialog.Show();
        dialog.Initialize();
        return dialog;
    }

    private static void Show(bool isProgress, LoadingViewer.E_TYPE type)
    {
        if (!IsBattleLoading)
            SceneObjectAllocator.ResAllocate(type is LoadingViewer.E_TYPE.Survival or LoadingViewer.E_TYPE.SurvivalEnd
                ? SystemResourcePath.SurvivalLoadingUIPrefabPath : SystemResourcePath.LoadingUIPrefabPath);
        With(screen => screen.Show(isProgress, type));
    }

    private static void With(Action<LoadingViewer> action)
    {
        if (IsBattleLoading) action(LoadingViewer.I);
    }
}

/*
 * Opens and closes the quick menu and takes the player to the screen he picks there. Opening it
 * dims the entries that IsDimmed rules out for the current screen or the character's level. A pick
 * goes to OnQuickMenu, which closes the menu first and then opens the options, the shop or the
 * form that ScreenOf names. ScreenOf serves the dimming too, so one mapping decides both where an
 * entry leads and whether the player is already there.
 */
namespace Game.Lobby;

/// <summary>The menu that leads from any screen straight to another.</summary>
public partial class LobbyTopHud
{
    /// <summary>
    /// The values are positions in QuickInfoList, so a new entry needs its place in both.
    /// </summary>
    public enum EQuickMenuNum { Inven, Skill, ArenaInfo, Daily, Quest, Shop, Adventure, Option, Guild }

    public SceneObject? QuickMenu;
    /// <summary>By <see cref="EQuickMenuNum"/>.</summary>
    public QuickInfo[] QuickInfoList = [];

    public bool IsQuickMenuOpen => QuickMenu && QuickMenu.IsActive;

    public void OnShowQuickMenu()
    {
        QuickMenuActive(true);
        // Worked out anew at each opening, as the screen and the level may have changed since.
        foreach (var (i, entry) in QuickInfoList.Index()) entry.SetDimmed(IsDimmed((EQuickMenuNum)i));
        CheckCharacterInfoPopup();
    }

    public void OnCloseQuickMenu() => QuickMenuActive(false);

    public void QuickMenuActive(bool isOpen)
    {
        if (QuickMenu == null) return;
        QuickMenu.IsActive = isOpen;
        // Tweens restart only on opening; closing hides the menu at once.
        foreach (var tween in isOpen ? QuickMenu.AllBelow<Tween>() : []) tween.Restart();
    }

    public void OnQuickMenu(EQuickMenuNum entry)
    {
        OnCloseQuickMenu();
        // The menu is closed by now, even when the player is held and goes nowhere.
        if (SurvivalUtil.HoldsPlayer()) return;
        // The other three open over the survival's screen, which goes on.
        if (entry is not (EQuickMenuNum.Daily or EQuickMenuNum.Quest or EQuickMenuNum.Option)) SurvivalUtil.LeaveSurvivalForm();
        if (entry == EQuickMenuNum.Option) OnShowOption();
        else if (entry == EQuickMenuNum.Shop) ShopDataHelper.OpenShop();
        else baseScene.ShowFormTypeToAsync(ScreenOf(entry), null);
    }

    private static EFormType ScreenOf(EQuickMenuNum entry) => entry switch
    {
        EQuickMenuNum.Inven => EFormType.InventoryForm,
        EQuickMenuNum.Skill => EFormType.SurvivalSkillForm,
        EQuickMenuNum.ArenaInfo => EFormType.ArenaInfoForm,
        EQuickMenuNum.Daily => EFormType.ChallengeForm,
        EQuickMenuNum.Quest => EFormType.QuestPopup,
        EQuickMenuNum.Shop => EFormType.ShopNewForm,
        EQuickMenuNum.Adventure => AdventureForm.TypeInUse,
        EQuickMenuNum.Guild => EFormType.GuildForm,
        _ => EFormType.OptionForm,
    };

    /// <summary>The player is there already, or may not go yet.</summary>
    private bool IsDimmed(EQuickMenuNum entry)
    {
        // Null when no form is open; then only the guild's level rule can dim an entry.
        var current = baseScene.currentForm.OrNull()?.Type;
        return entry switch
        {
            EQuickMenuNum.Daily or EQuickMenuNum.Quest or EQuickMenuNum.Option => false,
            EQuickMenuNum.Inven when current == EFormType.CharDetailInfo => true,
            EQuickMenuNum.Guild when Cache.Me.SelectedPlayer?.Level < UIHelper.GetSystemVariable(SystemVariable.GuildJoinNeedLevel) => true,
            _ => current == ScreenOf(entry),
        };
    }
}

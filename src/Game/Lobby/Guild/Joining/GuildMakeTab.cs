/*
 * Gathers a name, a flag and a join type, and sends them once the player has confirmed. The first
 * press on the button looks up an old name, later ones go straight to the check; a name must pass
 * CheckName before the question is asked. After the success message the guild screen begins anew.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>Founding a guild: its name, its flag, and who may join.</summary>
public sealed class GuildMakeTab : BaseTab
{
    public TextInput GuildNameInput;
    /// <summary>By <see cref="GuildForm.JoinType"/>.</summary>
    public Choice JoinTypeToggles;
    public GameUITexture MarkTexture;
    public PriceView GoldLabel;

    private GuildForm.JoinType SelectedJoinType = GuildForm.JoinType.FreeJoin;
    /// <summary>
    /// Zero until a flag is picked or drawn by lot; showing the tab again keeps the earlier one.
    /// </summary>
    private int SelectedMarkIdx;
    private bool hasAskedForOldName;

    public override void Show()
    {
        base.Show();
        hasAskedForOldName = false;
        JoinTypeToggles.Show((int)SelectedJoinType);
        GoldLabel.Show(ItemSubCategory.Gold, UIHelper.GetSystemVariable(SystemVariable.CreateGuildGoldCount));
        if (SelectedMarkIdx == 0) OnChangeFlag(l_GuildFlag.List[EngineRandom.Range(0, l_GuildFlag.List.Count - 1)]);
    }

    public void OnChangeJoinType(GuildForm.JoinType type) => SelectedJoinType = type;

    public void OnShowFlagEditPopup() => GuildPopup.Open<GuildFlagEditPopup>(popup => popup.MarkList(OnChangeFlag, SelectedMarkIdx));

    /// <summary>The first press asks the server whether the player has led a guild before, whose name he may want again.</summary>
    public void OnMakeGuild()
    {
        if (hasAskedForOldName)
        {
            ShowCheckMakePopup();
            return;
        }
        // Set before the answer, so a second press does not ask again; Show clears it.
        hasAskedForOldName = true;
        GuildRpcHelper.GuildinPastLife((oldName, _) =>
        {
            if (!this) return;
            // The failure is not looked at: with no name in the answer, founding simply goes on.
            // Taking the old name only fills the input, and the player must press again.
            if (string.IsNullOrEmpty(oldName)) ShowCheckMakePopup();
            else
                Ask(Text(UI_MESSAGE.GuildOrin2Guide, UIHelper.GetMyNationalAthleteName(), ForeignText.Line(oldName)),
                    () => GuildNameInput.Value = oldName, E_BUTTONSTYLE.BUTTON_OKCANCEL);
        });
    }

    private void OnChangeFlag(l_GuildFlag flag) => GuildFlags.Show(MarkTexture, SelectedMarkIdx = flag.Id);

    private void ShowCheckMakePopup()
    {
        // Held for the request, so the name sent is the one that was checked, even if the input
        // changes meanwhile.
        var name = GuildNameInput.Value;
        if (CheckName(name)) Ask(Text(UI_MESSAGE.GuildPopupCreateConfirm, ForeignText.Line(name)), () => MakeGuild(name));
    }

    private void MakeGuild(string name) =>
        GuildRpcHelper.BuildGuild(name, SelectedMarkIdx, (int)SelectedJoinType, this.Then<vt_Guild>(Celebrate));

    private static void Celebrate(vt_Guild guild)
    {
        LobbyTopHud.Refresh();
        Say(Text(UI_MESSAGE.GuildPopupCreateSuccess, ForeignText.Line(guild.Name)), GuildForm.Reenter);
    }
}

/*
 * Fills one row for either of two lists, with the same layout but a different button. The two
 * public setters choose the button and the action behind it, and SetData draws the rest. A press
 * on the button hands the row's guild back to the list that filled it.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>A guild that the player may join, or has asked to. A press on the row visits it.</summary>
public sealed class GuildListItem_BeforeJoin : UIScrollListBase
{
    public GameUITexture MarkTexture;
    public Label LevelLabel, NameLabel, NumberCountLabel, IntroduceLabel;
    public SceneObject FreeJoinBtnObj, RequestJoinBtnObj, CancelBtnObj, ClosedObj;

    private vt_Guild GuildInfo = null!;
    private Action<vt_Guild>? act;

    /// <summary>
    /// A guild whose type is neither free nor by request, CantJoin included, gets ClosedObj.
    /// </summary>
    public void OnSetItemDataForJoin(vt_Guild guild, Action<vt_Guild> submit) =>
        SetData(guild, submit, (GuildForm.JoinType)guild.JoinType switch
        {
            GuildForm.JoinType.FreeJoin => FreeJoinBtnObj,
            GuildForm.JoinType.RequestJoin => RequestJoinBtnObj,
            _ => ClosedObj,
        });

    public void OnSetItemDataForRequest(vt_Guild guild, Action<vt_Guild> cancel) => SetData(guild, cancel, CancelBtnObj);

    /// <summary>The button that the row shows.</summary>
    public void OnAct() => act?.Invoke(GuildInfo);

    public void OnGuildDetail() => GuildForm_AfterJoin.Visit(GuildInfo);

    private void SetData(vt_Guild guild, Action<vt_Guild> onAct, SceneObject offered)
    {
        (GuildInfo, act) = (guild, onAct);
        (LevelLabel.Text, NameLabel.Text) = (Level(guild.Level), ForeignText.Line(guild.Name));
        IntroduceLabel.Text = ForeignText.Line(Masked(guild.Introduce), 48);
        // Hides the label's object when there is no introduction, and shows it again when the row
        // gets a guild that has one.
        IntroduceLabel.Owner.IsActive = IntroduceLabel.Text != "";
        NumberCountLabel.Text = Text(UI_MESSAGE.GuildFreeMainGuildDescCount, guild.MemberCount, guild.MemberMaxCount);
        GuildFlags.Show(MarkTexture, guild.FlagId);
        // Lights the offered one and darkens the rest, whatever the row showed before.
        foreach (var end in new[] { FreeJoinBtnObj, RequestJoinBtnObj, CancelBtnObj, ClosedObj }) end.IsActive = end == offered;
    }
}

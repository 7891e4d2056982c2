/*
 * Leads each emoticon that arrives to the bubble that fits its sender and the phase of the battle.
 * The callbacks for cutscenes and result move CurState from OnBattle through OnCutScene to
 * OnResult, and BattleEmoticonNoti goes by it to choose among the HUD's bars, the bubbles here and
 * the result form. BattleUi is set when the opening ends; until then, and in battles without other
 * players, emoticons are dropped.
 */
namespace Game.Battle;

/// <summary>Where an emoticon is seen: at its sender's bar during the fight, here during the ending, then on the result.</summary>
public sealed partial class BattleChat
{
    public EmoticonChat MyChat, EnemyChat;
    /// <summary>By the allies' order. During the ending only their names tell whose bubble it is.</summary>
    public List<EmoticonChat> AllyChat;
    /// <summary>
    /// These run parallel to AllyChat: one ally index serves all three lists.
    /// </summary>
    public List<Label> AllyName, AllyLevel;

    /// <summary>
    /// One routine per ally. ShowAlly checks its index against AllyChat only, so that list may have
    /// at most three entries.
    /// </summary>
    private readonly ExclusiveRoutine[] AllyNameOffCor = [new(), new(), new()];
    private BattleSceneUI? BattleUi;

    public enum enemState { OnBattle, OnCutScene, OnResult }

    public enemState CurState { get; private set; }

    /// <summary>Told when it opens, since its own popups take its place as the open screen.</summary>
    public PVPResultForm? PvpResult
    {
        get => field ? field : BattleUIManager.BaseScene.GetActiveForm<PVPResultForm>();
        set;
    }

    public PVEBossResultForm? BossResult { get; set; }

    private static bool HasOthers => Cache.Status.CurrentBattleMode.IsVersus() || IsRaid;

    public void OnBattleStartCutSceneStart()
    {
        Init();
        HideOwnBubbles();
    }

    public void OnBattleStartCutSceneEnd()
    {
        // Init has already hidden the button, so a battle without others keeps it hidden.
        if (!HasOthers) return;
        (CurState, BattleUi) = (enemState.OnBattle, BattleUIManager.BaseScene);
        ChatButton.IsActive = !BattleTutorial.I.TutorialStart && !Cache.Status.IsPVEEctype && !ReplayManager.I.IsReplayMode;
    }

    public void OnBattleEndCutSceneStart()
    {
        if (!HasOthers) return;
        (CurState, BattleUi) = (enemState.OnCutScene, BattleUIManager.BaseScene);
        // From now on emoticons appear in the bubbles here, so those still open at the bars are
        // closed.
        BattleUi.PlayerInfo.OrNull()?.EmoChat.OrNull()?.OffAll();
        BattleUi.EnemyPlayerInfo.OrNull()?.EmoChat.OrNull()?.OffAll();
        BattleUi.AllyPlayerContainer.OrNull()?.OffAllEmoticon();
    }

    /// <summary>The button stays.</summary>
    public void OnBattleResult()
    {
        if (!HasOthers) return;
        CloseChatPanel();
        HideOwnBubbles();
        CurState = enemState.OnResult;
    }

    /// <summary>Dropped when its sender has no bubble now.</summary>
    public void BattleEmoticonNoti(long sender, int emoticonId)
    {
        var isMine = Cache.Room.IsMe(sender);
        // The boss result takes all senders, the player himself included, so it comes before the
        // test for own and enemy.
        if (CurState == enemState.OnResult && BossResult) BossResult.GetPlayerListItem(sender).OrNull()?.SetEmoticon(emoticonId);
        else if (isMine || Cache.Room.IsEnemy(sender)) BubbleOf(isMine).OrNull()?.SetEmoticon(emoticonId);
        else if (CurState == enemState.OnBattle) BattleUi.OrNull()?.AllyPlayerContainer.OrNull()?.SetEmoticon(sender, emoticonId);
        else if (CurState == enemState.OnCutScene) ShowAlly(sender, emoticonId);
    }

    /// <summary>
    /// An arm whose guard fails passes on to the next: a duel's result without PvpResult is tried
    /// as a survival result, and after that gives null, which drops the emoticon.
    /// </summary>
    private EmoticonChat? BubbleOf(bool isMine) => CurState switch
    {
        enemState.OnBattle when BattleUi => (isMine ? BattleUi.PlayerInfo : (UIHPBar?)BattleUi.EnemyPlayerInfo).OrNull()?.EmoChat,
        enemState.OnCutScene => isMine ? MyChat : EnemyChat,
        enemState.OnResult when Cache.Status.CurrentBattleMode == BattleMode.PvP && PvpResult is var result && result =>
            isMine ? result.myEmotionChat : result.enemyEmotionChat,
        enemState.OnResult when BattleUIManager.BaseScene.GetActiveForm<SurvivalResultForm>() is var result && result =>
            isMine ? result.myEmotionChat : result.enemyEmotionChat,
        _ => null,
    };

    private void ShowAlly(long sender, int emoticonId)
    {
        var index = PlayerManager.I.GetAllyIndex(sender);
        if (index < 0 || index >= AllyChat.Count) return;
        var (ally, name, level) = (Cache.Room.GetPlayer(sender)!, AllyName[index], AllyLevel[index]);
        AllyChat[index].SetEmoticon(emoticonId);
        (name.Text, level.Text) = (ForeignText.Line(ally.playerName), $"Lv.{ally.playerLevel}");
        // A new start replaces the wait that is running: emoticons at 0 and 1.5 seconds keep the
        // name until 3.5, as long as the bubble.
        AllyNameOffCor[index].Start(this, ShowName());

        IEnumerator ShowName()
        {
            name.Owner.IsActive = level.Owner.IsActive = true;
            yield return Wait.Seconds(EmoticonChat.Seconds);
            name.Owner.IsActive = level.Owner.IsActive = false;
        }
    }

    /// <summary>
    /// Names and levels of allies are not touched; their own routines hide them.
    /// </summary>
    private void HideOwnBubbles()
    {
        foreach (var bubble in AllyChat.Append(MyChat).Append(EnemyChat)) bubble.OffAll();
    }
}

namespace Game.Tutorial;

/// <summary>What the people of the camp say about a quest, with their portraits.</summary>
public class Tutorial_Popup_Dialogue : BaseDialog
{
    private const int FirstSpeaker = 1;
    private const string Npc1TextureName = "Face_NPC01", Npc2TextureName = "Face_NPC03";

    public Label nameLabel, subNameLabel, speakLabel;
    public SceneObject Cursor;
    public Picture NpcTexture;
    /// <summary>Brings a new speaker in.</summary>
    public Tween NpcAnimation;

    private readonly Typist typist = new();
    private Action? endCallback;
    private int? speaker;

    public override EPopUpType Type => EPopUpType.Tutorial_Popup_Dialogue;

    public static Tutorial_Popup_Dialogue? CreateTutorialPopupDialogue(List<l_QuestDialog> rows, Action? onClose)
    {
        var dialogue = Open<Tutorial_Popup_Dialogue>(EPopUpType.Tutorial_Popup_Dialogue);
        if (dialogue) dialogue.Initialize(rows, onClose);
        return dialogue;
    }

    public void Initialize(List<l_QuestDialog> rows, Action? onClose)
    {
        endCallback = onClose;
        StartRoutine(PlaySpeaking(rows));
    }

    public void OnTouch() => typist.Tap();

    public override void OnClose()
    {
        QuestHelper.SpeakDialogue = null;
        base.OnClose();
        RunOnce(ref endCallback);
    }

    private IEnumerator PlaySpeaking(List<l_QuestDialog> rows)
    {
        int? box = null;
        foreach (var row in rows)
        {
            yield return typist.WaitForTap();
            Cursor.IsActive = false;
            if (row.TextBoxId == box) speakLabel.Text += "\n";
            else BeginBox(row);
            box = row.TextBoxId;
            yield return typist.PlayTiping(speakLabel, LocalSwitch.GetQuestDialog(row.Text));
            Cursor.IsActive = true;
        }
        yield return typist.WaitForEnd();
        OnClose();
    }

    private void BeginBox(l_QuestDialog row)
    {
        (speakLabel.Text, nameLabel.Text) = ("", LocalSwitch.GetLocalTutorialMessage(row.Speaker).Text);
        if (row.Speaker == speaker) return;
        speaker = row.Speaker;
        UIHelper.ShowImage(NpcTexture, speaker == FirstSpeaker ? Npc1TextureName : Npc2TextureName);
        subNameLabel.Owner.IsActive = speaker == FirstSpeaker;
        NpcAnimation.Restart();
    }
}

namespace Game.Battle;

/// <summary>A speech bubble that shows a picture or a few words for a moment. Its template is commonui:EmoticonChat.</summary>
public sealed class EmoticonChat : Component
{
    public const float Seconds = 2;
    /// <summary>The kinds of <see cref="l_BattleEmoticon.EmoticonType"/>.</summary>
    public const int Picture = 0, Words = 1;

    public SceneObject Emoticon, Message;
    public Sprite EmoticonSprite;
    public Label MessageLabel;

    private readonly ExclusiveRoutine disableCo = new();

    public void Init() => OffAll();

    public void OffAll() => Emoticon.IsActive = Message.IsActive = false;

    /// <summary>Takes the place of what it shows, with all of its own time. An id that the table lacks changes nothing.</summary>
    public void SetEmoticon(int emoticonId)
    {
        if (l_BattleEmoticon.Find(emoticonId) is not { } row) return;
        BattleUISoundPlayer.PlayEmoticoniInfoSound(row.SoundName);
        if (row.EmoticonType == Words)
        {
            OffAll();
            Message.IsActive = true;
            MessageLabel.Text = LocalSwitch.GetLocalUIString(row.Text);
        }
        else if (row.EmoticonType == Picture)
        {
            OffAll();
            Emoticon.IsActive = true;
            EmoticonSprite.Picture = row.AssetName;
        }
        // The panel stays while bars are hidden: a bubble must not come back with its bar.
        disableCo.Start(BattleChatSingleton.NowBattleChat, HideLater());
    }

    private IEnumerator HideLater()
    {
        yield return Wait.Seconds(Seconds);
        if (this) OffAll();
    }
}

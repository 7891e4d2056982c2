namespace Game.Tutorial;

/// <summary>What a step of a lesson can wait for.</summary>
public enum LessonSignal { CompleteRpc, CloseToast, ShowForm }

/// <summary>A lesson. It stands in the template of the screen that starts it, with its steps.</summary>
public abstract class TutorialUIBase : Component
{
    public TutorialCode TutorialCode;
    public TutorialUIInfo TutorialInfo = new();
    public bool ShowTitle = true, ShowInfo = true;
    /// <summary>What in it is only practice.</summary>
    public UI_MESSAGE Info = UI_MESSAGE.LessonPretends;
    /// <summary>See <see cref="LessonSignal"/>. A step clears its own when it begins to wait.</summary>
    public bool CompleteRpc, CloseToast, ShowForm;

    protected static vt_Player Player => Cache.Me.SelectedPlayer!;

    public virtual void Play() => TutorialManager.I.PlayTutorial(this);
    public virtual void OnPrePlay(int step) { }
    /// <summary>However the lesson ends; its screen may be gone by then.</summary>
    public virtual void OnStopCallback() { }
    public virtual void OnFinishTitleAnimation() { }

    /// <summary>True while it is still to be played.</summary>
    public bool CheckTutorial() => !TutorialManager.I.CheckTutorial(TutorialCode);

    public void PlayIfDue()
    {
        if (!TutorialManager.I.IsPlaying && CheckTutorial()) Play();
    }

    public ref bool Flag(LessonSignal signal) =>
        ref signal == LessonSignal.CompleteRpc ? ref CompleteRpc : ref signal == LessonSignal.CloseToast ? ref CloseToast : ref ShowForm;

    /// <summary>A piece that exists only on the screen.</summary>
    /// <param name="number">Tells those of one lesson apart; no real piece has an id below zero.</param>
    public static vt_PlayerItem MakeWeaponTutorialData(int itemId, int number = 1)
    {
        var piece = vt_PlayerItem.CreateTutorialItem(Player.PlayerId, itemId, 1)!;
        (piece.ItemUiid, piece.OrigBaseStatValue) = (-number, piece.BaseStatValue);
        return piece;
    }

    /// <summary>A weapon of the same rank, and of the kind that the player has in his hands.</summary>
    protected static int AsInHand(int weaponId)
    {
        var held = Cache.Me.ListEquippedPlayerItem.Find(item => item.Item.MainCategory == ItemMainCategory.Weapon)?.Item.SubCategory;
        if (l_Item.Find(weaponId) is not { } row || row.SubCategory == held) return weaponId;
        return l_Item.List.Find(other => other.SubCategory == held && other.Rank == row.Rank)?.Id ?? weaponId;
    }

    protected static void Toast(UI_TUTORIAL text) => SimpleToastPopup.CreateSimpleToastPopup(text.Text());
}

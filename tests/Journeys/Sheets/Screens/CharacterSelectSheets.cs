/*
 * Shows the choice of a rider and the dialogs it leads to. StoodUpSheet opens the form, waits
 * until the man's seat is taken and lets Choose act on the seats. The remaining sheets need no
 * such wait and do their opening in a single Ask.
 */
namespace Journeys;

/// <summary>As the options open it, for a player who has one rider.</summary>
public sealed class CharacterSelectSheet : PromptSheet<CharSelectForm>
{
    protected override void Ask() =>
        ((CharSelectForm)Root.ShowFormType(EFormType.CharSelectForm, false)!).hasBackMainForm = true;
}

/// <summary>The rider who has stood up, and the card beside him.</summary>
public abstract class StoodUpSheet : ScreenSheet<CharacterNameInputPopup>
{
    protected override float Settling => 1.5f;

    public override IEnumerator Open()
    {
        var seats = (CharSelectForm)Root.ShowFormType(EFormType.CharSelectForm, false)!;
        // ShowFormType hands back the form before its seats are known to be filled, and Choose
        // needs a rider to act on.
        yield return Unseen(Wait.Until(() => seats.Man.IsTaken));
        Choose(seats);
    }

    protected abstract void Choose(CharSelectForm seats);
}

public sealed class CharacterChosenSheet : StoodUpSheet
{
    protected override void Choose(CharSelectForm seats) => seats.selectMan();
}

public sealed class CharacterNameSheet : StoodUpSheet
{
    protected override void Choose(CharSelectForm seats)
    {
        seats.womanMakeChar();
        // Shown throws when no popup is open, so womanMakeChar must have opened the name popup by
        // the time it returns.
        Shown.clickProfile();
    }
}

public sealed class CharacterDeleteSheet : PromptSheet<Popup_LabelMessageInput>
{
    protected override void Ask() =>
        ((CharSelectForm)Root.ShowFormType(EFormType.CharSelectForm, false)!).ClickManDeletePlayer();
}

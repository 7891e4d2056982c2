/// <summary>What the player's shots do to one opponent, shown where the opponent is.</summary>
public sealed class Tracking3DPanel : Component
{
    public enum GiveDamageType { iHeadshotHP = 1, iHeadshotShield, iInstantHP, iInstantShield, iDotHP, iDotShield }

    private static readonly string[] headshotVoices =
        ["UI_Head_V", "UI_Double_V", "UI_Triple_V", "UI_Crazy_V", "UI_Killer_V", "UI_Beast_V", "UI_Monster_V", "UI_Devil_V"];

    /// <summary>In the order of the kinds.</summary>
    public FightNumber[] Numbers;
    /// <summary>Praise for head shots in a row.</summary>
    public FightNumber HeadShotCombo;

    private readonly Dictionary<FightNumber, (Transform Target, Vec3 Offset)> followed = [];

    public void SetGiveDamageText(GiveDamageType type, int amount, Transform target, Vec3 offset) =>
        Show(Numbers[(int)type - 1], amount.ToString("N0"), target, offset);

    /// <param name="index">How many came before; the last praise is for all that follow.</param>
    public void SetHeadshotComboText(int index, Transform target, Vec3 offset)
    {
        index = Math.Min(index, headshotVoices.Length - 1);
        Show(HeadShotCombo, LocalSwitch.GetLocalUIString(UI_MESSAGE.BattleHeadShot1 + index), target, offset);
        SoundController.I.playOneShot("UI_Battle", headshotVoices[index], 0);
    }

    protected override void OnLateFrame()
    {
        foreach (var number in followed.Keys)
            if (number.IsShown) Place(number);
    }

    private void Show(FightNumber number, string text, Transform target, Vec3 offset)
    {
        followed[number] = (target, offset);
        number.Show(text);
        Place(number);
    }

    /// <summary>Where the target was last seen, once it is gone; out of the picture while it is behind the player.</summary>
    private void Place(FightNumber number)
    {
        var (target, offset) = followed[number];
        if (!target || !MainCamera.CanGetInstance()) return;
        var (seen, screen) = (MainCamera.I.camera.ToViewport(target.Position + offset), this.Above<InterfaceRoot>()!.Size);
        number.Transform.Parent!.LocalPosition = seen.Z > 0 ? new((seen.X - 0.5f) * screen.X, (seen.Y - 0.5f) * screen.Y) : new(0, -2 * screen.Y);
    }
}

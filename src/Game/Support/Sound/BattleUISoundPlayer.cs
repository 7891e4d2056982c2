namespace Game.Support;

/// <summary>The sounds of the player's controls, and the calls that praise him.</summary>
public static class BattleUISoundPlayer
{
    private const string bankName = "UI_Battle";

    private static readonly string[] headshotVoices =
        ["UI_Head_V", "UI_Double_V", "UI_Triple_V", "UI_Crazy_V", "UI_Killer_V", "UI_Beast_V", "UI_Monster_V", "UI_Devil_V"];

    public static void PlayReloadSound() => Play("UI_Arrow_Reload");
    public static void PlayArrowPickSound() => Play("UI_Arrow_Pick");
    public static void PlayCutsceneNameSound() => Play("UI_Cutscene_Name");
    public static void PlayEmoticoniInfoSound(string soundName) => Play(soundName);

    /// <param name="index">How many head shots came before.</param>
    public static void PlayHeadShotSound(int index) => Play(headshotVoices.ElementAtOrDefault(index) ?? "");

    private static void Play(string name) => SoundController.I.playOneShot(bankName, name, 0);
}

/*
 * Runs the game without a window and lets a Recording write what sounds to a file. Hear tries the
 * name as a sheet, then as a fight's setting if it holds an equals sign, then as a sound in the
 * banks, and hands over to Attend, Fight or Play. Each of these runs the host until its subject is
 * over, as the recording takes its samples frame by frame; then Hear ends the recording and prints
 * its report.
 */
using System.Globalization;
using Game.Tests.Battle.Fights;

namespace Journeys;

/// <summary>
/// Writes what the game sounds like, without a sound device: a sheet's scene, a fight that an ordinary archer plays to its end, or one
/// sound or section of music by its name.
/// </summary>
internal static class Hearing
{
    private const float AfterTheScene = 10, AfterTheSound = 0.5f, Patience = 400;

    /// <param name="how">A fight's settings; of a sound the values of its parameters; of a sheet the seconds that it goes on.</param>
    public static int Hear(string name, string[] how)
    {
        var path = Path.Combine(Stage.Artifacts, string.Join('-', how.Prepend(name)) + ".wav");
        using var host = Stage.Headless();
        Downloads.Pretend();
        using var recording = new Recording(path);
        // Just one value counts as seconds; with none or several the scene gets the usual 10.
        if (Registered<Sheet>.Make(name) is { } sheet) Attend(host, sheet, how is [var more] ? Number(more) : AfterTheScene);
        else if (name.Contains('=')) Fight(host, [name, .. how]);
        else if (Find(name) is { } sound) Play(host, sound, how);
        else
        {
            Console.Error.WriteLine($"There is no sound '{name}' in content/sounds.");
            return Stage.Unknown<Sheet>(name);
        }
        Console.WriteLine($"{recording.End()}\n{path}");
        return 0;
    }

    private static void Attend(HeadlessHost host, Sheet sheet, float longer)
    {
        if (sheet.Scene != "") Scenes.Load(sheet.Scene);
        var scene = Stage.Start(sheet.Show());
        host.Until(() => !scene.Running, "the end of the scene", Patience);
        // Seconds become frames at 30 a second: the usual 10 seconds are 300 frames.
        host.Run((int)(longer * 30));
    }

    private static void Fight(HeadlessHost host, string[] settings)
    {
        var hand = new Hand(host);
        var entry = Stage.Start(Stage.EnterGame());
        host.Until(() => !entry.Running, "the game", Patience);
        InGameConsole.Commands.Run($"fight {string.Join(' ', settings)}", static (_, _) => { });
        // Of four arrows one goes past him and one to his head.
        host.Until(() =>
        {
            if (GameStateManager.I.NowState == GameStateManager.GameState.RESULT) return true;
            var shots = Cache.Room.BattleFiredSkillList?.Count(shot => Cache.Room.IsMe(shot.sourceId)) ?? 0;
            // The count of own shots chooses the next goal: 0 gives the head, 1 and 2 the body, 3
            // a miss, and 4 the head again. A list not yet there counts as 0.
            hand.Goal = (shots % 4) switch { 0 => HitPoint.Head, 3 => HitPoint.None, _ => HitPoint.Body };
            hand.Move();
            return false;
        }, "the result", Patience);
        hand.Rest();
        host.Run((int)(AfterTheScene * 30));
    }

    private static (string Bank, string Name)? Find(string name)
    {
        foreach (var bank in SoundController.I.BankInfoList.Values)
            if (bank.Events.list.Find(sound => sound.assetName.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } sound)
                return (bank.BankName, sound.assetName);
        return null;
    }

    /// <summary>Music until it begins again, and a loop twice.</summary>
    private static void Play(HeadlessHost host, (string Bank, string Name) sound, string[] values)
    {
        var handle = SoundController.I.GetSoundEvent(sound.Bank, sound.Name);
        var one = World.Current.Sound.Instance(handle)!;
        // "speed=2" sets the parameter of that name, a bare "2" the parameter 0.
        foreach (var value in values)
            if (value.Split('=') is [var parameter, var set]) Mixer.SetParameter(handle, parameter, Number(set));
            else Mixer.SetParameter(handle, 0, Number(value));
        var recipe = one.Source.Recipe;
        Mixer.SetVolume(handle, sound.Bank.StartsWith("BGM_") ? OptionInfo.I.BGMVolume : OptionInfo.I.FXSVolume);
        Mixer.Start(handle);
        host.Until(() => one.State == SoundState.Playing, "the sound", Patience);
        // Sixteen bars of 2 seconds run 960 frames. A single sound of 3 seconds at pitch 1.5 takes
        // 2, and with the half second after it 75 frames.
        host.Run((int)(30 * (recipe.Music is { } music ? music.SecondsPerBar * BarsUntilAgain(music, one.WantedSection)
            : recipe.Loops ? recipe.Length * 2 : recipe.Length / one.Pitch + AfterTheSound)));
    }

    private static int BarsUntilAgain(MusicRecipe music, float wanted)
    {
        // Add returns false at the first bar heard before, which ends the loop. Bars 0, 1, 2, 3
        // and then 1 again give 4, so an opening that is not repeated counts too.
        var heard = new HashSet<(int, int)>();
        for (var place = MusicPlace.Start(music, wanted); heard.Add((place.Section, place.Bar)); place.NextBar(music, wanted)) { }
        return heard.Count;
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}

/*
 * Shows sheets on a headless host and collects whatever breaks the shared rules as lines of text.
 * Run picks the sheets and turns the number of flaws into an exit code. Look handles one sheet in
 * one language, with a new Walk inside StaticState.Apart, and filters the list that Through and
 * its helpers fill. Through must show the sheet before it inspects, and leaves it only at the very
 * end.
 */
namespace Journeys;

/// <summary>
/// Opens sheets without a window and holds them to what all screens share: see <see cref="Inspection"/>. Each is looked over in all shapes
/// of the window; those of the lobby once more as a newcomer sees them, and in another language.
/// </summary>
internal sealed class Walk : IDisposable
{
    private const float Patience = 240;
    private const int FramesToLeave = 45;

    private readonly HeadlessHost host = Stage.Headless();
    private readonly Inspection inspection = new();
    private readonly List<string> flaws = [];

    /// <summary>
    /// Prints the flaws of the sheets that have one of the words in their names; "=NAME" is exactly that one. "th" is a language.
    /// </summary>
    public static int Run(string[] asked)
    {
        // Only a word without capitals can be a language: "th" is one, while "TH" stays part of a
        // sheet's name.
        var languages = asked.Where(word => word.All(c => !char.IsUpper(c)) && Enum.TryParse<LocalLanguage>(word, true, out _)).ToList();
        var words = asked.Except(languages).ToArray();
        var names = Stage.SheetsWith(words);
        if (names.Count == 0) return Stage.Unknown<Sheet>(string.Join(' ', words));
        var found = 0;
        // Without a language FlawsOf makes its own sheets and adds the newcomer's pass; with
        // languages, each gets a new sheet and that pass is left out.
        foreach (var name in names)
            foreach (var flaw in languages.Count == 0 ? FlawsOf(() => Registered<Sheet>.Make(name)!)
                : languages.SelectMany(language => Look(Registered<Sheet>.Make(name)!, Enum.Parse<LocalLanguage>(language, true))))
            {
                Console.WriteLine($"{name}: {flaw}");
                found++;
            }
        Console.WriteLine($"{names.Count} sheets, {found} flaws");
        return found == 0 ? 0 : 1;
    }

    private static List<string> FlawsOf(Func<Sheet> make)
    {
        var flaws = Look(make(), LocalLanguage.EN);
        if (make() is not LobbySheet again) return flaws;
        again.IsForNewcomer = true;
        // Except compares whole texts, so a flaw whose wording changes with the language is listed
        // for both passes.
        return [.. flaws, .. Look(again, LocalLanguage.KO).Except(flaws).Select(flaw => $"(new, ko) {flaw}")];
    }

    public void Dispose()
    {
        inspection.Dispose();
        host.Dispose();
    }

    public static List<string> Look(Sheet sheet, LocalLanguage language) => StaticState.Apart<List<string>>(() =>
    {
        Stage.Language = $"{language}";
        try
        {
            using var walk = new Walk();
            walk.Through(sheet);
            // A text in Meant hides every flaw that contains it, so a short one can hide more than
            // intended.
            return [.. walk.flaws.Distinct().Where(flaw => !sheet.Meant.Any(flaw.Contains))];
        }
        catch (EngineException fault)
        {
            // The message replaces the flaws found up to then, and Meant does not filter it.
            return [fault.Message];
        }
    });

    private void Through(Sheet sheet)
    {
        Downloads.Pretend();
        Window.Resize(sheet.Size.Width, sheet.Size.Height, false);
        if (sheet.Scene != "") Scenes.Load(sheet.Scene);
        Play(sheet.Show());
        AwaitPlaces();
        flaws.AddRange(sheet.Shows.Where(type => !IsShown(type)).Select(type => $"{type.Name} is not in the picture"));
        flaws.AddRange(inspection.Flaws());
        if (sheet.Size == Stage.Usual)
        {
            foreach (var (width, height) in Stage.Shapes)
            {
                Window.Resize(width, height, false);
                host.Run(2);
                AwaitPlaces();
                // The brackets build the list before AddRange changes flaws, which Except reads
                // lazily. Earlier shapes' entries carry a prefix, so a flaw missing at the usual
                // size is reported for each shape that has it.
                flaws.AddRange([.. inspection.Flaws().Except(flaws).Select(flaw => $"({width}x{height}) {flaw}")]);
            }
        }
        if (sheet is ScreenSheet { BackLeaves: true } screen) ComeAndGo(screen);
    }

    /// <summary>The first visit may fill pools; the second must leave nothing more.</summary>
    private void ComeAndGo(ScreenSheet screen)
    {
        if (!Leaves(screen)) return;
        // Counted after the first visit has ended, so that what it left in pools belongs to the
        // baseline.
        var before = host.Census();
        Play(screen.Visit());
        if (!Leaves(screen)) return;
        if (host.Census() is var after && after != before) flaws.Add($"a second visit turns {before} into {after}");
        flaws.AddRange(World.Current.Sound.Instances.Where(GoesOn).Select(sound => $"{sound.Source.Path} goes on after it"));

        // Endless sounds must stop with the screen, except those from banks whose type starts with
        // BGM_.
        static bool GoesOn(SoundInstance sound) =>
            sound is { State: SoundState.Playing, Source.Recipe.IsEndless: true } && !sound.Source.Bank.Recipe.Type.StartsWith("BGM_");
    }

    private bool Leaves(ScreenSheet screen)
    {
        host.Key(Key.Escape);
        host.Run(FramesToLeave);
        // The first type in Shows stands for the whole screen, so it must be the one that Back
        // removes.
        if (!IsShown(screen.Shows[0])) return true;
        flaws.Add($"Back does not leave {screen.Shows[0].Name}");
        return false;
    }

    /// <summary>Bars of companions that change places cross each other.</summary>
    private void AwaitPlaces() => host.Until(() => Scenes.First<UIAllyPlayerHPBarContainer>() is not { } party
        || party.AllBelow<UIAllyPlayerHPBar>().All(bar =>
            party.allyPlayerPos.Any(place => place.LocalPosition == bar.Transform.LocalPosition)), "the companions' places", Patience);

    private void Play(IEnumerator steps)
    {
        var routine = Stage.Start(steps);
        host.Until(() => !routine.Running, "the end of the sheet", Patience);
        host.Run();
    }

    /// <summary>
    /// Compares exact types: a component of a derived class does not count as shown.
    /// </summary>
    private static bool IsShown(Type type) => Scenes.All<Component>().Any(part => part.GetType() == type);
}

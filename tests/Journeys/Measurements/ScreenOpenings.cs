using System.Diagnostics;
using System.Globalization;

namespace Journeys;

/// <summary>
/// A player of some weeks goes from the main screen to one screen after the other, twice, on the server of the tests.
/// The slowest counts; all times stand in artifacts/openings.txt.
/// </summary>
public abstract class ScreenOpenings(string name, double limit, int round) : Measurement(name, "ms", limit)
{
    public static readonly EFormType[] Screens =
    [
        EFormType.PVEChapterForm, EFormType.InventoryForm, EFormType.ItemBookForm, EFormType.MaterialEditForm, EFormType.SkillForm,
        EFormType.ShopNewForm, EFormType.ExchangeForm, EFormType.PassForm, EFormType.ChallengeForm, EFormType.PatrolHuntForm,
        EFormType.PostForm, EFormType.ArenaInfoForm, EFormType.AdventureForm, EFormType.FriendForm, EFormType.GuildForm,
        EFormType.RankingForm, EFormType.OptionForm,
    ];

    public override double Take()
    {
        List<double>[] rounds = [[], []];
        Stage.InWindow("", Steps());
        if (rounds[1].Count < Screens.Length) return double.PositiveInfinity;
        File.WriteAllLines(Path.Combine(Stage.Artifacts, "openings.txt"), Screens.Select(
            (screen, i) => string.Create(CultureInfo.InvariantCulture, $"{screen}: {rounds[0][i]:0} ms, again {rounds[1][i]:0} ms")));
        return rounds[round].Max();

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return new LobbyPlaceOnlineSheet().Show();
            foreach (var times in rounds)
                foreach (var screen in Screens)
                    yield return Visit(screen, times);
        }
    }

    public static IEnumerator Visit(EFormType screen, List<double> times)
    {
        yield return Wait.RealSeconds(0.5f);
        var watch = Stopwatch.StartNew();
        UIManager.BaseScene!.ShowFormType(screen, false);
        do yield return null;
        while (UIManager.I.IsLoadingView());
        times.Add(watch.Elapsed.TotalMilliseconds);
        yield return Wait.RealSeconds(0.5f);
        UIManager.BaseScene.ShowFormType(EFormType.LobbyMainForm2, true);
    }
}

public sealed class FirstOpenings() : ScreenOpenings("first opening of a lobby screen (the slowest)", 300, round: 0);

public sealed class SecondOpenings() : ScreenOpenings("second opening of a lobby screen (the slowest)", 100, round: 1);

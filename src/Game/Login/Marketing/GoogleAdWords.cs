namespace Game.Login;

/// <summary>Reports to the network whose adverts lead players to the game, on phones that have its reporters.</summary>
public sealed class GoogleAdWords : MarketingBase
{
    private const string ConvertionId = "319039450", TrackingId = "958554772", RemarketingKey = "ujcfyy_ptff_yaujepr";
    private const string Package = "com.google.ads.conversiontracking.", Report = ".reportWithConversionId";

    /// <summary>What the network calls a step: on Android and on iOS, each for a game that is just being opened and otherwise.</summary>
    private static readonly Dictionary<ActionName, string[]> labels = new()
    {
        [ActionName.Open] = ["t_P3WYb72TpO5rvwkzX", "d3X7MBsq8baR1lnpfnX", "CqUhXEwZfuaF8jltmvT", "6yKZSJ9vfJqL0ajfvtQ"],
        [ActionName.Login] = ["EASYPX1KtogD7nljfsP", "EASYPX1KtogD7nljfsP", "v6wOYH-FybdT7tblskO", "v6wOYH-FybdT7tblskO"],
        [ActionName.Nickname] = ["zC66WA-SacxN7nevvfL", "zC66WA-SacxN7nevvfL", "EwKDQVIS5yaI4ltxvaP", "EwKDQVIS5yaI4ltxvaP"],
        [ActionName.Purchase] = ["CuPVPRWTjkfT7ixhgvI", "CuPVPRWTjkfT7ixhgvI", "rjkZDALK23wU7rkztqC", "rjkZDALK23wU7rkztqC"],
        [ActionName.TutorialEnd_Battle] = ["x9zOFZt38KkI1wjqieW", "x9zOFZt38KkI1wjqieW", "ATGdDMtdyyqN0ymysqX", "ATGdDMtdyyqN0ymysqX"],
    };

    /// <summary>The reporters, called by their full names. They know the running program by themselves.</summary>
    internal static INativePort? Reporters { get; set; }

    public static string GetLabelForAOS(ActionName action, bool isOpening) => LabelOf(action, isOpening ? 0 : 1);
    public static string GetLabelForIOS(ActionName action, bool isOpening) => LabelOf(action, isOpening ? 2 : 3);

    /// <summary>Purchases are the store's to report.</summary>
    public override void UserAction(ActionName action, params string[] arguments)
    {
        if (action == ActionName.Purchase) return;
        Convert();
        var step = new Dictionary<string, string> { [RemarketingKey] = $"{action}" };
        Reporters?.Call(Package + "AdWordsRemarketingReporter" + Report, TrackingId, step);
        if (action == ActionName.Open) Convert();

        void Convert() =>
            Reporters?.Call(Package + "AdWordsConversionReporter" + Report, ConvertionId, GetLabelForAOS(action, false), "0.00", true);
    }

    private static string LabelOf(ActionName action, int column) => labels.TryGetValue(action, out var row) ? row[column] : "";
}

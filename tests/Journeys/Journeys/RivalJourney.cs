using Game.Tests.Battle.Duels;

namespace Journeys;

/// <summary>One side of <see cref="TwoProgramsTests"/>: a new player goes from the title into the arena, fights, and comes home.</summary>
internal sealed class RivalJourney(string name) : LobbyJourney
{
    /// <summary>The line that a program prints of its match.</summary>
    public static string Report(bool isWin, RoomCache state) =>
        (isWin ? "Won: " : "Lost: ") + string.Concat(state.BattlePlayerList!.Select(one => $"{one.playerName} {one.Status!.health}; "));

    private static List<c_BattleFiredSkill> Hits => Cache.Room.BattleFiredSkillList.FindAll(shot => !shot.hitPoint.IsMissed());

    public override IEnumerator Play()
    {
        yield return PassTitle();
        yield return MakeRider(name);
        yield return PassGreetings();
        yield return Until(static () => Cache.Me.LOBBYINITCOMPLETE, "the lobby's last answer");
        CutSceneManager.I.SkipsBattleScenes = true;
        yield return Press("UI_Arena_Button_PVP");
        yield return Press("UI_Lobby_Battle_Start");
        yield return Until(() => UIManager.I.GetScene<BattleSceneUI>().OrNull()?.BattleTimer.IsTimerStarted == true, "the duel");

        // However unevenly the two run, neither wins before the other has hit him.
        yield return ShootUntil(static () => Hits.Exists(shot => Cache.Room.IsMe(shot.sourceId)));
        yield return Until(static () => Hits.Exists(shot => !Cache.Room.IsMe(shot.sourceId)), "the other's arrow");
        yield return ShootUntil(static () => !ClientBattleController.CheckIsBattleState());
        yield return Until(static () => Scenes.First<PVPResultForm>(), "the result");
        Console.WriteLine(Report(Cache.Room.isWin, Cache.Room));

        var result = Scenes.First<PVPResultForm>()!;
        yield return Until(result.TellOn, "the end of the telling");
        yield return Press("bottomObj/Lobby");
        yield return Until(() => Scenes.First<LobbyMainForm>() && !LoadingViewerUtil.IsBattleLoading, "the lobby");
    }

    private static IEnumerator ShootUntil(Func<bool> test)
    {
        AutoAttack.I.PlayAutoAttack(true);
        yield return FightMeasurement.Aim(test);
        AutoAttack.I.PlayAutoAttack(false);
    }
}

/*
 * Photographs how an offline duel begins and how it ends; the sealed classes choose the loader's
 * settings, the aim, the winning scene and the winner's health. Opening leaves a filming routine
 * running beside the sheet for as long as a CutSceneSystem exists. Play then waits for the fight,
 * brings the loser down to his last point of health, and films the way out of the battle. With an
 * aim the opponent is the loser; without one it is the player, who does not shoot.
 */
namespace Journeys;

using static AnimationControllerType;
using GameState = GameStateManager.GameState;

/// <summary>The opening and the ending of a duel, as a series of pictures. The first arrow that hits decides it.</summary>
/// <param name="lastShot">Where the player aims; none: he lets the opponent win.</param>
public abstract class DuelFilmsSheet(OfflineProxyBattleLoader fight, HitPoint? lastShot, AnimationControllerType pose = default)
    : MomentSheet
{
    /// <summary>
    /// Switches the cutscenes on in the very loader that the subclass passed in, so no subclass has
    /// to ask for them.
    /// </summary>
    protected override OfflineProxyBattleLoader Fight
    {
        get
        {
            fight.CutScenes = 1;
            return fight;
        }
    }

    /// <summary>The share of it that a winning opponent has left behind a broken shield; none: he is unhurt.</summary>
    protected virtual float? WinnersHealth => null;

    protected override IEnumerator Opening()
    {
        // Chosen before the wait, and for a won duel alone; a lost one leaves the room's own
        // choice as it is.
        if (lastShot is not null) Cache.Room.randAnimContType = pose;
        yield return Wait.Until(() => Scenes.First<CutSceneSystem>());
        GameManager.I.StartRoutine(FilmWhile(() => Scenes.First<CutSceneSystem>(), 0.7f));
    }

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting);
        var loser = (lastShot is null ? Cache.Room.Me : Cache.Room.Enemy)!.Status!;
        (loser.health, loser.shield) = (1, 0);
        // Runs after the loser is weakened and concerns the opponent only, so it suits the sheets
        // without an aim. A share of 0.1 turns 505 health into 50, as the cast drops the fraction.
        if (WinnersHealth is { } share)
            (Cache.Room.Enemy!.Status!.health, Cache.Room.Enemy.Status.shield) = ((int)(Cache.Room.Enemy.Status.health * share), 0);
        if (lastShot is { } part) yield return KeepShooting(part);
        yield return Wait.Until(() => !IsFighting);
        yield return FilmWhile(() => GameStateManager.I.NowState is GameState.PLAY_TO_ENDING or GameState.BATTLE, 0.4f);
        yield return Wait.Seconds(1);
        BattleChatSingleton.NowBattleChat.OnEmoticonButton(3);
        BattleChatSingleton.NowBattleChat.BattleEmoticonNoti(Cache.Room.Enemy!.playerId, 10);
        yield return Film(1.5f);
    }
}

public sealed class DuelWonFilmsSheet() : DuelFilmsSheet(new() { Duel = 1 }, HitPoint.Head, CUT_SCENE_PVP_WIN_RAND1);

public sealed class DuelMountFilmsSheet() : DuelFilmsSheet(new() { Duel = 3 }, HitPoint.HorseBody, CUT_SCENE_PVP_WIN_RAND2);

public sealed class DuelCrossbowFilmsSheet()
    : DuelFilmsSheet(new() { Duel = 2, OverrideMyWeapon = 21057, OverrideMyCharacter = BodyType.Small },
        HitPoint.Body, CUT_SCENE_PVP_WIN_RAND3);

public sealed class DuelLostFilmsSheet() : DuelFilmsSheet(new() { Duel = 6 }, null);

public sealed class DuelNarrowlyLostFilmsSheet() : DuelFilmsSheet(new() { Duel = 4 }, null)
{
    protected override float? WinnersHealth => 0.1f;
}

/// <summary>Both carry hand crossbows.</summary>
public sealed class DuelPairsFilmsSheet() : DuelFilmsSheet(new() { Duel = 5, Arena = 5, OverrideMyWeapon = 21095 }, null)
{
    protected override float? WinnersHealth => 0.5f;
}

public sealed class DuelPairWonFilmsSheet()
    : DuelFilmsSheet(new() { Duel = 7, OverrideMyWeapon = 21095 }, HitPoint.Body, CUT_SCENE_PVP_WIN_RAND1);

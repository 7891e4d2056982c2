namespace Game.Battle;

/// <summary>
/// What is said while a great beast or giant fights: the lines of SpeechMessage.txt that scripts here use. Servers may name others.
/// </summary>
public enum Speech
{
    FightsInEarnest = 1, HoldOnToYourSaddle = 2, GetsNoFaster = 3, SomethingHeavyComes = 4, BothStrikeHarder = 5, PutsAllIntoThis = 6,
    HasSeenYou = 7, TakesADeepBreath = 8, LooksForEasyPrey = 9, GathersAllItsStrength = 11, IsAwake = 12, NowIsYourChance = 13,
    HoldsStill = 14, BreakAPart = 15, StopItOrSitItOut = 16, HasChosenOneOfYou = 17, YouAreOnItsLand = 18, HoldOn = 19,
    FasterAndFaster = 20, ArrowsHaveRousedIt = 21, HereItComes = 22, InterruptedItRages = 23, WatchForItsMark = 24, GathersForABlow = 25,
    ShakesWithFury = 26, StopThisOne = 29, RearsUp = 30, FreezeThenBreakAPart = 31, DigsUpTheRoad = 32, BreathesInTheWinter = 33,
    IceIsOff = 34, RoofWillFall = 35, AwakeAndBurning = 36, BreathIsPoison = 37, LookOutAbove = 38, PlatesAreOff = 39, IsOnItsGuard = 40,
    CrushingBlowComes = 41, ArrowsHardlyHurt = 42, HitTheMarkFirst = 43, BreakTheRimFirst = 45, RimHoldsTheSun = 47, IsUpAgain = 49,
    LeaveItsWeakPoint = 51, CannotMove = 52, HardlyFeelsThat = 53, CriesOut = 54, DropsItsGuard = 55, IsOnItsGuardAgain = 56, SunIsHit = 57,
    SunComesDown = 58, NearlyDropsTheSun = 59, MindYourEyes = 60, SandEverywhere = 61, IsWornOut = 62, NextBlowTakesLonger = 63,
}

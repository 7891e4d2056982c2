namespace Game.Battle;

public enum ShakeStyle { None, BodyHit, KnockBack = 3, HorseHit, UnstableAim, Attack, AI, Buff }

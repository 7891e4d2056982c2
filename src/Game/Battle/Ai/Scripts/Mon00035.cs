namespace Game.Battle;

using static Speech;

/// <summary>The guarded giant against a party: all but its first skill strike everybody.</summary>
public sealed class Mon00035 : Mon00034
{
    protected override int Deffence_Buff => 31047;

    protected override void CastGreatSkill(int slot) => CastAtAll(slot, Rest);

    protected override void ShowGuardDown()
    {
        MActionChangeSkyBox(0);
        MActionSpeech(DropsItsGuard);
    }
}

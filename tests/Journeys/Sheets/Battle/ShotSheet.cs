namespace Journeys;

/// <summary>
/// An arrow on its way, in the middle of a fight. SKILL picks the slot it comes from, FLOWN says for how many milliseconds it has flown.
/// </summary>
public sealed class ShotSheet : GameSheet
{
    protected override IEnumerator ShowGame()
    {
        l_Item.IntegrateData();
        l_Item.LoadDictionary();
        PlayerEntry.SignIn();
        StageStart.Begin(l_Stage.Find(1)!, failure => throw failure);
        yield return Wait.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE);
        if (Number("SKILL", 0) is var slot and > 0) BattleUIManager.BaseScene.SkillSlot.ActiveSkill(slot);
        AutoAttack.I.PlayAutoAttack(true);
        yield return Wait.Until(() => GameManager.I.IsPulling);
        yield return Wait.Until(() => !GameManager.I.IsPulling);
        // Software drawing makes few pictures in the time of a flight.
        Clock.Scale = 0.3f;
        yield return Wait.Seconds(Number("FLOWN", 100) / 1000f);
        Clock.Scale = 0;
    }

    private static int Number(string name, int other) => int.Parse(Environment.GetEnvironmentVariable(name) ?? $"{other}");
}

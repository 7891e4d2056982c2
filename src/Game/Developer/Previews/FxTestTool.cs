namespace Game.Developer;

/// <summary>Puts the battle's effects before the player's eyes, or throws them at him, and freezes the fight to look at them.</summary>
public sealed class FxTestTool : DeveloperPanel
{
    private const string Bundle = SystemResourcePath.SceneBattleAssetBundle;
    /// <summary>Most effects are drawn for four sizes of whom they strike.</summary>
    private const string SizeOfARider = "_B";
    private const float Distance = 10, Radius = 1.5f, Speed = 8;

    private readonly List<SceneObject> shown = [];
    private int chosen;
    private long reverb;

    public override string Title => "Effects";

    private static string[] Names =>
        [.. l_Effect.List.SelectMany(row => new[] { row.Hit, row.Headhit }).Where(name => !string.IsNullOrEmpty(name)).Distinct()];

    protected override void Fill(Page page)
    {
        var isFight = UIManager.I.GetScene<BattleSceneUI>().Alive();
        if (reverb != 0 && !isFight) ReverbControl();
        if (Camera.Main == null || !isFight && !HumanScenePreviewer.IsHere)
        {
            page.Text("They are shown in a fight, or beside a figure");
            return;
        }
        var names = Names;
        page.Value("Effect", names[chosen]);
        if (page.Buttons("Last", "Next") is var step and >= 0) chosen = (chosen + (step == 0 ? names.Length - 1 : 1)) % names.Length;
        var pressed = page.Buttons("Show", "Throw", "Clear");
        if (pressed is 0 or 1) Show(names[chosen], pressed == 1);
        else if (pressed == 2) Clear();
        if (isFight && page.Toggle("Claps, to hear the hall's echo", reverb != 0) != (reverb != 0)) ReverbControl();
        if (isFight && page.Button(GamePauseControl.IsPaused ? "Resume" : "Pause")) Pause(!GamePauseControl.IsPaused);
    }

    public void Show(string name, bool isThrown)
    {
        var eyes = Camera.Main!.Transform;
        var effect = SceneObjectAllocator.AllocatePool(name + SizeOfARider, Bundle, null).OrNull()
            ?? SceneObjectAllocator.AllocatePool(name, Bundle, null);
        if (!effect) return;
        effect.Transform.Position = eyes.Position + eyes.Forward * Distance + EngineRandom.InBall * Radius;
        shown.Add(effect);
        if (isThrown) effect.Add<TargetMoveTest>().Veclocity = Speed;
    }

    protected override void OnClosed()
    {
        Clear();
        if (reverb != 0) ReverbControl();
        if (GamePauseControl.IsPaused) Pause(false);
    }

    private void ReverbControl() =>
        reverb = reverb == 0 ? SoundController.I.playSound("UI_Battle", "Reverb", 2, Vec3.Zero, true) : SoundBankHelper.End(reverb);

    private void Clear()
    {
        foreach (var effect in shown)
            if (effect) effect.Destroy();
        shown.Clear();
    }

    private static void Pause(bool isPaused)
    {
        if (isPaused)
        {
            GamePauseControl.I.Pause();
            return;
        }
        GamePauseControl.I.Resume();
        GamePauseControl.I.Clear();
    }
}

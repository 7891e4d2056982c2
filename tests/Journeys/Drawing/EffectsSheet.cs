namespace Journeys;

/// <summary>Effects a moment after they began, in the dusk of the meadow. EFFECTS picks others, MOMENT another time: "FX_Hit_Ice_A FX_Rebirth".</summary>
public sealed class EffectsSheet : Sheet
{
    private const int InRow = 6;
    private const string Usual = """
        FX_Hit_Arrow_A FX_Hit_Head_A FX_Hit_Heavy_A FX_Hit_Piercing_A FX_Hit_Fire_A FX_Hit_Ice_A
        FX_Hit_Lightning_A FX_Hit_Poison_A FX_Hit_Shield_A FX_Use_Heal_A FX_Use_Shield_A FX_Use_Spur_A
        FX_Use_Decoy_A FX_Use_ArrowRain_A FX_weakpvp FX_Hit_Stun FX_Sprint FX_Rebirth
        """;

    public override IEnumerator Show()
    {
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var names = (Environment.GetEnvironmentVariable("EFFECTS") ?? Usual).Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < names.Length; i++)
        {
            var effect = Figures.Find<Template>("scenebattle:" + names[i]).Copy();
            effect.Transform.Position = new Vec3((i % InRow - (InRow - 1) / 2f) * 2.6f, 6.6f - i / InRow * 2.5f, 0);
        }
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.FieldOfView) = (true, 45);
        camera.Transform.Position = new Vec3(0, 4.3f, -10.5f);
        // Slowly, so that slow frames do not step over a short flash.
        Clock.Scale = 0.05f;
        yield return Wait.Seconds(float.Parse(Environment.GetEnvironmentVariable("MOMENT") ?? "0.08"));
        Clock.Scale = 0;
    }
}

namespace Game.Battle;

/// <summary>Lights up the breakable part that the aim rests on.</summary>
public sealed class PlayerShaderEffect : Component
{
    private const float PlainOutline = 0.05f, AimedTint = 0.2f;

    private Collider? activeShaderCollider;

    /// <summary>A part without a mesh only ends the light of the one before.</summary>
    public void ShowAimShaderEffect(Collider partCollider)
    {
        if (partCollider == activeShaderCollider || CutSceneManager.I.IsPlaying || BattleStartCutSceneManager.I.IsPlayingOpening) return;
        HideAimShaderEffect();
        var look = DrawCustomSetting.PVEAimSelect;
        Paint(activeShaderCollider = partCollider, look.OutlineColor, look.OutlineSize, look.TintColor, AimedTint);
    }

    public void HideAimShaderEffect()
    {
        if (activeShaderCollider && activeShaderCollider.IsOn) Paint(activeShaderCollider, Colour.Black, PlainOutline, Colour.White, 0);
        activeShaderCollider = null;
    }

    private static void Paint(Collider part, Colour line, float width, Colour tint, float tinted)
    {
        if (part.Get<MeshRenderer>().OrNull()?.Material is var material && !material) return;
        material.Set(ShaderPropertyIDs._linecolor, line);
        material.Set(ShaderPropertyIDs._outline, width);
        material.Set(ShaderPropertyIDs._TintColor, tint);
        material.Set(ShaderPropertyIDs._AddTint, tinted);
    }
}

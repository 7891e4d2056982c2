namespace Engine;

/// <summary>
/// What interface and picture agree on. The shader "Interface" gives texture × vertex colour, times the red of <c>_AlphaMap</c> (white when
/// none), with no depth test or writing. It cuts at a view: with p = world.xy × <see cref="View"/>.zw + <see cref="View"/>.xy, alpha is
/// multiplied by clamp(min((1 - |p.x|) × <see cref="Edge"/>.x, (1 - |p.y|) × <see cref="Edge"/>.y), 0, 1). The kit sets both on every
/// material that it draws with. <c>_AlphaMap</c> is read at (uv - _ClipRange.xy) × _ClipArgs.xy; both are (0, 0) and (1, 1) unless set.
/// </summary>
internal static class InterfaceShader
{
    public const string Name = "Interface";
    public static readonly int View = Names.Hash("_View"), Edge = Names.Hash("_ViewEdge");
    /// <summary>For what no panel cuts.</summary>
    public static readonly Vec4 Everything = new(0, 0, 0, 0), Hard = new(1e6f, 1e6f, 0, 0);
}

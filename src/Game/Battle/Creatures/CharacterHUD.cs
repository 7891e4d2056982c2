/// <summary>The player's own arms and weapon.</summary>
public sealed class CharacterHUD : Component
{
    public LinkPoint linkPointArrow;
    public ModelShadowController? shadowCtrler { get; set; }

    public void Attach(CharacterPartsData part) => throw new NotImplementedException();
}

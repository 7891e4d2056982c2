/// <summary>The looks on a rider's face.</summary>
public sealed class PlayerAnimationFacial : Component
{
    public ClipPlayer? FaceAnimationComp { get; set; }

    public void OnSetFaceAnimationComp() => throw new NotImplementedException();
}

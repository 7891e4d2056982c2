public sealed partial class OptionInfo
{
    partial void SetShadows(bool areReal) =>
        ShadowManager.I.SetShadowTypeAll(areReal ? ShadowManager.ShadowControlType.RealShadow : ShadowManager.ShadowControlType.BlobShadow);
}

public sealed class ModelShadowController : Component
{
}

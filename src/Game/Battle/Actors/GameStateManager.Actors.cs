public sealed partial class GameStateManager
{
    partial void TellActors(GameState state) => PlayerManager.I.OnChangeGameState(state);
}

namespace Game.Core;

/// <summary>How far the battle has come.</summary>
public sealed class GameStateManager : Singleton<GameStateManager>
{
    public enum GameState
    {
        NONE, MAIN_CONTROLLER, INIT, INIT_COMPLETE, LOADING, JOIN_COMPLETED, LOAD_COMPLETED, READY_AND_WAIT, ALL_READY,
        READY_AND_WAIT_COMPLETED, PLAY_TO_OPENING, PLAY_TO_OPENING_COMPLETED, MATCHING_READY, MATCHING, WAIT_TO_READY, READY, WAIT_TO_START,
        BATTLE_START, BATTLE, PLAY_TO_ENDING, PLAY_TO_ENDING_COMPLETED, WAIT_TO_RESULT, RESULT, END_TO_BATTLE, GOTO_LOBBY,
        GOTO_MATCH, DESTROYED,
    }

    /// <summary>Setting it tells nobody: see <see cref="ChangeState"/>.</summary>
    public GameState NowState { get; set; }

    public void ChangeState(GameState state)
    {
        if (state == NowState) return;
        NowState = state;
        PlayerManager.I.OnChangeGameState(state);
    }
}

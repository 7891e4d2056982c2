public partial class GamePause
{
    static partial void GiveUp() => MainStorage.ClientBattleController?.TryPveSingleEnd();
}

/*
 * Makes saving fail through a whole fight and follows the message about it: held back while
 * loading and fighting, shown on the result, and shown again when the player wants to quit.
 */
using Game.Tests.Battle.Duels;

namespace Game.Tests.Battle.Fights;

public sealed class FullDiskTests : DuelTest
{
    [Fact]
    public void What_cannot_be_saved_is_told_where_it_is_read_and_before_quitting()
    {
        EnterLobby();
        Directory.Delete(SavedAccount.Folder, true);
        // A file of that name keeps the folder from being created, so saving fails until it is
        // deleted.
        File.WriteAllText(SavedAccount.Folder, "in the folder's place");
        PressStart(1);
        Host.Until(() => LoadingViewerUtil.IsBattleLoading, "the loading screen");
        AwaitFight();
        Host.Run(60);
        Assert.False(Scenes.First<SimpleToastPopup>());
        Win();
        Host.Until(() => Scenes.First<SimpleToastPopup>(), "the message on the result");
        Host.Until(() => !Scenes.First<SimpleToastPopup>(), "its end");
        GoToLobby();
        Host.CloseWindow();
        Assert.True(GameClosePopup.closePopup!.Unsaved.Owner.InScene);

        File.Delete(SavedAccount.Folder);
        // As in a paused fight.
        Clock.Scale = 0;
        Host.Until(() => !GameClosePopup.closePopup.Unsaved.Owner.InScene, "room on the disk", 2);
        GameClosePopup.closePopup.OnClose();
        Host.CloseWindow();
        Assert.True(Host.HasQuit);
        // The victory won while nothing could be saved has reached the disk after all.
        Assert.Equal(1, new AccountFile(SavedAccount.Folder).Load().Selected.LastStage.StageId);
    }
}

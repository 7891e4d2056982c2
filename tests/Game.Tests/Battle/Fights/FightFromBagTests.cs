/*
 * Opens the inventory in the lobby, starts a stage from there and checks that the player's model
 * outlives the FittingRoom, which must be gone.
 */
namespace Game.Tests.Battle.Fights;

public class FightFromBagTests : FightTest
{
    [Fact]
    public void A_battle_that_begins_while_the_bag_is_open_gets_the_rider_back()
    {
        GameManager.I.SetGotoLobby();
        AwaitLobby();
        Root.ShowFormType(EFormType.InventoryForm, false);
        Host.Run(5);
        var rider = ModelManager.I.MyCharacter!.SkeletalSceneObject;
        SetOut();
        Assert.True(rider.Alive());
        Assert.True(Scenes.First<FittingRoom>() == null);
    }
}

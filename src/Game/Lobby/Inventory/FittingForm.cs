namespace Game.Lobby;

/// <summary>A screen that shows the player's rider or mount in the fitting room, where things are put on.</summary>
public abstract class FittingForm : BaseModelForm
{
    /// <summary>All that the screen shows; it comes together with the room.</summary>
    public SceneObject Body;
    public FittingView View;

    private FittingRoom? room;

    public sealed override E_STYLE Style => E_STYLE.NORMAL;

    public override void InitModel()
    {
        Body.IsActive = true;
        if (modelGo == null) return;
        modelGo.Transform.LocalPosition = FittingRoom.FarFromTheLand;
        // A new scene must not take the borrowed figures down with the room; it goes with this screen.
        modelGo.Survives = true;
        View.Room = room = modelGo.Require<FittingRoom>();
        Enter(room);
    }

    public void SetCharOrVehicle(bool isCharacter) => room.OrNull()?.Show(isCharacter);

    public override void Unlink() => room.OrNull()?.Leave();

    protected virtual void Enter(FittingRoom fitting) => fitting.Enter();

    /// <summary>A screen behind a popup may be destroyed without being closed.</summary>
    protected override void OnDestroyed()
    {
        Unlink();
        modelGo.OrNull()?.Destroy();
    }
}

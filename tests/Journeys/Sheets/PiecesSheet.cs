namespace Journeys;

/// <summary>Pieces for other screens, in an empty frame.</summary>
public abstract class PiecesSheet : LobbySheet
{
    private Transform frame = null!;

    protected sealed override IEnumerator ShowInLobby()
    {
        var main = Root.ShowFormType(EFormType.LobbyMainForm2, true)!;
        main.Owner.IsActive = false;
        frame = SceneObjectAllocator.AllocatePool("Screen", "commonui.assetbundle", main.Transform.Parent)!.Transform;
        Fill();
        return base.ShowInLobby();
    }

    protected abstract void Fill();

    protected T Put<T>(float x, float y) where T : Component
    {
        var piece = SceneObjectAllocator.AllocatePool(typeof(T).Name, "newui.assetbundle", frame)!.Require<T>();
        piece.Transform.LocalPosition = new(x, y, 0);
        return piece;
    }
}

namespace Game.Ui;

/// <summary>A screen with a model of its own, which comes a frame later.</summary>
public abstract class BaseModelForm : BaseForm
{
    private const string Bundle = SystemResourcePath.ModelUIAssetBundle;

    /// <summary>Template of the model.</summary>
    [Filled] public string modelPrefab = "";
    /// <summary>Its template is kept for the next time.</summary>
    [Filled] private bool isPool;

    private bool isLoaded, isCloseAsked;

    public SceneObject? modelGo { get; private set; }

    public override E_STYLE Style => E_STYLE.MODELBASE;

    public override void Show()
    {
        base.Show();
        StartRoutine(ShowModel());
    }

    public IEnumerator ShowModel()
    {
        modelGo = isPool
            ? SceneObjectAllocator.AllocatePool(modelPrefab, Bundle, null)
            : SceneObjectAllocator.Allocate(modelPrefab, Bundle);
        yield return null;
        isLoaded = true;
        if (isCloseAsked) OnClose();
        else InitModel();
    }

    /// <summary>The model stands in the scene.</summary>
    public virtual void InitModel() { }

    /// <summary>Riders and mounts that the model carries go back to where they belong.</summary>
    public virtual void Unlink()
    {
        MainSceneManager.Instance.OrNull()?.CharacterModelHandler?.UnLinkModel();
        MainSceneManager.Instance.OrNull()?.VehicleModelHandler?.UnLinkModel();
    }

    /// <summary>Asked before the model has come, it closes right after that.</summary>
    public override void OnClose()
    {
        if (!isLoaded)
        {
            isCloseAsked = true;
            return;
        }
        Unlink();
        base.OnClose();
        SceneObjectAllocator.DestroyModel(modelGo);
    }
}

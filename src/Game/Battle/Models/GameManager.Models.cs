public sealed partial class GameManager
{
    partial void KeepModels()
    {
        if (ModelManager.isAlive()) ModelPooling.I.SaveCharactorObject();
    }

    partial void FreeModels() => ModelManager.Release();
}

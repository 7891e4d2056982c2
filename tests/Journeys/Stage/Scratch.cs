namespace Journeys;

/// <summary>A temporary folder that goes with all that is in it.</summary>
internal sealed class Scratch : IDisposable
{
    private readonly DirectoryInfo root = Directory.CreateTempSubdirectory("archery-");

    public string Folder(string name) => root.CreateSubdirectory(name).FullName;
    public void Dispose() => root.Delete(true);
}

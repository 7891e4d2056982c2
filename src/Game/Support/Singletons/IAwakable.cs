namespace Game.Support;

/// <summary>A shared object that has something to do once, right after it was made and registered.</summary>
public interface IAwakable
{
    void Awaken();
}

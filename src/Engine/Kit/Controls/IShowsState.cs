namespace Engine;

/// <summary>Brings its look in line with its state, after something in the tree was switched and everything has its size.</summary>
internal interface IShowsState
{
    void ShowState();
}

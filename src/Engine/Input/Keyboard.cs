namespace Engine;

/// <summary>
/// Which keys of the game the player's keyboard presses. Letters do what is printed on them, wherever they stand; all other keys go by
/// their place, and so does a key in the place of a letter that no other key writes.
/// </summary>
/// <param name="isElsewhere">Whether another key than the one in its English place writes this letter.</param>
internal sealed class Keyboard(Func<Key, bool> isElsewhere)
{
    /// <summary>What each key that is down has pressed: letting go frees the same, whatever the layout has become meanwhile.</summary>
    private readonly Dictionary<int, Key> pressed = [];

    /// <param name="key">Its own number.</param>
    /// <param name="place">What stands there on an English keyboard.</param>
    /// <param name="writes">Its character without Shift.</param>
    public Key Press(int key, Key place, uint writes, bool isRepeated = false)
    {
        // Held down, Enter and Escape work once: nobody has read yet what they would answer next. A key whose press went elsewhere is none.
        if (isRepeated) return pressed.GetValueOrDefault(key) is not (Key.Return or Key.Escape) and var held ? held : Key.None;
        return pressed[key] = writes is >= 'a' and <= 'z' ? Key.A + (int)(writes - 'a')
            : place is >= Key.A and <= Key.Z && isElsewhere(place) ? Key.None
            : place;
    }

    public Key Release(int key, Key place) => pressed.Remove(key, out var held) ? held : place;
}

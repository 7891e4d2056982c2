namespace Engine;

/// <summary>
/// The memory that pictures, fonts and the driver take. Linux' own allocator learns from the first large picture that is freed to keep
/// such blocks for itself: a hundred megabytes after some scenes.
/// </summary>
internal static partial class NativeHeap
{
    private const int MappedFrom = -3, Large = 1024 * 1024;

    /// <summary>Before anything large is allocated: each large block goes back to the system as soon as it is freed.</summary>
    public static void ReturnLargeBlocks() => Try(static () => mallopt(MappedFrom, Large));

    /// <summary>Gives back what lies free between smaller blocks.</summary>
    public static void Trim() => Try(static () => malloc_trim(0));

    private static void Try(Func<int> call)
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            call();
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries have no such habit.
        }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int parameter, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nuint keep);
}

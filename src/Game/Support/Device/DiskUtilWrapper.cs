namespace Game.Support;

/// <summary>The disk that keeps what the game stores, in whole megabytes.</summary>
public static class DiskUtilWrapper
{
    private static DriveInfo Disk => new(Files.Data);

    public static int CheckAvailableSpace() => Megabytes(Disk.AvailableFreeSpace);
    public static int CheckBusySpace() => Megabytes(Disk.TotalSize - Disk.TotalFreeSpace);
    public static int CheckTotalSpace() => Megabytes(Disk.TotalSize);

    private static int Megabytes(long bytes) => (int)(bytes >> 20);
}

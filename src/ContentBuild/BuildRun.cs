namespace ContentBuild;

/// <summary>What every step of one run shares.</summary>
/// <param name="Content">The source folder.</param>
internal sealed record BuildRun(string Content, Report Report, Kept Kept, ReadBundles Read);

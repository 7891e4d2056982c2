namespace ContentBuild;

/// <summary>What every step of one run shares.</summary>
internal sealed record BuildRun(string Content, string Output, Report Report, Kept Kept);

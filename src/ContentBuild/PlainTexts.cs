using System.Text;
using ContentBuild.Tables;

namespace ContentBuild;

/// <summary>
/// Texts go into their bundle as they are, but the Thai ones that ship with the program get their words parted, like those of the tables.
/// </summary>
internal sealed class PlainTexts : ContentKind
{
    public override string[] Endings => [".txt"];

    public override void Build(SourceFile file, BundleFile bundle, BuildRun run)
    {
        var bytes = file.Bytes;
        if (file.Name.Contains("/TH/"))
            bytes = Encoding.UTF8.GetBytes(new ThaiWords(run.Content, run.Report).Part(Encoding.UTF8.GetString(bytes)));
        bundle.Add(file.Name + file.Ending, bytes);
    }
}

/*
 * Fills the gaps that the report has noted: each missing asset in a bundle that holds pictures
 * gets the same tile under its name. Add can only cover what MissingAssets holds when it is
 * called, so the checks that note them must have run before.
 */
using System.Text;

namespace ContentBuild;

/// <summary>Pictures that tables name and nobody has drawn yet are shown as a plain tile.</summary>
internal static class StandIns
{
    private const string Tile = """
        <svg xmlns="http://www.w3.org/2000/svg" width="96" height="96">
          <rect x="6" y="6" width="84" height="84" rx="16" fill="#232E4D" stroke="#3B4970" stroke-width="3"/>
          <path d="M34 70C62 62 66 38 62 26M34 70L62 26M30 34L66 64M66 64l-12-1M66 64l-3-11"
            fill="none" stroke="#9AA8C7" stroke-width="4" stroke-linecap="round"/>
        </svg>
        """;

    public static void Add(List<BundleFile> bundles, Report report)
    {
        // Drawn once, as all entries share the same bytes.
        using var bitmap = new Drawing(Encoding.UTF8.GetBytes(Tile)).Draw();
        var picture = Drawing.ToPng(bitmap);
        // A bundle that does not exist yet is created and joins the caller's list.
        foreach (var (bundle, name) in report.MissingAssets.Where(m => HoldsPictures(m.Bundle)))
        {
            if (bundles.Find(b => b.Name == bundle) is not { } file) bundles.Add(file = new(bundle));
            file.Add(name + ".png", picture);
        }
    }

    private static bool HoldsPictures(string bundle) => bundle is "image" or "stageui" || bundle.StartsWith("chapterui");
}

namespace ContentBuild.Tables.Checks;

/// <summary>
/// Some texts are reached by their place: tips are drawn from 1 to their number, the guide has a page for each topic, and the
/// first error text answers for all errors that have none.
/// </summary>
internal sealed class NumberedTexts : TableCheck
{
    public override void Run(TableSet tables)
    {
        tables.MustCount(l_TipMessageEn.List, row => row.Id, 1, "tip");
        if (l_ErrorMessageEn.List.FirstOrDefault() is { } first && !first.Text.Contains("{0}"))
            tables.Fault(first, "the first error text must name the error, {0}");
        var pages = (int)Enum.GetValues<GuideCode>()[^1];
        if (l_GuideMessageEn.List.Count > 0 && l_GuideMessageEn.List.Count != pages)
            tables.Fault(l_GuideMessageEn.List[^1], $"the guide has {pages} pages, not {l_GuideMessageEn.List.Count}");
    }
}

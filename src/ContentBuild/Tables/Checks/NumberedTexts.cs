namespace ContentBuild.Tables.Checks;

/// <summary>Some texts are reached by counting: tips are drawn from 1 to their number, and the guide has a page for each topic.</summary>
internal sealed class NumberedTexts : TableCheck
{
    public override void Run(TableSet tables)
    {
        tables.MustCount(l_TipMessageEn.List, row => row.Id, 1, "tip");
        tables.MustCount(l_EventUiMessageEn.List, row => row.Id, 1, "text");
        if (l_GuideMessageEn.List.Count is > 0 and not (int)GuideCode.Passive)
            tables.Fault(l_GuideMessageEn.List[^1], $"the guide has {(int)GuideCode.Passive} pages, not {l_GuideMessageEn.List.Count}");
    }
}

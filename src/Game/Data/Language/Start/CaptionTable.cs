using System.Globalization;

namespace Game.Data;

/// <summary>Times are seconds from the beginning of the film.</summary>
public sealed record CaptionInfo(float m_startTime, float m_endTime, string m_text);

/// <summary>The captions of a film: start, end and text with tabs between them, up to the first empty line.</summary>
public abstract class CaptionTable(string fileName) : BaseTextTable<CaptionInfo>(fileName)
{
    protected override List<CaptionInfo>? LoadMessage(string language) => Lines(language)?
        .TakeWhile(line => line.Trim() != "").Select(line => line.Split('\t')).Where(fields => fields.Length >= 3)
        .Select(fields => new CaptionInfo(Seconds(fields[0]), Seconds(fields[1]), fields[2].Trim().Replace("\"", ""))).ToList();

    private static float Seconds(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;
}

public sealed class IntroCaptionTable() : CaptionTable("IntroCaption");

namespace Game.Ui;

/// <summary>Reads the text form of a BMFont descriptor, whose values are known by their places in a line.</summary>
public static class FontDescriptor
{
    /// <summary>Ends at an empty line. A fault is logged and ends it too; the glyphs before it stay.</summary>
    public static void Read(BitmapFont font, string text)
    {
        font.Glyphs.Clear();
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries).TakeWhile(line => line != ""))
        {
            if (ReadLine(font, line) is not { } fault) continue;
            EngineLog.Write(LogKind.Error, fault);
            return;
        }
    }

    /// <summary>Answers what is wrong with it.</summary>
    private static string? ReadLine(BitmapFont font, string line)
    {
        var (parts, name) = (line.Split(' ', StringSplitOptions.RemoveEmptyEntries), font.Owner.Path);
        if (parts.Length < parts[0] switch { "common" => 6, "char" => 9, "kerning" => 4, _ => 0 })
            return $"Unexpected number of entries for the '{parts[0]}' field ({name}, {parts.Length}):\n{line}";
        switch (parts[0])
        {
            case "common":
                font.LineHeight = Number(1);
                font.Base = Number(2);
                font.TextureWidth = Number(3);
                font.TextureHeight = Number(4);
                return Number(5) == 1 ? null : $"Font '{name}' must be created with only 1 texture, not {Number(5)}";
            case "page" when parts.Length > 2:
                font.SpriteName = Value(2).Replace("\"", "").Replace(".png", "").Replace(".tga", "");
                break;
            case "char" when parts.Length > 9 && Number(9) > 0:
                return $"Font '{name}' was exported with more than one texture; export it again onto a single one";
            case "char":
                var glyph = font.Glyph(Number(1));
                glyph.X = Number(2);
                glyph.Y = Number(3);
                glyph.Width = Number(4);
                glyph.Height = Number(5);
                (glyph.OffsetX, glyph.OffsetY, glyph.Advance) = (Number(6), Number(7), Number(8));
                if (parts.Length > 10) glyph.Channel = Number(10);
                break;
            case "kerning":
                font.Glyph(Number(2)).Kerning[Number(1)] = Number(3);
                break;
        }
        return null;

        string Value(int place) => parts[place].Split('=', 2).ElementAtOrDefault(1) ?? "";
        int Number(int place) => int.TryParse(Value(place), out var number) ? number : 0;
    }
}

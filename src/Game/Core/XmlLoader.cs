using System.Xml;
using System.Xml.Serialization;

namespace Game.Core;

/// <summary>Records as XML.</summary>
public static class XmlLoader
{
    /// <summary>Into a file of the saved data, whole or not at all.</summary>
    public static void SaveXml<T>(T file, string fileName)
    {
        using var text = new MemoryStream();
        new XmlSerializer(typeof(T)).Serialize(text, file);
        Files.WriteWhole(Files.Inside(Files.Data, fileName), text.ToArray());
    }

    /// <summary>For files that the game can do without: one that cannot be written stays as it was.</summary>
    public static void TrySaveXml<T>(T file, string fileName)
    {
        try
        {
            SaveXml(file, fileName);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Warning, $"{fileName} could not be saved: {e.Message}");
        }
    }

    /// <summary>None when the file of the saved data is missing or damaged.</summary>
    public static T? TryLoadXml<T>(string fileName) where T : class
    {
        try
        {
            return TryDeserialize<T>(File.ReadAllText(Files.Inside(Files.Data, fileName)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>None when the text is no XML of that record.</summary>
    public static T? TryDeserialize<T>(string strXml) where T : class
    {
        try
        {
            return Deserialize<T>(strXml);
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>Unknown names are passed over.</summary>
    /// <exception cref="InvalidOperationException">The text is no XML of that record.</exception>
    public static T Deserialize<T>(string strXml)
    {
        using var reader = XmlReader.Create(new StringReader(strXml));
        return (T)new XmlSerializer(typeof(T)).Deserialize(reader)!;
    }
}

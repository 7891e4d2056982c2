using System.Xml;
using System.Xml.Serialization;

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

    /// <summary>Unknown names are passed over.</summary>
    /// <exception cref="InvalidOperationException">The text is no XML of that record.</exception>
    public static T Deserialize<T>(string strXml)
    {
        using var reader = XmlReader.Create(new StringReader(strXml));
        return (T)new XmlSerializer(typeof(T)).Deserialize(reader)!;
    }
}

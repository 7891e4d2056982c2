using System.IO.Compression;

namespace Engine.Tests;

public sealed class MovieTests : EngineTest
{
    private static readonly byte[] Dot = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");

    private static string Film(params string[] lines)
    {
        var path = Path.Combine(Files.Cache, "Intro.mp4");
        File.Delete(path);
        using var film = ZipFile.Open(path, ZipArchiveMode.Create);
        var text = System.Text.Encoding.UTF8.GetBytes(string.Join('\n', lines));
        foreach (var (name, bytes) in ((string, byte[])[])[("a.png", Dot), ("b.png", Dot), ("film.txt", text)])
        {
            using var entry = film.CreateEntry(name).Open();
            entry.Write(bytes);
        }
        return path;
    }

    [Fact]
    public void A_film_shows_its_pictures_and_ends()
    {
        var movie = Make("film").Add<Movie>();
        var screen = movie.Owner.Add<Picture>();
        var ends = 0;
        movie.Ended += () => ends++;
        Assert.True(movie.Open(Film("picture 0 a.png", "picture 0.5 b.png", "end 1")));
        movie.Play();
        Host.Run();
        var first = screen.Texture;
        Host.Run(20);
        Assert.True(first != null && screen.Texture != null && screen.Texture != first && movie.IsPlaying);
        Host.Run(10);
        Assert.Equal((1, false), (ends, movie.IsPlaying));
    }

    [Fact]
    public void One_that_cannot_be_played_ends_in_the_next_frame()
    {
        var movie = Make("film").Add<Movie>();
        var ends = 0;
        movie.Ended += () => ends++;
        var broken = Path.Combine(Files.Cache, "broken");
        File.WriteAllText(broken, "no film");
        foreach (var path in (string[])["missing", broken, Film("picture 0 c.png", "end 1"), Film("picture 0 a.png")])
        {
            Assert.False(movie.Open(path));
            movie.Play();
            var before = ends;
            Host.Run();
            Assert.Equal(before + 1, ends);
        }
    }
}

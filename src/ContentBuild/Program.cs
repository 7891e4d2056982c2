using System.Reflection;
using ContentBuild;
using ContentBuild.Tables;
using Engine;

switch (args)
{
    case ["tables", var content]:
        return TableBuild.Check(content);

    case [var content, var output, var game]:
        Directory.CreateDirectory(output);
        var stamp = new Stamp(output, content, game, typeof(Program).Assembly.Location, typeof(Component).Assembly.Location);
        if (stamp.IsCurrent) return 0;
        stamp.Remove();
        var program = Assembly.LoadFrom(Path.GetFullPath(game));
        ContentTypes.Register(program);
        if (!ContentBuilder.Run(content, output, program, Console.Error)) return 1;
        stamp.Write();
        return 0;

    default:
        Console.Error.WriteLine("""
            ContentBuild CONTENT OUTPUT GAME   makes what the game loads from the content folder; GAME is the built program (.dll)
            ContentBuild tables CONTENT        checks the tables and texts alone, which takes a moment
            """);
        return 2;
}

/*
 * Chooses one of three jobs by the number and first word of the arguments: check tables, print a
 * first layout, or build all content. A build ends at once when the stamp is current. The exit
 * code is 0 for success, 1 for a failed build and 2 from Fail.
 */
using System.Reflection;
using ContentBuild;
using ContentBuild.Tables;
using Engine;

switch (args)
{
    case ["tables", var content]:
        return TableBuild.Check(content);

    // Must stand before the build case, which takes any three arguments.
    case ["layout", var game, var name]:
        ContentTypes.Register(Assembly.LoadFrom(Path.GetFullPath(game)));
        if (ContentTypes.Find(name) is not { } component) return Fail($"There is no class '{name}'");
        Console.WriteLine(FirstLayout.For(component));
        return 0;

    case [var content, var output, var game]:
        Directory.CreateDirectory(output);
        var stamp = new Stamp(output, content, game,
            typeof(Program).Assembly.Location, typeof(Component).Assembly.Location, typeof(TableCsv).Assembly.Location);
        if (stamp.IsCurrent) return 0;
        // Removed before the work starts and written only after success, so a build that fails or
        // breaks off is not taken for current next time.
        stamp.Remove();
        try
        {
            NativeLibraries.Check();
        }
        catch (EngineException e)
        {
            return Fail(e.Message);
        }
        var program = Assembly.LoadFrom(Path.GetFullPath(game));
        ContentTypes.Register(program);
        if (!ContentBuilder.Run(content, output, program, Console.Error)) return 1;
        stamp.Write();
        return 0;

    default:
        return Fail("""
            ContentBuild CONTENT OUTPUT GAME   makes what the game loads from the content folder; GAME is the built program (.dll)
            ContentBuild tables CONTENT        checks the tables and texts alone, which takes a moment
            ContentBuild layout GAME CLASS     writes a first template for a class of the game
            """);
}

static int Fail(string text)
{
    Console.Error.WriteLine(text);
    return 2;
}

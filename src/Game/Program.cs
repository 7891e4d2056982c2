using System.Reflection;

ContentTypes.Register(Assembly.GetExecutingAssembly());
DeveloperBuild.IsOn = args.Skip(1).Contains(DeveloperBuild.Argument);
try
{
    var content = Path.GetFullPath(args.FirstOrDefault() ?? Path.Combine(AppContext.BaseDirectory, "content"));
    return WindowHost.Run("Archery Battle", content, "Main", DeveloperBuild.IsOn ? DeveloperRoom.Open : null);
}
// The last two: a folder that the system does not let the game have.
catch (Exception e) when (e is EngineException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

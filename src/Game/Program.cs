using System.Reflection;

ContentTypes.Register(Assembly.GetExecutingAssembly());
DeveloperBuild.IsOn = args.Skip(1).Contains(DeveloperBuild.Argument);
try
{
    var content = Path.GetFullPath(args.FirstOrDefault() ?? Path.Combine(AppContext.BaseDirectory, "content"));
    return WindowHost.Run("Archery Battle", content, "Main", DeveloperBuild.IsOn ? DeveloperRoom.Open : null);
}
catch (EngineException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

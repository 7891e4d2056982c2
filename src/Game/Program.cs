using System.Reflection;

ContentTypes.Register(Assembly.GetExecutingAssembly());
DeveloperBuild.IsOn = args.Skip(1).Contains(DeveloperBuild.Argument);
try
{
    return WindowHost.Run("Archery Battle", Path.GetFullPath(args.FirstOrDefault() ?? Path.Combine(AppContext.BaseDirectory, "content")), "Main");
}
catch (EngineException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

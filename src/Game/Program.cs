using System.Reflection;

ContentTypes.Register(Assembly.GetExecutingAssembly());
try
{
    return WindowHost.Run("Archery Battle", Path.GetFullPath(args.FirstOrDefault() ?? Path.Combine(AppContext.BaseDirectory, "content")), "Main");
}
catch (Exception e) when (e is EngineException or DllNotFoundException)
{
    Console.Error.WriteLine($"{e.Message}. The command ./play installs and builds what is missing.");
    return 1;
}

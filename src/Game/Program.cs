using System.Reflection;

ContentTypes.Register(Assembly.GetExecutingAssembly());
try
{
    return WindowHost.Run("Archery Battle", Path.GetFullPath(args.FirstOrDefault() ?? Path.Combine(AppContext.BaseDirectory, "content")), "Main");
}
catch (EngineException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

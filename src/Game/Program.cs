using System.Reflection;

ContentTypes.Register(Assembly.GetExecutingAssembly());
return WindowHost.Run("Archery Battle", args.FirstOrDefault() ?? Path.Combine(AppContext.BaseDirectory, "content"), "CI");

using System.Runtime.CompilerServices;

namespace Engine.Tests;

internal static class TestTypes
{
    /// <summary>Templates and controllers of every test may name the classes of the tests, whichever runs first.</summary>
    [ModuleInitializer]
    public static void Register() => ContentTypes.Register(typeof(TestTypes).Assembly, "Engine.Tests");
}

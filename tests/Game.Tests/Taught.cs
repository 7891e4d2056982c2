using System.Runtime.CompilerServices;

namespace Game.Tests;

/// <summary>Players of tests and sheets have had their first battle. Who wants it clears the switch before his account is made.</summary>
internal static class Taught
{
    [ModuleInitializer]
    internal static void Begin() => OfflineAccount.BeginsTaught = true;
}

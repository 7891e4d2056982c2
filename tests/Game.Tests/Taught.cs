using System.Runtime.CompilerServices;

namespace Game.Tests;

/// <summary>Players of tests, sheets and journeys have had their lessons. Who wants them clears the switch before his account is made.</summary>
internal static class Taught
{
    [ModuleInitializer]
    internal static void Begin() => OfflineAccount.BeginsTaught = true;
}

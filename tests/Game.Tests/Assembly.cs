// Tables, caches and the shared random source are the game's one state, so tests take turns.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
[assembly: AssemblyFixture(typeof(Game.Tests.StaticState))]

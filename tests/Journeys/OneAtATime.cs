using Xunit.Sdk;
using Xunit.v3;

// There is one running world, so tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: AssemblyFixture(typeof(StaticState))]

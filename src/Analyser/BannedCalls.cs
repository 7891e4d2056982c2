/*
 * Reports GAME002 at method calls, property uses and object creations that the tables here rule
 * out. Look runs once per such operation, turns the symbol used into a text such as
 * 'System.DateTime.Now' and looks it up in Banned. What is not found there gets a second test, for
 * number and date parsing that names no format provider. The operations may be looked at in
 * parallel, and the two tables are only read.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyser;

/// <summary>
/// What the system offers and this game must not use: battles would not repeat, frames would stand still, or numbers would be misread.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class BannedCalls : DiagnosticAnalyzer
{
    private const string Time = "Clock.Local, Clock.Utc or Clock.RealNow", Blocking = "a step routine that yields until it is done";

    /// <summary>A type, or a type and one of its members, and what to use instead.</summary>
    private static readonly Dictionary<string, string> Banned = new()
    {
        ["System.DateTime.Now"] = Time,
        ["System.DateTime.UtcNow"] = Time,
        ["System.DateTime.Today"] = Time,
        ["System.DateTimeOffset.Now"] = Time,
        ["System.DateTimeOffset.UtcNow"] = Time,
        ["System.Diagnostics.Stopwatch"] = Time,
        ["System.Random"] = "EngineRandom, or BRRandom for what a replay repeats",
        ["System.Threading.Thread.Sleep"] = "'yield return Wait.Seconds(...)' in a step routine",
        ["System.Threading.Tasks.Task.Wait"] = Blocking,
        ["System.Threading.Tasks.Task.WaitAll"] = Blocking,
        ["System.Threading.Tasks.Task<TResult>.Result"] = Blocking,
    };

    /// <summary>
    /// Compared with the full name that Look builds, so an entry must read 'System.Single' and not
    /// 'float'.
    /// </summary>
    private static readonly HashSet<string> ReadByCulture =
        ["System.Single", "System.Double", "System.Decimal", "System.DateTime", "System.DateTimeOffset"];

    private static readonly DiagnosticDescriptor Rule = new("GAME002", "Call that the game must not make",
        "'{0}' is not for game code: use {1}", "Game", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(Look, OperationKind.Invocation, OperationKind.PropertyReference, OperationKind.ObjectCreation);
    }

    private static void Look(OperationAnalysisContext context)
    {
        ISymbol? used = context.Operation switch
        {
            IInvocationOperation o => o.TargetMethod,
            IPropertyReferenceOperation o => o.Property,
            IObjectCreationOperation o => o.Constructor,
            _ => null,
        };
        // The original definition turns Task<int> into Task<TResult>, which is how the key in
        // Banned is written.
        if (used?.ContainingType?.OriginalDefinition is not { } type)
            return;
        // Without the miscellaneous options C# keywords are not used, so float comes out as
        // 'System.Single' and matches the tables.
        var typeName = type.ToDisplayString(
            SymbolDisplayFormat.CSharpErrorMessageFormat.WithMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.None));
        var name = $"{typeName}.{used.Name}";
        // The member is tried first, then its type alone, which bans all that the type has: 'new
        // Random()' gives 'System.Random..ctor', which has no entry, but 'System.Random' has.
        if (Banned.TryGetValue(name, out var instead) || Banned.TryGetValue(typeName, out instead))
            Report(instead);
        else if (ReadByCulture.Contains(typeName) && used is IMethodSymbol { Name: "Parse" or "TryParse" } method
            && !method.Parameters.Any(p => p.Type.Name == "IFormatProvider"))
            Report("the form with CultureInfo.InvariantCulture");

        void Report(string what) => context.ReportDiagnostic(
            Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), used.ContainingType.Name + "." + used.Name, what));
    }
}

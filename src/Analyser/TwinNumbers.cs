/*
 * Reports GAME003 at an enumeration member whose number an earlier member already has. Look checks
 * each enumeration by itself, so equal numbers in two enumerations do not matter.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyser;

/// <summary>Texts, servers and saved files know the enumerations of Rules by their numbers, so each name needs one of its own.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class TwinNumbers : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new("GAME003", "Two names with one number",
        "'{0}' and '{1}' are both {2}", "Game", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSymbolAction(Look, SymbolKind.NamedType);
    }

    private static void Look(SymbolAnalysisContext context)
    {
        // Only the last part of the namespace is compared, so an enumeration in Game.Rules would
        // be checked too.
        if (context.Symbol is not INamedTypeSymbol { TypeKind: TypeKind.Enum, ContainingNamespace.Name: "Rules" } type) return;
        // Keeps the first name of each number: with A = 1, B = 1 and C = 1, both B and C are
        // reported against A.
        var first = new Dictionary<object, IFieldSymbol>();
        foreach (var name in type.GetMembers().OfType<IFieldSymbol>().Where(field => field.ConstantValue is not null))
            if (!first.TryAdd(name.ConstantValue!, name))
                context.ReportDiagnostic(
                    Diagnostic.Create(Rule, name.Locations[0], name.Name, first[name.ConstantValue!].Name, name.ConstantValue));
    }
}

/*
 * Reports GAME005 at a class member that shares its name with a call of a service interface but
 * does not implement it. Look runs for each named type and compares the interface's members with
 * what the class itself declares.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyser;

/// <summary>
/// A service refuses each call that its class has no answer to. So an answer with the name of a call, but without all of its parameters,
/// would never be heard, and nobody told.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DeafAnswers : DiagnosticAnalyzer
{
    private const string Service = "Iface";

    private static readonly DiagnosticDescriptor Rule = new("GAME005", "Answer that no call reaches",
        "No call reaches '{0}': write it as '{1}'", "Game", DiagnosticSeverity.Error, true);

    /// <summary>
    /// Gives the expected signature with return type, parameter types and names, ready to be
    /// written into the class.
    /// </summary>
    private static readonly SymbolDisplayFormat Call = new(
        memberOptions: SymbolDisplayMemberOptions.IncludeType | SymbolDisplayMemberOptions.IncludeParameters,
        parameterOptions: SymbolDisplayParameterOptions.IncludeType | SymbolDisplayParameterOptions.IncludeName,
        miscellaneousOptions: SymbolDisplayMiscellaneousOptions.UseSpecialTypes);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSymbolAction(Look, SymbolKind.NamedType);
    }

    private static void Look(SymbolAnalysisContext context)
    {
        var type = (INamedTypeSymbol)context.Symbol;
        if (type.TypeKind != TypeKind.Class) return;
        // If the interface has a body for Foo(int a, int b) and the class declares only Foo(int
        // a), the implementation found is the interface's own, so Foo(int a) is reported. Without
        // a member of that name in the class, the call is passed over.
        foreach (var call in type.AllInterfaces.Where(face => face.Name == Service).SelectMany(face => face.GetMembers()))
            if (type.FindImplementationForInterfaceMember(call) is null or { ContainingType.TypeKind: TypeKind.Interface }
                && type.GetMembers(call.Name).FirstOrDefault() is { } answer)
                context.ReportDiagnostic(Diagnostic.Create(Rule, answer.Locations[0],
                    answer.ToDisplayString(SymbolDisplayFormat.CSharpShortErrorMessageFormat), call.ToDisplayString(Call)));
    }
}

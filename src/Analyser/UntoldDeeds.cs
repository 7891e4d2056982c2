using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyser;

/// <summary>
/// Tables may ask for any deed that stands in a list called Reported. A name there is a promise, which holds only while a class of the game
/// tells the lobby of that deed where a player comes: a wrapper that nobody calls and a screen that nobody opens don't count.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class UntoldDeeds : DiagnosticAnalyzer
{
    private const string List = "Reported", Reporter = "AchievementUtil";

    private static readonly string[] Codes = ["Rules.AchievementCode", "Rules.QuestCode"], Reports = ["Increase", "Count", "Tell"];

    private static readonly DiagnosticDescriptor Rule = new("GAME004", "Deed that nobody reports",
        "The lobby is never told of '{0}': nothing that a player comes to reports it", "Game", DiagnosticSeverity.Error, true,
        customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            var codes = Codes.SelectMany(name => start.Compilation.GetTypeByMetadataName(name)?.MemberNames ?? []).ToHashSet();
            var files = new ConcurrentBag<List<SimpleNameSyntax>>();
            start.RegisterSyntaxTreeAction(file => files.Add([.. file.Tree.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()]));
            ILookup<string, SimpleNameSyntax>? uses = null;
            start.RegisterCompilationEndAction(end =>
            {
                uses = files.SelectMany(names => names).ToLookup(name => name.Identifier.ValueText);
                foreach (var code in codes)
                    if (Uses(code).FirstOrDefault(use => NameOf(MemberOf(use)) == List) is { } promise
                        && !Uses(code).Any(use => IsReport(use) && IsReached(MemberOf(use), [])))
                        end.ReportDiagnostic(Diagnostic.Create(Rule, promise.GetLocation(), code));
            });

            IEnumerable<SimpleNameSyntax> Uses(string name) => uses![name];

            // Templates call what is not static, so there its class counts.
            bool IsReached(MemberDeclarationSyntax? member, HashSet<SyntaxNode> seen) => member is null || seen.Add(member)
                && (member.Modifiers.Any(SyntaxKind.StaticKeyword)
                    ? Uses(NameOf(member)).Any(use => MemberOf(use) != member && IsReached(MemberOf(use), seen))
                    : IsOpened(ClassOf(member), 2));

            // By another class, which somebody opens in turn.
            bool IsOpened(string type, int steps) => steps == 0 || Uses(type).Any(use =>
                ClassOf(use) is var other && other != type && !IsQuestion(use) && IsOpened(other, steps - 1));
        });
    }

    /// <summary>It is handed to what reports, or stands among what the reporter chooses from.</summary>
    private static bool IsReport(SyntaxNode use)
    {
        if (IsQuestion(use)) return false;
        return use.FirstAncestorOrSelf<InvocationExpressionSyntax>() is { } call
            ? Reports.Any(call.Expression.ToString().Split('.')[^1].StartsWith)
            : ClassOf(use) == Reporter && NameOf(MemberOf(use)) != List;
    }

    private static bool IsQuestion(SyntaxNode use) =>
        use.FirstAncestorOrSelf<SyntaxNode>(node => node is PatternSyntax or ArgumentSyntax or MemberDeclarationSyntax) is PatternSyntax
        || use.Parent is BinaryExpressionSyntax { RawKind: (int)SyntaxKind.EqualsExpression };

    private static MemberDeclarationSyntax? MemberOf(SyntaxNode use) =>
        use.AncestorsAndSelf().OfType<MemberDeclarationSyntax>().FirstOrDefault(member => member is not BaseTypeDeclarationSyntax);

    private static string ClassOf(SyntaxNode use) => use.FirstAncestorOrSelf<BaseTypeDeclarationSyntax>()?.Identifier.Text ?? "";

    private static string NameOf(MemberDeclarationSyntax? member) => member switch
    {
        MethodDeclarationSyntax method => method.Identifier.Text,
        PropertyDeclarationSyntax property => property.Identifier.Text,
        FieldDeclarationSyntax field => field.Declaration.Variables[0].Identifier.Text,
        _ => "",
    };
}

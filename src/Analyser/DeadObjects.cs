/*
 * Reports GAME001 where a null test looks only at the reference of an engine object. Once per
 * compilation, Initialize looks up the engine's root class and builds a MortalTypes around it,
 * which answers whether a static type may hold an engine object. Look then gets each operation of
 * the registered kinds, picks out the operand that is tested and asks MortalTypes about its type.
 * Classes are judged by their base types, interfaces by a set collected from the engine and the
 * compiled assembly.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyser;

/// <summary>
/// A destroyed object equals null but is none, so language features that look at the reference alone take it for a living one.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DeadObjects : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new("GAME001", "Null test that misses destroyed objects",
        "'{0}' does not see that a {1} was destroyed: use {2}", "Engine", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            // A compilation that does not know the engine gets no operation action at all, so it
            // costs nothing further.
            if (start.Compilation.GetTypeByMetadataName("Engine.EngineObject") is not { } root)
                return;
            // Symbols belong to one compilation, so this is made anew for each and shared by its
            // callbacks.
            var mortal = new MortalTypes(start.Compilation, root);
            start.RegisterOperationAction(c => Look(c, mortal),
                OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment,
                OperationKind.ConstantPattern, OperationKind.RecursivePattern, OperationKind.Binary);
        });
    }

    private static void Look(OperationAnalysisContext context, MortalTypes mortal)
    {
        const string test = "'x == null' or 'x.Alive()'";
        switch (context.Operation)
        {
            case IConditionalAccessOperation o when IsTrap(o.Operation, mortal):
                Report("?.", o.Operation.Type!, "'x.OrNull()?.', or ask 'x.Alive()'");
                break;
            case ICoalesceOperation o when IsTrap(o.Value, mortal):
                Report("??", o.Value.Type!, "'x.OrNull() ??', or ask 'x.Alive()'");
                break;
            case ICoalesceAssignmentOperation o when IsTrap(o.Target, mortal):
                Report("??=", o.Target.Type!, "'if (x == null) x = ...'");
                break;
            // Also reached by 'is not null', because the constant pattern stands inside the
            // negated one.
            case IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } } o when mortal.Has(o.InputType):
                Report("null pattern", o.InputType, test);
                break;
            // Only patterns without a type, such as '{ }' or '{ Size: 1 }'; one that names a type
            // is passed over.
            case IRecursivePatternOperation { Syntax: RecursivePatternSyntax { Type: null } } o when mortal.Has(o.InputType):
                Report("{} pattern", o.InputType, test);
                break;
            // No operator method means the built-in comparison, which sees the reference alone; a
            // type's own == is left in peace.
            case IBinaryOperation { OperatorKind: BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals, OperatorMethod: null } o:
                // Null may stand on either side; if it stands on neither, nothing is asked and
                // nothing reported.
                var asked = IsNull(o.RightOperand) ? o.LeftOperand : IsNull(o.LeftOperand) ? o.RightOperand : null;
                // Comparing an interface with null can wrap it in an implicit conversion to
                // object, so the type is read beneath that.
                if (asked is not null && Plain(asked).Type is { TypeKind: TypeKind.Interface } type && mortal.Has(type))
                    Report("== null", type, "'x.Alive()'");
                break;
        }

        void Report(string what, ITypeSymbol type, string instead) =>
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), what, type.Name, instead));
    }

    /// <summary>
    /// 'x?.Name' is a trap when x is mortal, but 'x.OrNull()?.Name' is not; the method is known by
    /// its name alone.
    /// </summary>
    private static bool IsTrap(IOperation value, MortalTypes mortal) =>
        mortal.Has(value.Type) && Plain(value) is not IInvocationOperation { TargetMethod.Name: "OrNull" };

    private static bool IsNull(IOperation operand) => Plain(operand).ConstantValue is { HasValue: true, Value: null };
    /// <summary>
    /// Peels off implicit conversions, however many are nested, and stops at a cast that is written
    /// out.
    /// </summary>
    private static IOperation Plain(IOperation operand) =>
        operand is IConversionOperation { IsImplicit: true } c ? Plain(c.Operand) : operand;
}

/// <summary>Engine objects, and the interfaces of the game that any of them has.</summary>
internal sealed class MortalTypes(Compilation compilation, INamedTypeSymbol root)
{
    /// <summary>
    /// Collecting walks through whole assemblies, so it waits until an interface is first asked
    /// about; Lazy lets parallel callers share one result.
    /// </summary>
    private readonly Lazy<HashSet<ITypeSymbol>> interfaces = new(() => Collect(compilation, root));

    /// <summary>
    /// A type parameter counts if one of its constraints does, so 'T : EngineObject' is mortal.
    /// Null falls through to the last case and gives false.
    /// </summary>
    public bool Has(ITypeSymbol? type) => type switch
    {
        { TypeKind: TypeKind.Interface } => interfaces.Value.Contains(type.OriginalDefinition),
        ITypeParameterSymbol parameter => parameter.ConstraintTypes.Any(Has),
        _ => IsEngineObject(type, root),
    };

    private static bool IsEngineObject(ITypeSymbol? type, INamedTypeSymbol root)
    {
        for (; type != null; type = type.BaseType)
            if (SymbolEqualityComparer.Default.Equals(type, root))
                return true;
        return false;
    }

    private static HashSet<ITypeSymbol> Collect(Compilation compilation, INamedTypeSymbol root)
    {
        var found = new HashSet<ITypeSymbol>(SymbolEqualityComparer.Default);
        // Both entries are the same assembly when the engine itself is compiled; the set then
        // absorbs the repeats.
        foreach (var assembly in (IAssemblySymbol[])[compilation.Assembly, root.ContainingAssembly])
            Add(assembly.GlobalNamespace);
        return found;

        void Add(INamespaceOrTypeSymbol place)
        {
            // Interfaces of System are left out, or one engine object with IDisposable would make
            // every IDisposable suspect.
            if (place is INamedTypeSymbol type && IsEngineObject(type, root))
                foreach (var each in type.AllInterfaces)
                    if (each.ContainingNamespace.ToString()?.StartsWith("System") != true)
                        found.Add(each.OriginalDefinition);
            // Members of a type are visited as well, which finds nested classes.
            foreach (var member in place.GetMembers().OfType<INamespaceOrTypeSymbol>())
                Add(member);
        }
    }
}

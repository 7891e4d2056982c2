using System.Text.RegularExpressions;

namespace Generator;

internal static partial class Services
{
    private static readonly string[] plainTypes = ["bool", "i32", "i64", "double", "string", "binary"];

    /// <summary>
    /// Reads Thrift's definition language. "typedef binary X" says that the game's own type X travels in its serialised form;
    /// a type of an included file is named "File.X", as Thrift's own compiler wants it.
    /// </summary>
    private sealed partial class Parser
    {
        private readonly Definition definition;
        private readonly List<(string Text, int Line)> tokens = [];
        private readonly ServiceFile file = new();
        /// <summary>The types that this file may name, as it must spell them.</summary>
        private readonly HashSet<string> spellings = [.. plainTypes];
        private int at;

        public Parser(Definition definition)
        {
            this.definition = definition;
            foreach (var name in plainTypes) file.Kinds[name] = TypeKind.Plain;
            for (var i = 0; i < definition.Lines.Length; i++)
            {
                foreach (Match match in Token().Matches(definition.Lines[i]))
                    if (match.Groups["word"].Success) tokens.Add((match.Value, i + 1));
                    else if (match.Groups["stray"].Success) throw new DefinitionFault(i + 1, $"unexpected '{match.Value}'");
            }
        }

        private string Next => at < tokens.Count ? tokens[at].Text : "";

        public ServiceFile Read()
        {
            while (at < tokens.Count)
            {
                switch (Take())
                {
                    case "include":
                        Include(Take().Trim('"'));
                        break;
                    case "typedef":
                        Expect("binary");
                        Declare(Take(), TypeKind.Value);
                        break;
                    case "enum":
                        var name = Declare(Take(), TypeKind.Enum);
                        file.Enums.Add(new(name, [.. Block("{", "}", Member)]));
                        break;
                    case "struct":
                        file.Records.Add(Record(false));
                        break;
                    case "exception":
                        file.Records.Add(Record(true));
                        break;
                    case "service":
                        file.Services.Add(new(Take(), [.. Block("{", "}", Method)]));
                        break;
                    case var other:
                        throw Fault($"'{other}' begins no definition");
                }
            }

            return file;
        }

        private void Include(string name)
        {
            var path = Path.Combine(Path.GetDirectoryName(definition.Path)!, name);
            if (!File.Exists(path)) throw Fault($"there is no file {name}");
            try
            {
                var included = new Parser(new(path, File.ReadAllLines(path)));
                foreach (var (type, kind) in included.Read().Kinds) file.Kinds[type] = kind;
                foreach (var own in included.spellings.Except(plainTypes).Where(type => !type.Contains('.')))
                    spellings.Add($"{Path.GetFileNameWithoutExtension(name)}.{own}");
            }
            catch (DefinitionFault fault)
            {
                throw Fault($"{name}({fault.Line}): {fault.Message}");
            }
        }

        private string Declare(string name, TypeKind kind) =>
            file.Kinds.TryAdd(name, kind) && spellings.Add(name) ? name : throw Fault($"{name} is declared twice");

        private (string, int) Member()
        {
            var name = Take();
            Expect("=");
            return (name, Number());
        }

        private ServiceRecord Record(bool isException)
        {
            var name = Declare(Take(), TypeKind.Record);
            return new(name, isException, Fields("{", "}"), Notes());
        }

        private ServiceMethod Method()
        {
            var isOneway = Skip("oneway");
            var result = Skip("void") ? null : Type();
            if (isOneway && result is not null) throw Fault("a one-way method has no result");
            var name = Take();
            var arguments = Fields("(", ")");
            var throws = Skip("throws") && Fields("(", ")").Length > 0;
            return new(name, isOneway, result, arguments, throws, Notes());
        }

        private ServiceField[] Fields(string open, string close)
        {
            var last = 0;
            return [.. Block(open, close, () =>
            {
                var id = Number();
                if (id <= last || id > 63) throw Fault($"field {id} behind field {last}: numbers rise, up to 63");
                last = id;
                Expect(":");
                return new ServiceField(id, Type(), Take());
            })];
        }

        private ServiceType Type()
        {
            var name = Take();
            if (name != "list")
                return spellings.Contains(name)
                    ? new(name.Split('.')[^1])
                    : throw Fault($"no type is named '{name}'; one of an included file is written File.Type");
            Expect("<");
            var element = Type();
            Expect(">");
            return new(name, element);
        }

        /// <summary>Notes in brackets: (name = "value", flag).</summary>
        private Dictionary<string, string> Notes() => Next != "(" ? [] : Block("(", ")", () =>
        {
            var name = Take();
            return (name, value: Skip("=") ? Take().Trim('"') : "");
        }).ToDictionary(note => note.name, note => note.value);

        private List<T> Block<T>(string open, string close, Func<T> item)
        {
            var items = new List<T>();
            Expect(open);
            while (!Skip(close))
            {
                items.Add(item());
                if (!Skip(",")) Skip(";");
            }

            return items;
        }

        private int Number() => int.TryParse(Take(), out var value) ? value : throw Fault("a number is missing");

        private bool Skip(string text)
        {
            if (Next != text) return false;
            at++;
            return true;
        }

        private void Expect(string text)
        {
            if (Take() is var found && found != text) throw Fault($"'{text}' expected, not '{found}'");
        }

        private string Take() => at < tokens.Count ? tokens[at++].Text : throw Fault("the file ends too early");

        private DefinitionFault Fault(string message) => new(at > 0 ? tokens[at - 1].Line : 1, message);

        [GeneratedRegex("""(?://|\#).*|(?<word>"[^"]*"|-?[\w.]+|[{}()<>:=,;])|\s+|(?<stray>.)""")]
        private static partial Regex Token();
    }
}

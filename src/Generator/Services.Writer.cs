using System.Text;

namespace Generator;

internal static partial class Services
{
    private sealed class ServiceWriter(StringBuilder text, ServiceFile file, Service service)
    {
        public void Write()
        {
            var records = service.Methods.SelectMany(method => method.IsOneway ? new[] { method.Name + "_args" } : [method.Name + "_args", method.Name + "_result"]);
            text.Append($$"""
                public static partial class {{service.Name}}
                {
                public static readonly CallService Service = new(
                    typeof({{service.Name}}), (prot, hooker, handler) => new Client(prot, hooker, handler), (iface, hook) => new Processor((Iface)iface, hook),
                    name => name switch
                    {
                {{Lines(records, record => $"        \"{record}\" => new {record}(),")}}
                        _ => null
                    });

                public interface Iface
                {
                {{Lines(service.Methods, method => $"    {Returned(method)} {method.Name}({Parameters(method)}){DefaultAnswer(method)}")}}
                }

                public class Client : ServiceClient, Iface
                {
                    public Client(TProtocol prot, IPacketRecorder a_hooker = null, IPacketReplayServer a_handler = null) : base(prot, prot, a_hooker, a_handler) { }
                    public Client(TProtocol iprot, TProtocol oprot, IPacketRecorder a_hooker = null, IPacketReplayServer a_handler = null) : base(iprot, oprot, a_hooker, a_handler) { }
                {{Lines(service.Methods, Calls)}}
                }

                public class Processor : ServiceProcessor
                {
                    private readonly Iface iface_;
                    public Processor(Iface iface, IPacketRecorder a_hook = null) : base(a_hook)
                    {
                        iface_ = iface;
                {{Lines(service.Methods, method => method.IsOneway ? $"        ServeOneway<{method.Name}_args>(\"{method.Name}\", InvokeBack_{method.Name}_args);" : $"        Serve(\"{method.Name}\", {method.Name}_Process);")}}
                    }
                {{Lines(service.Methods, Serving)}}
                }


                """);
            foreach (var method in service.Methods)
            {
                WriteRecord(text, file, new(method.Name + "_args", false, method.Arguments, method.Notes));
                if (!method.IsOneway) text.Append($"public sealed class {method.Name}_result() : {ResultBase(method)};\n\n");
            }

            text.Append("}\n\n");
        }

        private string ResultBase(ServiceMethod method) => method.Result is { } result
            ? $"CallResult<{result.InCode()}>({file.Wire(result)}, {(method.DeclaresException ? "true" : "false")})"
            : $"CallResult({(method.DeclaresException ? 1 : 0)})";

        /// <summary>A handler that leaves a call out refuses it, or answers it with nothing where the definition says (offline = "empty").</summary>
        private string DefaultAnswer(ServiceMethod method) => method switch
        {
            { IsOneway: true } => ";",
            _ when !method.Notes.ContainsKey("offline") => " => throw Orin2Exception.NotServed();",
            { Result: null } => " { }",
            { Result: { Element: null } result } when file.Kinds[result.Name] is TypeKind.Plain => result.Name == "string" ? " => \"\";" : " => default;",
            _ => " => new();",
        };

        private static string Calls(ServiceMethod method)
        {
            var name = method.Name;
            var parameters = Parameters(method);
            var values = Join(method.Arguments.Select(argument => "@" + argument.Name));
            var begun = Join(["AsyncCallback a_callback", "object a_state", parameters]);
            var record = $"new {name}_args {{ {Join(method.Arguments.Select(argument => $"{Property(argument, name + "_args")} = @{argument.Name}"))} }}";
            var text = $"""
                    public IAsyncResult Begin_{name}({begun}) => send_{name}({Join(["a_callback", "a_state", values])});
                    public IAsyncResult send_{name}({begun}) => Send("{name}", TMessageType.{(method.IsOneway ? "Oneway" : "Call")}, {record}, a_callback, a_state);
                """;
            if (method.IsOneway) return $"{text}\n    public virtual void {name}({parameters}) => Begin_{name}({Join(["null", "null", values])});";

            var blocking = $"End_{name}(Begin_{name}({Join(["null", "null", values])}))";
            var callback = method.Result is { } result ? $"global::System.Action<{result.InCode()}, Exception>" : "global::System.Action<Exception>";
            return $"""
                {text}
                    public {name}_result End_{name}(IAsyncResult asyncResult) => End(asyncResult, recv_{name});
                    public {name}_result recv_{name}() => Receive<{name}_result>("{name}");
                    public virtual {Returned(method)} {name}({parameters}) => {(method.Result is null ? blocking : $"Value(\"{name}\", {blocking})")};
                    public void {name}({Join([parameters, callback + " resultCallback"])}) => Call(resultCallback, a_done => Begin_{name}({Join(["a_done", "null", values])}), End_{name});
                """;
        }

        private static string Serving(ServiceMethod method)
        {
            var call = $"iface_.{method.Name}({Join(method.Arguments.Select(argument => "a_arg." + Property(argument, method.Name + "_args")))})";
            return method.IsOneway
                ? $"    public void InvokeBack_{method.Name}_args({method.Name}_args a_arg) => {call};"
                : $"    public void {method.Name}_Process(int seqid, TProtocol iprot, TProtocol oprot) => Answer<{method.Name}_args, {method.Name}_result>("
                    + $"\"{method.Name}\", seqid, iprot, oprot, (a_arg, a_result) => {(method.Result is null ? "" : "a_result.Success = ")}{call});";
        }

        private static string Returned(ServiceMethod method) => method.Result?.InCode() ?? "void";

        private static string Parameters(ServiceMethod method) => Join(method.Arguments.Select(argument => $"{argument.Type.InCode()} @{argument.Name}"));

        private static string Join(IEnumerable<string> parts) => string.Join(", ", parts.Where(part => part.Length > 0));

        private static string Lines<T>(IEnumerable<T> items, Func<T, string> line) => string.Join("\n", items.Select(line));
    }
}

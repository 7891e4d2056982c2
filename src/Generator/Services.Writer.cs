using System.Text;

namespace Generator;

internal static partial class Services
{
    private sealed class ServiceWriter(StringBuilder text, ServiceFile file, Service service)
    {
        public void Write()
        {
            // Notices can be sent through the interface that their handlers implement; a call has no answer to return there.
            var face = service.Methods.All(method => method.IsOneway) ? ", Iface" : "";
            text.Append($$"""
                public static class {{service.Name}}
                {
                public static readonly CallService Service = new(typeof({{service.Name}}),
                    (prot, hooker, handler) => new Client(prot, hooker, handler), (iface, hook) => new Processor((Iface)iface, hook));

                public interface Iface
                {
                {{Lines(method => $"    {method.Result?.InCode() ?? "void"} {method.Name}({Parameters(method)}){DefaultAnswer(method)}")}}
                }

                public sealed class Client(TProtocol prot, IPacketRecorder a_hooker = null, IPacketReplayServer a_handler = null)
                    : ServiceClient(prot, a_hooker, a_handler){{face}}
                {
                {{Lines(Sending)}}
                }

                public sealed class Processor : ServiceProcessor
                {
                    private readonly Iface iface_;

                    public Processor(Iface iface, IPacketRecorder a_hook = null) : base(a_hook)
                    {
                        iface_ = iface;
                {{Lines(Entry)}}
                    }

                {{Lines(Serving)}}
                }


                """);
            foreach (var method in service.Methods)
            {
                WriteRecord(text, file, new(Arguments(method), false, method.Arguments, method.Notes));
                if (!method.IsOneway) text.Append($"public sealed class {method.Name}_result() : {ResultBase(method)};\n\n");
            }

            text.Append("}\n\n");
        }

        private string ResultBase(ServiceMethod method) => method.Result is { } result
            ? $"CallResult<{result.InCode()}>({file.Wire(result)}, {(method.DeclaresException ? "true" : "false")})"
            : $"CallResult({(method.DeclaresException ? 1 : 0)})";

        /// <summary>
        /// A handler that leaves a call out refuses it, or answers with an empty value where the definition says (offline).
        /// </summary>
        private string DefaultAnswer(ServiceMethod method) => method switch
        {
            { IsOneway: true } => ";",
            _ when !method.Notes.ContainsKey("offline") => " => throw Orin2Exception.NotServed();",
            { Result: null } => " { }",
            { Result: { Element: null } result } when file.Kinds[result.Name] is TypeKind.Plain =>
                result.Name == "string" ? " => \"\";" : " => default;",
            _ => " => new();",
        };

        /// <summary>
        /// Without a callback a message is sent and forgotten. A call with a result has no such form:
        /// the game never waits for an answer, so there would be nothing to return.
        /// </summary>
        private static string Sending(ServiceMethod method)
        {
            var (name, value) = (method.Name, method.Result?.InCode());
            var values = method.Arguments.Select(argument => $"{Property(argument, Arguments(method))} = @{argument.Name}");
            var record = $"new {Arguments(method)} {{ {string.Join(", ", values)} }}";
            var kind = method.IsOneway ? "Oneway" : "Call";
            var parameters = Behind("AsyncCallback callback, object state", Parameters(method));
            var passed = string.Join(", ", method.Arguments.Select(argument => "@" + argument.Name));
            var unawaited = $"Begin_{name}({Behind("null, null", passed)})";
            var begin = $"""
                    public IAsyncResult send_{name}({parameters}) =>
                        Send("{name}", TMessageType.{kind}, {record}, callback, state);
                    public IAsyncResult Begin_{name}({parameters}) => send_{name}({Behind("callback, state", passed)});

                """;
            if (method.IsOneway) return begin + $"    public void {name}({Parameters(method)}) => {unawaited};\n";

            var awaited = $"Begin_{name}({Behind("callback, null", passed)})";
            var callback = $"global::System.Action<{Behind(value, "Exception")}> resultCallback";
            return begin + $"""
                    public {name}_result recv_{name}() => Receive<{name}_result>("{name}");
                    public {name}_result End_{name}(IAsyncResult asyncResult) => End(asyncResult, recv_{name});
                    public void {name}({Behind(Parameters(method), callback)}) =>
                        Call<{Behind(name + "_result", value)}>(resultCallback, callback => {awaited}, End_{name});

                """ + (value is null ? $"    public void {name}({Parameters(method)}) => End_{name}({unawaited});\n" : "");
        }

        private static string Entry(ServiceMethod method) => method.IsOneway
            ? $"        AddOneway<{Arguments(method)}>(\"{method.Name}\", {method.Name}_Process, InvokeBack_{Arguments(method)});"
            : $"        processMap_.Add(\"{method.Name}\", {method.Name}_Process);";

        private static string Serving(ServiceMethod method)
        {
            var arguments = Arguments(method);
            var passed = method.Arguments.Select(argument => "a_arg." + Property(argument, arguments));
            var call = $"iface_.{method.Name}({string.Join(", ", passed)})";
            var process = $"public void {method.Name}_Process(int seqid, TProtocol iprot, TProtocol oprot) =>";
            return method.IsOneway
                ? $"""
                        {process} InvokeBack_{arguments}(ReadArguments<{arguments}>(iprot));
                        public void InvokeBack_{arguments}({arguments} a_arg) => {call};
                    """
                : $"""
                        {process}
                            Serve<{arguments}, {method.Name}_result>("{method.Name}", seqid, iprot, oprot,
                                (a_arg, a_result) => {(method.Result is null ? "" : "a_result.Success = ")}{call});
                    """;
        }

        /// <summary>Two parts of a list in code, either of which may be empty.</summary>
        private static string Behind(string? first, string? second) =>
            string.IsNullOrEmpty(first) || string.IsNullOrEmpty(second) ? first + second : $"{first}, {second}";

        private static string Arguments(ServiceMethod method) => method.Name + "_args";

        private static string Parameters(ServiceMethod method) =>
            string.Join(", ", method.Arguments.Select(argument => $"{argument.Type.InCode()} @{argument.Name}"));

        private string Lines(Func<ServiceMethod, string> line) => string.Join("\n", service.Methods.Select(line));
    }
}

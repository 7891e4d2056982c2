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
                public static readonly CallService Service = new(typeof({{service.Name}}), (prot, hooker, handler) => new Client(prot, hooker, handler), (iface, hook) => new Processor((Iface)iface, hook));

                public interface Iface
                {
                {{Lines(method => $"    {method.Result?.InCode() ?? "void"} {method.Name}({Parameters(method)}){DefaultAnswer(method)}")}}
                }

                public sealed class Client(TProtocol prot, IPacketRecorder a_hooker = null, IPacketReplayServer a_handler = null) : ServiceClient(prot, a_hooker, a_handler){{face}}
                {
                {{Lines(Sending)}}
                }

                public sealed class Processor : ServiceProcessor
                {
                    public Processor(Iface iface, IPacketRecorder a_hook = null) : base(a_hook)
                    {
                {{Lines(Serving)}}
                    }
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

        /// <summary>A handler that leaves a call out refuses it, or answers with an empty value where the definition says (offline).</summary>
        private string DefaultAnswer(ServiceMethod method) => method switch
        {
            { IsOneway: true } => ";",
            _ when !method.Notes.ContainsKey("offline") => " => throw Orin2Exception.NotServed();",
            { Result: null } => " { }",
            { Result: { Element: null } result } when file.Kinds[result.Name] is TypeKind.Plain => result.Name == "string" ? " => \"\";" : " => default;",
            _ => " => new();",
        };

        /// <summary>Without a callback a message is sent and forgotten; a call with a result has only the form with one.</summary>
        private static string Sending(ServiceMethod method)
        {
            var record = $"new {Arguments(method)} {{ {string.Join(", ", method.Arguments.Select(argument => $"{Property(argument, Arguments(method))} = @{argument.Name}"))} }}";
            var forget = $"    public void {method.Name}({Parameters(method)}) => Tell(\"{method.Name}\", TMessageType.{(method.IsOneway ? "Oneway" : "Call")}, {record});";
            if (method.IsOneway) return forget;

            var value = method.Result?.InCode();
            var callback = $"global::System.Action<{(value is null ? "" : value + ", ")}Exception> resultCallback";
            var call = $"    public void {method.Name}({Parameters(method)}{(method.Arguments.Length > 0 ? ", " : "")}{callback}) => "
                + $"Call<{method.Name}_result{(value is null ? "" : ", " + value)}>(\"{method.Name}\", {record}, resultCallback);";
            return value is null ? forget + "\n" + call : call;
        }

        private static string Serving(ServiceMethod method)
        {
            var call = $"iface.{method.Name}({string.Join(", ", method.Arguments.Select(argument => "a_arg." + Property(argument, Arguments(method))))})";
            return method.IsOneway
                ? $"        Hear<{Arguments(method)}>(\"{method.Name}\", a_arg => {call});"
                : $"        Answer<{Arguments(method)}, {method.Name}_result>(\"{method.Name}\", (a_arg, a_result) => {(method.Result is null ? "" : "a_result.Success = ")}{call});";
        }

        private static string Arguments(ServiceMethod method) => method.Name + "_args";

        private static string Parameters(ServiceMethod method) => string.Join(", ", method.Arguments.Select(argument => $"{argument.Type.InCode()} @{argument.Name}"));

        private string Lines(Func<ServiceMethod, string> line) => string.Join("\n", service.Methods.Select(line));
    }
}

using Thrift.Protocol;
using Thrift.Protocol.Entities;
using Thrift.Transport;

namespace Rules;

/// <summary>The compact protocol of all calls. Each message starts clean, also after one that broke off half-way.</summary>
public sealed class CallProtocol(TTransport transport) : TCompactProtocol(transport)
{
    public override Task WriteMessageBeginAsync(TMessage message, CancellationToken cancellationToken = default)
    {
        Reset();
        return base.WriteMessageBeginAsync(message, cancellationToken);
    }

    public override ValueTask<TMessage> ReadMessageBeginAsync(CancellationToken cancellationToken = default)
    {
        Reset();
        return base.ReadMessageBeginAsync(cancellationToken);
    }
}

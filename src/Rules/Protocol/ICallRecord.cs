namespace Rules;

/// <summary>A record of the service definitions. Only fields that were set are written; nothing is required.</summary>
public interface ICallRecord
{
    /// <summary>Names every field once, in the order of the numbers; reading and writing both go through it.</summary>
    void Fields(CallFields fields);
}

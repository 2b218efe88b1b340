namespace Orvik.Core;

/// <summary>A download under way, with its bytes.</summary>
public sealed class DownloadOperation<T> : Operation<T>
{
    public Progress Bytes { get; private set; } = new();

    internal void Report(Progress bytes)
    {
        Bytes = bytes;
        Progress = bytes.Value;
    }
}

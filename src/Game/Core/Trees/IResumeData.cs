namespace Orvik.Core;

/// <summary>A node that decides through which out-connection its tree goes on once the trees that it started have ended.</summary>
public interface IResumeData
{
    int OutConnectionIndex { get; }
}

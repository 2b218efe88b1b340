namespace Rendmark.Engine.Sound;

/// <summary>What became of a request for a package or a bank.</summary>
public enum SoundResult
{
    Success,
    AlreadyLoaded,
    UnknownName,
    FileNotFound,
    DamagedFile
}

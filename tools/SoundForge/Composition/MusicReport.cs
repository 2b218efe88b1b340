namespace Rendmark.SoundForge.Composition;

/// <summary>What <see cref="MusicCheck"/> found in a piece; the remarks name each fault and its place.</summary>
public sealed record MusicReport(string Piece, int Parallels, int TuneParallels, int OutOfRange,
    double LeapShare, double ForeignShare, double NotesPerSecond, string[] Remarks)
{
    public bool Passes => Parallels == 0 && OutOfRange == 0 && ForeignShare < 0.12;
}

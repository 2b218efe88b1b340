namespace Rendmark.SoundForge.Composition;

/// <summary>What a teacher would mark in red, found by code.</summary>
public static class MusicCheck
{
    public static MusicReport Run(Piece piece)
    {
        string[] parallels = [.. Parallels(piece)], outOfRange = [.. OutOfRange(piece)];
        string[] foreign = [.. ForeignNotes(piece)], tuneParallels = [.. ParallelsOfTuneAndBass(piece)];
        int strong = Singers(piece).Sum(p => p.Notes.Count(IsStrong));
        return new MusicReport(piece.Name, parallels.Length, tuneParallels.Length, outOfRange.Length,
            LeapShare(piece), (double)foreign.Length / Math.Max(1, strong),
            piece.Parts.Sum(p => p.Notes.Count) / piece.SecondsAt(piece.Beats),
            [.. parallels, .. outOfRange, .. foreign, .. tuneParallels]);
    }

    private static IEnumerable<string> Parallels(Piece piece)
    {
        foreach (var (into, before, after) in Changes(piece))
            for (int low = 0; low < after.Length; low++)
                for (int high = low + 1; high < after.Length; high++)
                    if (VoiceLeading.IsParallel(before[low], before[high], after[low], after[high]))
                        yield return $"parallel {low}-{high} into {into.Name} (beat {into.Start})";
    }

    private static IEnumerable<string> OutOfRange(Piece piece) =>
        from part in piece.Parts
        from note in part.Notes
        where note.Start < 0 || note.End > piece.Beats + 1e-6 || note.Key < part.Instrument.Low || note.Key > part.Instrument.High
        select $"{part.Instrument.Name}: key {note.Key} at beat {note.Start}";

    /// <summary>A strong note that is foreign to its chord must be short, and move on by step.</summary>
    private static IEnumerable<string> ForeignNotes(Piece piece)
    {
        foreach (Part part in Singers(piece))
        {
            Note[] line = [.. part.Notes.OrderBy(n => n.Start)];
            for (int i = 0; i < line.Length; i++)
            {
                Note note = line[i];
                Chord chord = piece.ChordAt(note.Start);
                if (!IsStrong(note) || chord.Has(note.Key)) continue;
                bool movesOn = i + 1 < line.Length && line[i + 1].Start - note.End < 0.1 && Math.Abs(line[i + 1].Key - note.Key) <= 2;
                if (movesOn && note.Length <= 2) continue;
                yield return $"{part.Instrument.Name}: key {note.Key} stays foreign to {chord.Name} at bar {Bar(piece, note.Start):F2}";
            }
        }
    }

    private static IEnumerable<string> ParallelsOfTuneAndBass(Piece piece)
    {
        foreach (Part tune in Singers(piece).Where(p => p.Leads))
            for (int i = 1; i < piece.Chords.Count; i++)
            {
                Chord into = piece.Chords[i];
                if (KeyAt(tune, piece.Chords[i - 1].End - 0.01) is { } before && KeyAt(tune, into.Start) is { } after
                    && VoiceLeading.IsParallel(piece.Voices[i - 1][0], before, piece.Voices[i][0], after))
                    yield return $"{tune.Instrument.Name} and bass in parallel into {into.Name} at bar {Bar(piece, into.Start):F1}";
            }
    }

    /// <summary>How often a voice above the bass jumps by more than a fourth.</summary>
    private static double LeapShare(Piece piece)
    {
        int[] steps = [.. Changes(piece).SelectMany(c => c.Before.Zip(c.After, (a, b) => Math.Abs(b - a)).Skip(1))];
        return (double)steps.Count(s => s > 5) / Math.Max(1, steps.Length);
    }

    /// <summary>Each chord with the keys of the voices before it and in it; a piece that loops comes back to its first.</summary>
    private static IEnumerable<(Chord Into, int[] Before, int[] After)> Changes(Piece piece)
    {
        for (int i = piece.Loops ? 0 : 1; i < piece.Chords.Count; i++)
            yield return (piece.Chords[i], piece.Voices[i > 0 ? i - 1 : ^1], piece.Voices[i]);
    }

    private static IEnumerable<Part> Singers(Piece piece) => piece.Parts.Where(p => p.Instrument.Sustains);

    private static bool IsStrong(Note note) => note.Length >= 0.9 && note.Start % 1 == 0;

    private static int? KeyAt(Part part, double beat)
    {
        foreach (Note note in part.Notes)
            if (note.Start <= beat + 1e-6 && note.End > beat + 1e-6) return note.Key;
        return null;
    }

    private static double Bar(Piece piece, double beat) => beat / piece.BeatsPerBar + 1;
}

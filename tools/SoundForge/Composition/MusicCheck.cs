namespace Rendmark.SoundForge.Composition;

/// <summary>What a teacher would mark in red, counted by code.</summary>
public static class MusicCheck
{
    public sealed record Report(string Piece, int Parallels, int TuneParallels, int OutOfRange, int Crossings,
        double LeapShare, double StrongDissonance, double NotesPerSecond, List<string> Remarks)
    {
        public bool Passes => Parallels == 0 && OutOfRange == 0 && StrongDissonance < 0.12;
    }

    public static Report Run(Piece piece)
    {
        var remarks = new List<string>();
        int parallels = 0, outOfRange = 0, crossings = 0, leaps = 0, steps = 0, strong = 0, rubs = 0, tuneParallels = 0;
        int[][] voices = piece.Voices;
        for (int i = 0; i < voices.Length; i++)
        {
            int[] a = voices[(i + voices.Length - 1) % voices.Length], b = voices[i];
            if (i == 0 && !piece.Loops) continue;
            for (int v = 0; v < a.Length; v++)
            {
                if (v > 0) { steps++; if (Math.Abs(b[v] - a[v]) > 5) leaps++; }
                if (v + 1 < a.Length && b[v] > b[v + 1]) crossings++;
                for (int w = v + 1; w < a.Length; w++)
                    if (VoiceLeading.IsParallel(a[v], a[w], b[v], b[w]))
                    { parallels++; remarks.Add($"parallel {v}-{w} into {piece.Chords[i].Name} (beat {piece.Chords[i].Start})"); }
            }
        }
        foreach (Part part in piece.Parts)
            foreach (Note note in part.Notes)
                if (note.Start < 0 || note.End > piece.Beats + 1e-6 || ((note.Key < part.Instrument.Low || note.Key > part.Instrument.High)
                    && part.Instrument.Name is not "frame drum" and not "small drum"))
                { outOfRange++; remarks.Add($"{part.Instrument.Name}: key {note.Key} at beat {note.Start}"); }

        // Lines written by hand: a strong, long note that is foreign to its chord must move on by step.
        foreach (Part part in piece.Parts.Where(p => p.Instrument.Sustains))
        {
            Note[] line = [.. part.Notes.OrderBy(n => n.Start)];
            for (int i = 0; i < line.Length; i++)
            {
                if (line[i].Length < 0.9 || line[i].Start % 1 != 0) continue;
                strong++;
                Chord chord = piece.ChordAt(line[i].Start);
                if (chord.Has(line[i].Key)) continue;
                Note? next = i + 1 < line.Length ? line[i + 1] : null;
                bool moves = next is { } n && n.Start - line[i].End < 0.1 && Math.Abs(n.Key - line[i].Key) <= 2;
                if (moves && line[i].Length <= 2) continue;
                rubs++;
                remarks.Add(
                    $"{part.Instrument.Name}: key {line[i].Key} stays foreign to {chord.Name} at bar {line[i].Start / piece.BeatsPerBar + 1:F2}");
            }
        }
        foreach (Part tune in piece.Parts.Where(p => p.Leads && p.Instrument.Sustains))
            for (int i = 1; i < piece.Chords.Count; i++)
            {
                int At(double beat) =>
                    tune.Notes.Where(n => n.Start <= beat + 1e-6 && n.End > beat + 1e-6).Select(n => n.Key).DefaultIfEmpty(-1).First();
                int a = At(piece.Chords[i - 1].End - 0.01), b = At(piece.Chords[i].Start);
                if (a > 0 && b > 0 && VoiceLeading.IsParallel(voices[i - 1][0], a, voices[i][0], b))
                {
                    tuneParallels++; remarks.Add(
                    $"{tune.Instrument.Name} and bass in parallel into {piece.Chords[i].Name} at bar {piece.Chords[i].Start / piece.BeatsPerBar + 1:F1}");
                }
            }
        double seconds = piece.SecondsAt(piece.Beats);
        return new Report(piece.Name, parallels, tuneParallels, outOfRange, crossings,
            (double)leaps / Math.Max(1, steps), (double)rubs / Math.Max(1, strong),
            piece.Parts.Sum(p => p.Notes.Count) / seconds, remarks);
    }
}

using Rendmark.SoundForge.Composition;

namespace Rendmark.SoundForge.Rendering;

/// <summary>Lets the orchestra play a piece and masters it; one signal for each layer.</summary>
public static class Studio
{
    public static Dictionary<string, Signal> Record(Piece piece)
    {
        double seconds = piece.SecondsAt(piece.Beats) + (piece.Loops ? 0 : 5.5);
        int length = Signal.Samples(seconds);
        Dictionary<string, Signal> mixes = Mix(piece, length);
        var full = new Signal(length);
        foreach (Signal mix in mixes.Values) full.Add(mix, 0, 1, 1, false);
        var master = new Master(full, piece.Loudness, piece.Loops);
        return mixes.ToDictionary(l => l.Key, l => piece.Loops ? master.Apply(l.Value) : master.Apply(l.Value).Trimmed(0.0005, 1));
    }

    /// <summary>One mix for each layer. The single parts take gigabytes, and are given back before the mastering.</summary>
    private static Dictionary<string, Signal> Mix(Piece piece, int length)
    {
        string[] layers = [.. piece.Parts.Select(p => p.Layer).Distinct()];
        var mixes = layers.ToDictionary(l => l, _ => new Signal(length));
        var halls = layers.ToDictionary(l => l, _ => new Signal(length));

        Signal[] stems = new Signal[piece.Parts.Count];
        Parallel.For(0, stems.Length, i => stems[i] = Play(piece, i, length));
        for (int i = 0; i < stems.Length; i++) stems[i].Scale(Math.Pow(10, (-24 + piece.Parts[i].Level - Loudness.Of(stems[i])) / 20));
        foreach (string layer in layers) MakeRoom(piece, stems, layer);
        for (int i = 0; i < stems.Length; i++)
        {
            Part part = piece.Parts[i];
            double near = 1 - 0.4 * part.Instrument.Depth, far = piece.Hall * (0.1 + 0.5 * part.Instrument.Depth);
            mixes[part.Layer].Add(stems[i], 0, near, near, piece.Loops);
            halls[part.Layer].Add(stems[i], 0, far, far, piece.Loops);
        }
        if (Environment.GetEnvironmentVariable("STEMS") is { } folder) SaveStems(piece, stems, folder);
        foreach (string layer in layers) mixes[layer].Add(Hall.Answer(halls[layer], piece.Loops), 0, 1, 1, false);
        return mixes;
    }

    /// <summary>For measuring the balance: the lead and the rest, dry, and the harmony as text.</summary>
    private static void SaveStems(Piece piece, Signal[] stems, string folder)
    {
        Signal lead = new(stems[0].Length), rest = new(stems[0].Length);
        for (int i = 0; i < stems.Length; i++)
        {
            (piece.Parts[i].Leads && piece.Parts[i].Layer == "" ? lead : rest).Add(stems[i], 0, 0.3, 0.3, false);
        }
        Files.WavFile.Write(Path.Combine(folder, piece.Name + "-lead.wav"), lead);
        Files.WavFile.Write(Path.Combine(folder, piece.Name + "-rest.wav"), rest);
        File.WriteAllLines(Path.Combine(folder, piece.Name + ".txt"), piece.Chords.Select(c =>
            $"{piece.SecondsAt(c.Start):F3} {piece.SecondsAt(c.End):F3} {c.Name} {string.Join(',', c.Tones)} {c.Bass}"));
    }

    /// <summary>While a leading part plays, the others step back by up to 5 dB, slowly, until it stands out.</summary>
    private static void MakeRoom(Piece piece, Signal[] stems, string layer)
    {
        const int step = Signal.Rate / 4, reach = 6;                                              // windows of 3 seconds
        int count = stems[0].Length / step + 1;
        double[] lead = new double[count], rest = new double[count], cut = new double[count];
        for (int i = 0; i < stems.Length; i++)
        {
            if (piece.Parts[i].Layer != layer) continue;
            double[] sum = piece.Parts[i].Leads ? lead : rest;
            for (int n = 0; n < stems[i].Length; n++)
                sum[n / step] += stems[i].Left[n] * stems[i].Left[n] + stems[i].Right[n] * stems[i].Right[n];
        }
        double Around(double[] values, int at) =>
            Enumerable.Range(at - reach, 2 * reach + 1)
                .Sum(i => values[piece.Loops ? (i % count + count) % count : Math.Clamp(i, 0, count - 1)]);
        for (int i = 0; i < count; i++)
        {
            double ahead = 10 * Math.Log10((Around(lead, i) + 1e-9) / (Around(rest, i) + 1e-9));
            cut[i] = ahead < -14 ? 0 : Math.Clamp(1 - ahead, 0, 5);
        }
        double[] soft = [.. cut.Select((_, i) => Around(cut, i) / (2 * reach + 1))];
        for (int i = 0; i < stems.Length; i++)
        {
            if (piece.Parts[i].Layer != layer || piece.Parts[i].Leads) continue;
            for (int n = 0; n < stems[i].Length; n++)
            {
                double place = (double)n / step, t = place - (int)place, next = soft[((int)place + 1) % count];
                float gain = (float)Math.Pow(10, -(soft[(int)place] * (1 - t) + next * t) / 20);
                stems[i].Left[n] *= gain;
                stems[i].Right[n] *= gain;
            }
        }
    }

    private static Signal Play(Piece piece, int index, int length)
    {
        Part part = piece.Parts[index];
        Instrument player = part.Instrument;
        var stem = new Signal(length);
        var chance = new Random(index * 7919 + piece.Name.Length);
        double drift = 0;
        (double left, double right) = Signal.Sides(player.Pan);
        Note[] notes = [.. part.Notes.OrderBy(n => n.Start).ThenBy(n => n.Key)];
        for (int i = 0; i < notes.Length; i++)
        {
            Note note = notes[i];
            int inChord = 0;
            while (inChord < i && notes[i - inChord - 1].Start == note.Start) inChord++;
            drift = 0.8 * drift + 0.6 * player.Looseness * Bell(chance);                       // players drift, they don't jitter
            double start = piece.SecondsAt(note.Start), end = piece.SecondsAt(note.End);
            double held = (end - start) * (note.Detached ? 0.45 : player.Sustains ? 1 : 1.6)
                + (player.Sustains && !note.Detached ? 0.05 : 0);
            double onset = Math.Min(player.Onset(note.Key), 0.35);
            double force = Math.Clamp(note.Weight + 1.1 * (piece.DynamicAt(note.Start) - 0.7) + Arc(notes, i) + 0.03 * Bell(chance),
                0.08, 1);
            Signal sound = player.Play(note.Key, held + onset, force, chance);
            double at = start - onset + drift + (piece.Loops ? 0 : 0.08) + inChord * player.Roll * (0.8 + 0.4 * chance.NextDouble());
            stem.Add(sound, (long)(at * Signal.Rate), left, right, piece.Loops);
        }
        return stem;
    }

    /// <summary>A line grows towards the middle of its phrase and towards its high notes.</summary>
    private static double Arc(Note[] notes, int at)
    {
        int first = at, last = at;
        while (first > 0 && notes[first].Start - notes[first - 1].End < 0.4 && at - first < 12) first--;
        while (last < notes.Length - 1 && notes[last + 1].Start - notes[last].End < 0.4 && last - at < 12) last++;
        double middle = 0;
        for (int i = first; i <= last; i++) middle += notes[i].Key / (double)(last - first + 1);
        double place = last == first ? 0.5 : (double)(at - first) / (last - first);
        return 0.07 * Math.Sin(Math.PI * place) + Math.Clamp(0.006 * (notes[at].Key - middle), -0.06, 0.06);
    }

    private static double Bell(Random chance) => chance.NextDouble() + chance.NextDouble() + chance.NextDouble() - 1.5;
}

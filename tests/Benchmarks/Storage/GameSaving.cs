using System.Text.Json;

namespace Rendmark.Benchmarks.Storage;

/// <summary>A save is written in full, for people to read, and is on the disk before the old one is gone.</summary>
public sealed class GameSaving : Benchmark
{
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true, WriteIndented = true };

    private readonly string _file = Path.GetTempFileName();
    private readonly SampleGame _game = SampleGame.Create();

    protected override string Name => "a game saved";
    protected override string YardstickName => "System.Text.Json, File.WriteAllBytes";
    protected override double Goal => 1.5;

    protected override void Work() => Files.Write(_file, Json.ToBytes(_game, indented: true));

    protected override void Yardstick() => File.WriteAllBytes(_file, JsonSerializer.SerializeToUtf8Bytes(_game, Options));
}

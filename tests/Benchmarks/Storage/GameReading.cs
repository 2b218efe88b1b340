/*
 * Times Json.Read against System.Text.Json on the same bytes, which are written once when the
 * benchmark is made and so count for neither side.
 */
using System.Text.Json;

namespace Rendmark.Benchmarks.Storage;

/// <summary>Each step back reads the whole game.</summary>
public sealed class GameReading : SideBySide
{
    /// <summary>
    /// SampleGame keeps its data in fields, which System.Text.Json skips by default; the yardstick
    /// would then read next to nothing.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    private readonly byte[] _text = Json.ToBytes(SampleGame.Create());

    protected override string Name => "a game read back";
    protected override string YardstickName => "System.Text.Json";
    protected override double Goal => 1;

    protected override void Work() => Json.Read<SampleGame>(_text);

    protected override void Yardstick() => JsonSerializer.Deserialize<SampleGame>(_text, Options);
}

/*
 * Times Json.ToBytes against System.Text.Json on one game that is built once and then only read,
 * so both sides write the same data.
 */
using System.Text.Json;

namespace Rendmark.Benchmarks.Storage;

/// <summary>A snapshot for undo is taken at each message.</summary>
public sealed class GameSnapshot : Benchmark
{
    /// <summary>
    /// Without IncludeFields the yardstick would write an empty object, since SampleGame has fields
    /// and no properties.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    private readonly SampleGame _game = SampleGame.Create();

    protected override string Name => "snapshot of a game";
    protected override string YardstickName => "System.Text.Json, to bytes";
    protected override double Goal => 1;

    protected override void Work() => Json.ToBytes(_game);

    protected override void Yardstick() => JsonSerializer.SerializeToUtf8Bytes(_game, Options);
}

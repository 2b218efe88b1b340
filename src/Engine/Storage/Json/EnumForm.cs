/*
 * Treats the memory of an enumeration value as its underlying number and leaves the writing and
 * reading to that number's form.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>Enumerations are their numbers, whether or not a name belongs to them: flags combine.</summary>
internal sealed class EnumForm<TEnum, TNumber> : JsonForm<TEnum>
{
    private readonly JsonForm<TNumber> _number = Of<TNumber>();

    /// <summary>
    /// The cast copies and checks nothing, so TNumber must be the underlying type of TEnum, as
    /// JsonForm.Make arranges.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, ref TEnum value) =>
        _number.Write(writer, ref Unsafe.As<TEnum, TNumber>(ref value));

    public override void WriteNamed(Utf8JsonWriter writer, JsonEncodedText name, ref TEnum value) =>
        _number.WriteNamed(writer, name, ref Unsafe.As<TEnum, TNumber>(ref value));

    public override void Read(ref Utf8JsonReader reader, ref TEnum value) =>
        _number.Read(ref reader, ref Unsafe.As<TEnum, TNumber>(ref value));
}

/*
 * Lets RecordForm treat fields of different types alike: For builds the subclass that knows the
 * field's type, and RecordForm then calls it with the owner by reference, so that a struct is
 * changed in place.
 */
using System.Reflection;
using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>One saved field of a record.</summary>
internal abstract class RecordField<TOwner>(string name)
{
    public readonly JsonEncodedText Name = JsonEncodedText.Encode(name);

    public abstract bool NeedsPreparing { get; }

    public abstract void Prepare(ref TOwner owner);

    public abstract void SetInitial(ref TOwner owner);

    public abstract void Write(Utf8JsonWriter writer, ref TOwner owner);

    public abstract void Read(ref Utf8JsonReader reader, ref TOwner owner);

    public static RecordField<TOwner> For(FieldInfo field)
    {
        Type form = typeof(RecordField<,>).MakeGenericType(typeof(TOwner), field.FieldType);
        try
        {
            return (RecordField<TOwner>)Activator.CreateInstance(form, field)!;
        }
        catch (TargetInvocationException error) when (error.InnerException is NotSupportedException inner)
        {
            // Reflection wraps what a constructor throws; unwrapping it here puts the record and
            // field in front of the message.
            throw new NotSupportedException($"{typeof(TOwner)}.{field.Name}: {inner.Message}", inner);
        }
    }
}

using System.Reflection;
using System.Reflection.Emit;
using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>Reaches a field of a known type without boxing: a game has tens of thousands of values.</summary>
internal sealed class RecordField<TOwner, TValue>(FieldInfo field) : RecordField<TOwner>(field.Name)
{
    private readonly JsonForm<TValue> _form = JsonForm.Of<TValue>();
    private readonly Access _access = MakeAccess(field);
    private readonly bool _refusesNull = RefusesNull(Describe(field));
    private readonly bool _refusesNullItems = Describe(field).GenericTypeArguments is [var item] && RefusesNull(item);

    private delegate ref TValue Access(ref TOwner owner);

    public override bool NeedsPreparing => _form.NeedsPreparing;

    public override void Prepare(ref TOwner owner)
    {
        if (_form.NeedsPreparing) _form.Prepare(ref _access(ref owner));
    }

    public override void SetInitial(ref TOwner owner) => _access(ref owner) = _form.Initial;

    public override void Write(Utf8JsonWriter writer, ref TOwner owner) => _form.WriteNamed(writer, Name, ref _access(ref owner));

    /// <summary>Where the field's type allows no null, a file can't bring one: the field keeps its value, a list loses the item.</summary>
    public override void Read(ref Utf8JsonReader reader, ref TOwner owner)
    {
        if (_refusesNull && reader.TokenType == JsonTokenType.Null) return;
        ref TValue value = ref _access(ref owner);
        _form.Read(ref reader, ref value);
        if (!_refusesNullItems || value is not IList items) return;
        for (int i = items.Count - 1; i >= 0; i--)
            if (items[i] == null) items.RemoveAt(i);
    }

    private static bool RefusesNull(NullabilityInfo type) => !type.Type.IsValueType && type.ReadState == NullabilityState.NotNull;

    private static NullabilityInfo Describe(FieldInfo field) => new NullabilityInfoContext().Create(field);

    /// <summary>Compiles "ref owner.Field", which C# can't say for a field that is found by reflection.</summary>
    private static Access MakeAccess(FieldInfo field)
    {
        var method = new DynamicMethod(field.Name, typeof(TValue).MakeByRefType(), [typeof(TOwner).MakeByRefType()],
            typeof(RecordField<,>).Module, skipVisibility: true);
        ILGenerator code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        if (!typeof(TOwner).IsValueType) code.Emit(OpCodes.Ldind_Ref);
        code.Emit(OpCodes.Ldflda, field);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Access>();
    }
}

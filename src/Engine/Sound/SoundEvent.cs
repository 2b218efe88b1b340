namespace Rendmark.Engine.Sound;

/// <summary>A field of the content that names an event of the sound table, or none.</summary>
public readonly record struct SoundEvent : IParsable<SoundEvent>
{
    private readonly string? _name;

    public SoundEvent(string name) => _name = name;

    public string Name => _name ?? "";

    public bool IsSet => Name != "";

    public static SoundEvent Parse(string text, IFormatProvider? culture = null) => new(text);

    public static bool TryParse(string? text, IFormatProvider? culture, out SoundEvent made)
    {
        made = new SoundEvent(text ?? "");
        return text != null;
    }

    public override string ToString() => Name;
}

using System.Collections.Concurrent;
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// Every sign by its name: the value of an enumeration, the id of a thing, or an icon of the package. Values called
/// "None" are named after their enumeration too, as in "TravelEventTraits.None".
/// </summary>
public static class Signs
{
    /// <summary>Stands for the sign of a tile or a stage that has a picture laid over it.</summary>
    public const string NoSign = "-";

    /// <summary>For whatever closes. The package's cross is scratched by hand, and players took it for a wound.</summary>
    private static readonly Sign Cross =
        new("Cross", Palette.CopperHigh, () => Outlines.Line("M106 106 L406 406 M406 106 L106 406", 84));

    private static readonly ConcurrentDictionary<string, Sign> Known =
        new(AllOfOurs().Select(sign => KeyValuePair.Create(sign.Name, sign)));

    /// <summary>The sign of a name, or the question mark that stands for what nobody knows.</summary>
    public static Sign Find(string name)
    {
        if (Known.TryGetValue(name, out Sign? sign)) return sign;
        // Dialogs are painted ahead, before anybody has told their panels which signs to show.
        if (name == "") return Known["Unknown"];
        if (GameIcons.Find(name) is { } icon) return Known.GetOrAdd(name, new Sign(name, Palette.CopperHigh, () => icon));
        Log.Warning($"There is no sign called '{name}'.");
        return Known.GetOrAdd(name, Known["Unknown"]);
    }

    public static Sign Of(Enum value) => Find(value.ToString() == "None" ? $"{value.GetType().Name}.None" : value.ToString());

    private static IEnumerable<Sign> AllOfOurs() =>
    [
        .. DamageSigns.All, .. ConditionSigns.All, .. FigureSigns.All, .. WeaponSigns.All, .. ItemSigns.All, .. TrinketSigns.All,
        .. BoardSigns.All, .. JourneySigns.All, .. VirtueSigns.All, .. MaterialSigns.All, .. PieceSigns.All, Cross,
    ];
}

using System.Reflection;

namespace Orvik.Qelm.Extension;

/// <summary>Texts for values that have none of their own.</summary>
public static class QelmExtensionMethods
{
    /// <summary>The text of an <see cref="EnumStringAttribute"/>; null for a member without one.</summary>
    public static string? GetStringValue(this Enum value) =>
        value.GetType().GetField(value.ToString())?.GetCustomAttribute<EnumStringAttribute>()?.StringValue;

    public static string? DetailedToString(this SerializedTravelEvent? travelEvent) => travelEvent == null
        ? null
        : $"Id:{travelEvent.TravelEventId} Delay:{travelEvent.Delay} HasPriority:{travelEvent.HasPriority}";

    /// <summary>One event a line.</summary>
    public static string DetailedToString(this List<SerializedTravelEvent> travelEvents) =>
        string.Join('\n', travelEvents.Select(travelEvent => travelEvent.DetailedToString()));
}

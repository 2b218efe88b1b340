using Orvik.Core;
using Orvik.Qelm;
using Rendmark.Workshop;

namespace Rendmark.PackBuilder.Shorthand;

/// <summary>
/// Writes out what authors may leave short in a scene or template: a whole quest, the cells of a grid, the size of a
/// tile and the names of layers. The game reads only the long form.
/// </summary>
internal sealed class SceneShorthand(Complaints complaints)
{
    public static Markup Expand(string file, Markup root, Action<ContentProblem> report)
    {
        var complaints = new Complaints(file, report);
        return new SceneShorthand(complaints).Expand(root.Name == "Quest" ? new QuestShorthand(root, complaints).Expand() : root);
    }

    /// <summary>The ids of the objects that mark the cells of a grid.</summary>
    public static IEnumerable<string> CellIds(Markup grid) => CellsOf(grid).Select((_, index) => $"{grid["id"]} {index + 1}");

    private static string[] CellsOf(Markup grid) =>
        (grid["cells"] ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    private Markup Expand(Markup element)
    {
        if (element.Name == nameof(GameGrid) && element["cells"] != null) return ExpandGrid(element);
        Markup made = element.With(element.Children.Select(Expand));
        foreach (Markup tile in made.Named(nameof(GameTile))) tile.Default("size", SizeOf(element));
        if (element.Name == nameof(CellMark)) made.Default("layer", nameof(SceneLayer.FloorMarks));
        NumberLayers(made, "layer", layers => layers.FirstOrDefault());
        if (element.Name == nameof(Camera)) NumberLayers(made, "layers", layers => layers.Sum(layer => 1 << layer));
        return made;
    }

    private Markup ExpandGrid(Markup grid)
    {
        string id = complaints.Require(grid, "id");
        IEnumerable<Markup> cells = CellIds(grid).Zip(CellsOf(grid))
            .SelectMany(cell => grid.Write($"<Object id='{cell.First}' at='{cell.Second}'/>"));
        return grid.With(cells, "cells").Default("name", id)
            .Default("gridPositions", string.Join(", ", CellIds(grid).Select(cell => "#" + cell)));
    }

    /// <summary>The cells that a model covers; null for what is no such model.</summary>
    private static string? SizeOf(Markup element)
    {
        if (ContentTypes.Find(element.Name, typeof(Model)) is not { } type || SavedFields.Find(type, "size") is not { } field) return null;
        return field.GetValue(Activator.CreateInstance(type)) is Cell usual ? element["size"] ?? $"{usual.X} {usual.Y}" : null;
    }

    /// <summary>What is no list of layers stays as it is, and is reported when the file is read.</summary>
    private static void NumberLayers(Markup element, string name, Func<IEnumerable<int>, int> combine)
    {
        if (element[name]?.Split(' ') is not { } words || !words.All(word => Enum.IsDefined(typeof(SceneLayer), word))) return;
        int at = element.Attributes.FindIndex(attribute => attribute.Name == name);
        int number = combine(words.Distinct().Select(word => (int)Enum.Parse<SceneLayer>(word)));
        element.Attributes[at] = new(name, number.ToString(CultureInfo.InvariantCulture), element.Attributes[at].Line);
    }
}

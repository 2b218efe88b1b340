/*
 * Builds a screen from code for the picture tests. The constructor makes a root with canvas,
 * scaler and event system, and the other methods hang panels, graphics, widgets and labels on it.
 * They all go through Place, which turns drawing coordinates into a layout rectangle. New parts
 * join in the order of the calls, which decides what covers what.
 */
namespace Rendmark.Game.Tests.Look;

/// <summary>A screen put together in code, with places counted from the upper left as in a drawing.</summary>
internal sealed class Sheet
{
    private readonly LayoutRect _root = LayoutRect.Create("Sheet");

    public Sheet()
    {
        _root.Object.Add<CanvasScaler>();
        _root.Object.Add<Canvas>();
        _root.Object.Add<EventSystem>();
    }

    public Panel Add(string style, float x, float y, float width, float height, string detail = "", string state = "")
    {
        Panel panel = Place(style, _root, x, y, width, height).Object.Add<Panel>();
        panel.Style = style;
        panel.Detail = detail;
        panel.State = state;
        return panel;
    }

    public T AddGraphic<T>(float x, float y, float width, float height) where T : Graphic, new() =>
        Place(typeof(T).Name, _root, x, y, width, height).Object.Add<T>();

    /// <summary>A real widget, shown as it stands in a state.</summary>
    public T AddControl<T>(string style, float x, float y, float width, float height, string detail = "", string state = "") where T
        : Control, new()
    {
        T control = Place(style, _root, x, y, width, height).Object.Add<T>();
        control.Style = style;
        control.Detail = detail;
        // An empty state leaves the widget the one it has, whereas Add always sets the panel's.
        if (state != "") control.State = state;
        return control;
    }

    public Label Write(string text, string style, float x, float y, float width, float height, Alignment align = Alignment.MiddleLeft) =>
        Write(text, style, _root, x, y, width, height, align);

    /// <summary>
    /// Places count from the upper left of the given component, whose transform must be a
    /// LayoutRect or the cast throws.
    /// </summary>
    public Label Write(string text, string style, Component on, float x, float y, float width, float height,
        Alignment align = Alignment.MiddleLeft)
    {
        Label label = Place("Text", (LayoutRect)on.Transform, x, y, width, height).Object.Add<RichLabel>();
        label.Style = style;
        label.Text = text;
        label.Align = align;
        // Copied once, so set a control's state before writing on it.
        if (on is Control control) label.State = control.State;
        return label;
    }

    private static LayoutRect Place(string name, LayoutRect on, float x, float y, float width, float height)
    {
        LayoutRect rect = LayoutRect.Create(name, on.Object);
        // Anchors and pivot sit in the upper left corner, where y grows upwards. Hence the minus
        // below: (40, 28) in the drawing becomes (40, -28).
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0, 1);
        rect.AnchoredPosition = new(x, -y);
        rect.Size = new(width, height);
        return rect;
    }
}

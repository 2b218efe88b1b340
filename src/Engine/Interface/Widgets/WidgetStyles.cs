namespace Rendmark.Engine.Interface;

/// <summary>
/// The names by which widgets ask for their painters. A style that has states gets one of <see cref="WidgetStates"/>
/// in <see cref="PaintJob.State"/>; the detail names an icon where the style has a place for one.
/// </summary>
public static class WidgetStyles
{
    /// <summary>Two pieces with a leaning gap; the icon stands on the smaller one. Has states.</summary>
    public const string Button = "Button";

    /// <summary>The one button of a screen that leads on. Has states.</summary>
    public const string MainButton = "MainButton";

    /// <summary>A button that takes something away for good. Has states.</summary>
    public const string DangerButton = "DangerButton";

    /// <summary>A small square button with nothing but its icon. Has states.</summary>
    public const string IconButton = "IconButton";

    /// <summary>A switch that slides. Has states, on and off.</summary>
    public const string Toggle = "Toggle";

    /// <summary>One of several tabs or choices in a row. Has states, on and off.</summary>
    public const string Tab = "Tab";

    /// <summary>The groove of a slider.</summary>
    public const string Slider = "Slider";

    /// <summary>The part of a slider's groove up to the value.</summary>
    public const string SliderFill = "SliderFill";

    /// <summary>What the player takes hold of on a slider. Has states.</summary>
    public const string SliderKnob = "SliderKnob";

    /// <summary>The well that text is typed into. Has states.</summary>
    public const string TextField = "TextField";

    /// <summary>The line at which typed text appears.</summary>
    public const string Caret = "Caret";

    /// <summary>The ground of selected text.</summary>
    public const string TextSelection = "TextSelection";

    /// <summary>The closed list, with the arrow that opens it. Has states.</summary>
    public const string DropDown = "DropDown";

    /// <summary>The ground of the open list.</summary>
    public const string Menu = "Menu";

    /// <summary>One line of the open list. Has states; the chosen one is on.</summary>
    public const string MenuRow = "MenuRow";

    public const string ScrollBar = "ScrollBar";

    /// <summary>What the player takes hold of on a scroll bar. Has states.</summary>
    public const string ScrollKnob = "ScrollKnob";

    /// <summary>
    /// The outline around what the keyboard has selected, drawn on top of the element's own rectangle and reaching
    /// beyond it. The detail is the element's style, whose shape it follows.
    /// </summary>
    public const string Focus = "Focus";
}

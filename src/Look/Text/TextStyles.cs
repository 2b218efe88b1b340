/*
 * Defines the game's text styles and puts them, with their variants, into StyleSheet. The fields
 * hold the base styles; Register adds them by name and then the format and colour names for use
 * inside texts, while RegisterButtons adds what changes with a widget's state. A variant copies
 * its base and replaces only what it names, so a change to Body also reaches Strong, Hint, Lesson
 * and Answer.
 */
namespace Rendmark.Look;

/// <summary>The kinds of text on our screens, in layout units of a screen 1080 high.</summary>
public static class TextStyles
{
    public static readonly TextStyle Display = new(Fonts.Display, 600, 72, Palette.Bone.ToColor()) { LineHeight = 1.1f, HasShadow = true };
    public static readonly TextStyle Title = new(Fonts.Heading, 700, 44, Palette.Bone.ToColor());
    public static readonly TextStyle Heading = new(Fonts.Heading, 700, 32, Palette.Bone.ToColor());
    public static readonly TextStyle Button = new(Fonts.Heading, 600, 30, Palette.Bone.ToColor());
    public static readonly TextStyle Body = new(Fonts.Body, 500, 24, Palette.Bone.ToColor()) { BoldColor = Palette.CopperHigh.ToColor() };
    /// <summary>
    /// Body has to stand above this, because static fields are set from top to bottom. The copy
    /// keeps size 24 and the bold colour and changes only the weight.
    /// </summary>
    public static readonly TextStyle Strong = Body with { Weight = 700 };
    public static readonly TextStyle Number = new(Fonts.Body, 800, 30, Palette.Bone.ToColor());
    public static readonly TextStyle Small = new(Fonts.Body, 700, 20, Palette.Ash.ToColor());
    public static readonly TextStyle Story = new(Fonts.Story, 500, 34, Palette.Ink.ToColor()) { BoldColor = Palette.InkBold.ToColor() };

    /// <summary>The word over a group of things.</summary>
    public static readonly TextStyle Label = new(Fonts.Body, 800, 20, Palette.Copper.ToColor()) { Tracking = 1.6f, IsCapitals = true };

    /// <summary>Makes the styles known to labels, and the names that texts use inside.</summary>
    public static void Register()
    {
        StyleSheet.Add("Display", Display);
        StyleSheet.Add("Title", Title);
        // A shadow is all that sets this apart from Title; font, weight and size 44 come along
        // with the copy.
        StyleSheet.Add("TitleOnPicture", Title with { HasShadow = true });
        StyleSheet.Add("TitleOnVellum", Title with { Color = Palette.Ink.ToColor() });
        StyleSheet.Add("Heading", Heading);
        StyleSheet.Add("HeadingOnPicture", Heading with { HasShadow = true });
        // This runs before Body, Strong and Number are added below, so their Disabled styles reach
        // the sheet ahead of their plain ones.
        RegisterButtons();
        StyleSheet.Add("Body", Body);
        StyleSheet.Add("BodyOnPicture", Body with { HasShadow = true });
        StyleSheet.Add("Hint", Body with { Color = Palette.Ash.ToColor() });
        StyleSheet.Add("Strong", Strong);
        StyleSheet.Add("StrongOnPicture", Strong with { HasShadow = true });
        StyleSheet.Add("Number", Number);
        StyleSheet.Add("NumberOnPicture", Number with { HasShadow = true });
        StyleSheet.Add("Small", Small);
        StyleSheet.Add("Label", Label);
        StyleSheet.Add("Story", Story);
        StyleSheet.Add("Lesson", Body with { Size = 30 });
        StyleSheet.Add("MapName", new TextStyle(Fonts.Display, 600, 30, Palette.Ink.ToColor()) { Tracking = 1.5f });
        StyleSheet.Add("NamePlate", Title with { Color = Palette.InkOnEmber.ToColor() });

        // Builds on the format it is given instead of replacing it, so whatever else that format
        // holds carries on inside the term.
        StyleSheet.AddFormat("Term", format => format with { IsBold = true, IsUnderlined = true });
        StyleSheet.AddColor("red", Palette.BloodText.ToColor());
        StyleSheet.AddColor("green", Palette.Patina.ToColor());
        StyleSheet.AddColor("grey", Palette.Ash.ToColor());
        StyleSheet.AddColor("white", Palette.Bone.ToColor());
        StyleSheet.AddColor("black", Palette.Ink.ToColor());
        // Takes the third entry, so the array needs at least three or registering fails here.
        StyleSheet.AddColor("yellow", Palette.Rarity[2].ToColor());
        StyleSheet.AddColor("orange", Palette.Ember.ToColor());
        StyleSheet.AddColor("blue", Palette.Frost.ToColor());
    }

    /// <summary>Texts on widgets change with them.</summary>
    private static void RegisterButtons()
    {
        // Both keep the font, weight and size of Button, so a text keeps its measure when only the
        // state changes.
        TextStyle dim = Button with { Color = Palette.Dim.ToColor() }, quiet = Button with { Color = Palette.Ash.ToColor() };
        StyleSheet.Add("Button", Button);
        StyleSheet.Add("Button", WidgetStates.Pressed, Button with { Color = Palette.EmberHigh.ToColor() });
        StyleSheet.Add("Button", WidgetStates.Disabled, dim);
        StyleSheet.Add("MainButton", Button with { Color = Palette.InkOnEmber.ToColor() });
        StyleSheet.Add("MainButton", WidgetStates.Disabled, dim);

        TextStyle menuItem = Title with { Size = 36, HasShadow = true };
        StyleSheet.Add("MenuItem", menuItem);
        StyleSheet.Add("MenuItem", WidgetStates.Hover, menuItem with { Color = Palette.EmberHigh.ToColor() });
        StyleSheet.Add("MenuItem", WidgetStates.Pressed, menuItem with { Color = Palette.EmberHigh.ToColor() });
        StyleSheet.Add("MenuItem", WidgetStates.Disabled, menuItem with { Color = Palette.Dim.ToColor() });

        // An answer goes back to Body through Strong: the same font at weight 700, here at size
        // 26, with Body's bold colour. Its number comes from Heading instead, so the two are tuned
        // apart.
        TextStyle answer = Strong with { Size = 26 }, number = Heading with { Color = Palette.Copper.ToColor() };
        StyleSheet.Add("Answer", answer);
        StyleSheet.Add("Answer", WidgetStates.Disabled, answer with { Color = Palette.Dim.ToColor() });
        StyleSheet.Add("AnswerNumber", number);
        StyleSheet.Add("AnswerNumber", WidgetStates.Hover, number with { Color = Palette.EmberHigh.ToColor() });
        StyleSheet.Add("AnswerNumber", WidgetStates.Pressed, number with { Color = Palette.EmberHigh.ToColor() });
        StyleSheet.Add("AnswerNumber", WidgetStates.Disabled, number with { Color = Palette.Dim.ToColor() });

        // Tabs turn the buttons' scheme round: the resting text is the muted one, and Button's own
        // colour marks a tab that is hovered or on.
        StyleSheet.Add("Tab", quiet);
        StyleSheet.Add("Tab", WidgetStates.Hover, Button);
        StyleSheet.Add("Tab", WidgetStates.Disabled, dim);
        // A tab that is on has hovered and pressed states of its own, so all three are set, and
        // its text looks the same in each.
        foreach (string state in (string[])[WidgetStates.On, WidgetStates.OnHover, WidgetStates.OnPressed])
            StyleSheet.Add("Tab", state, Button);

        // Clears BoldColor as well as changing Color. Body sets a copper one and Strong copies it,
        // so bold words in a disabled text would otherwise keep their bright colour.
        foreach ((string name, TextStyle style) in new[] { ("Body", Body), ("Strong", Strong), ("Heading", Heading), ("Number", Number) })
            StyleSheet.Add(name, WidgetStates.Disabled, style with { Color = Palette.Dim.ToColor(), BoldColor = null });
    }
}

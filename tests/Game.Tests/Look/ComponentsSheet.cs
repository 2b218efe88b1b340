/*
 * Lays out a catalogue of the look on one 1920 by 1080 sheet: colours, type, buttons, controls,
 * frames, item tiles and signs. Build registers the swatch painter, fills the ground and then
 * calls one Show method for each block, handing most of them their upper left corner. Within a
 * block places are counted from that corner, and Head draws the title with its line. What is added
 * later lies over what came before, so backgrounds go in first and labels after them.
 */
using Rendmark.Look;
using SkiaSharp;

namespace Rendmark.Game.Tests.Look;

/// <summary>Every recurring part on one screen, in all its states.</summary>
internal static class ComponentsSheet
{
    /// <summary>
    /// Runs parallel to the names in ShowButtons, so both need the same length and order. The
    /// fifth, "Focused", is Normal because focus is a panel of its own, laid over the button.
    /// </summary>
    private static readonly string[] States = [WidgetStates.Normal, WidgetStates.Hover, WidgetStates.Pressed,
        WidgetStates.Disabled, WidgetStates.Normal];

    public static void Build()
    {
        // ShowColors uses this name as the style of its panels.
        Painters.Register("Swatch", new SwatchPainter());
        var sheet = new Sheet();
        sheet.Add(PartStyles.Ground, 0, 0, 1920, 1080);
        ShowColors(sheet, 40, 28);
        ShowType(sheet, 40, 494);
        ShowButtons(sheet, 508, 28);
        ShowControls(sheet, 508, 446);
        ShowFrames(sheet, 1196, 28);
        ShowItems(sheet, 1196, 660);
        ShowSigns(sheet);
    }

    /// <summary>
    /// The rule starts where the words end, so the label is written first and measured. With a
    /// width of 428 and words 100 wide, the rule begins at x + 116 and is 312 wide.
    /// </summary>
    private static void Head(Sheet sheet, string text, float x, float y, float width)
    {
        Label label = sheet.Write(text, "Label", x, y, width, 26);
        float words = label.Layout.Size.X + 16;
        sheet.Add(PartStyles.Rule, x + words, y, width - words, 26);
    }

    private static void ShowColors(Sheet sheet, float x, float y)
    {
        Head(sheet, "Colours", x, y, 428);
        (string Name, SKColor Color)[] colors =
        [
            ("Night", Palette.Night), ("Slate deep", Palette.SlateDeep), ("Slate", Palette.Slate), ("Slate high", Palette.SlateHigh),
            ("Slate edge", Palette.SlateEdge), ("Vellum", Palette.Vellum), ("Ink", Palette.Ink), ("Bone", Palette.Bone),
            ("Ash", Palette.Ash), ("Copper", Palette.Copper), ("Copper high", Palette.CopperHigh), ("Ember", Palette.Ember),
            ("Ember high", Palette.EmberHigh), ("Patina", Palette.Patina), ("Blood", Palette.Blood), ("Frost", Palette.Frost),
        ];
        for (int i = 0; i < colors.Length; i++)
        {
            // Fills two columns of eight from top to bottom; i / 8 is a whole-number division.
            // Colour 10 lands in the second column, third row: x + 218, y + 34 + 2 * 52 = y + 138.
            float left = x + i / 8 * 218, top = y + 34 + i % 8 * 52;
            // SKColor writes itself as "#aarrggbb". Cutting three characters drops the sign and
            // the alpha, so "#ff1a2b3c" becomes "1A2B3C", which serves both as the swatch's detail
            // and as its caption.
            string code = colors[i].Color.ToString()[3..].ToUpperInvariant();
            sheet.Add("Swatch", left, top, 66, 44, code);
            sheet.Write($"<color=white>{colors[i].Name}</color>\n#{code}", "Small", left + 76, top - 4, 140, 52);
        }
    }

    private static void ShowType(Sheet sheet, float x, float y)
    {
        Head(sheet, "Type", x, y, 428);
        float top = y + 26;
        foreach (string style in (string[])["Display", "Title", "Heading", "Button", "Number", "Body", "Strong", "Small"])
        {
            // Row height follows the type size, with tighter leading above 60: size 72 gives 75.6,
            // size 20 gives 23.2. Adding it to top keeps the rows from overlapping whatever sizes
            // the style sheet holds.
            float size = StyleSheet.Find(style).Size, height = size * (size > 60 ? 1.05f : 1.16f);
            sheet.Write(style == "Number" ? "Number 0123" : style, style, x, top, 380, height);
            sheet.Write($"{size}", "Small", x + 328, top, 100, height, Alignment.MiddleRight);
            top += height;
        }
        sheet.Add(PartStyles.Page, x, top + 12, 428, 62, "44");
        sheet.Write("Story on vellum", "Story", x + 20, top + 12, 380, 62);
    }

    private static void ShowButtons(Sheet sheet, float x, float y)
    {
        Head(sheet, "Buttons", x, y, 648);
        string[] names = ["Normal", "Hover", "Pressed", "Disabled", "Focused"];
        for (int i = 0; i < names.Length; i++)
        {
            float top = y + 40 + i * 74;
            sheet.Write(names[i], "Small", x, top, 100, 56);
            Button plain = sheet.AddControl<Button>(WidgetStyles.Button, x + 102, top, 210, 56, "", States[i]);
            // The label hangs on the button, so 24 and 0 count from the button's corner, and Write
            // gives it the button's state.
            sheet.Write("Options", "Button", plain, 24, 0, 150, 56);
            Button main = sheet.AddControl<Button>(WidgetStyles.MainButton, x + 336, top, 220, 56, "", States[i]);
            sheet.Write("Travel", "MainButton", main, 24, 0, 150, 56);
            sheet.AddControl<Button>(WidgetStyles.IconButton, x + 586, top - 2, 60, 60, "cog", States[i]);
        }
        // Top of the fifth row, y + 336. It has to match the loop's own formula, or the focus
        // frames miss their buttons. Each frame's detail names the style of the widget that it
        // surrounds.
        float last = y + 40 + 4 * 74;
        sheet.Add(WidgetStyles.Focus, x + 102, last, 210, 56, WidgetStyles.Button);
        sheet.Add(WidgetStyles.Focus, x + 336, last, 220, 56, WidgetStyles.MainButton);
        sheet.Add(WidgetStyles.Focus, x + 586, last - 2, 60, 60, WidgetStyles.IconButton);
    }

    private static void ShowControls(Sheet sheet, float x, float y)
    {
        Head(sheet, "Controls", x, y, 648);
        sheet.AddControl<Toggle>(WidgetStyles.Toggle, x, y + 44, 84, 40).IsOn = true;
        sheet.AddControl<Toggle>(WidgetStyles.Toggle, x + 108, y + 44, 84, 40);
        sheet.AddControl<Toggle>(WidgetStyles.Toggle, x + 216, y + 44, 84, 40).Interactable = false;
        sheet.AddControl<Slider>("", x + 340, y + 44, 306, 40).Value = 0.64f;

        DropDown list = sheet.AddControl<DropDown>(WidgetStyles.DropDown, x + 340, y + 106, 306, 56);
        list.Add(["Fair Weather", "Some Rain"]);
        list.Index = 1;
        TextField field = sheet.AddControl<TextField>(WidgetStyles.TextField, x, y + 106, 306, 56);
        field.Text = "Not Done Yet";
        // The list has its entries and index, and the field its text, before either is put to use.
        EventSystem.Submit(list.Object);
        field.StartEditing();

        Toggle board = sheet.AddControl<Toggle>(PartStyles.Segment, x, y + 180, 160, 52);
        // Set before the label is written, because Write takes over the control's state as it is
        // at that moment.
        board.IsOn = true;
        sheet.Write("Board", "Tab", board, 0, 0, 160, 52, Alignment.MiddleCenter);
        // Starts 147 to the right of a segment 160 wide, so the two overlap by 13.
        sheet.Write("Enemies", "Tab", sheet.AddControl<Toggle>(PartStyles.Segment, x + 147, y + 180, 160, 52),
            0, 0, 160, 52, Alignment.MiddleCenter);
        Bar(sheet, x, y + 256, 0.62f, "patina", 8, 0);
        Bar(sheet, x, y + 286, 0.38f, "blood", 0, 0.62f);

        (string Sign, string Text)[] tabs = [("Recipe", "Recipes"), ("Armor", "Armour"), ("Trinket", "Trinkets")];
        // Added before the tabs, which reach down to y + 380 and so cover the upper 4 of the rule
        // where they stand.
        sheet.Add(PartStyles.Rule, x, y + 376, 648, 10);
        for (int i = 0; i < 3; i++)
        {
            Toggle tab = sheet.AddControl<Toggle>(WidgetStyles.Tab, x + 16 + i * 186, y + 320, 180, 60, tabs[i].Sign);
            tab.IsOn = i == 0;
            sheet.Write(tabs[i].Text, "Tab", tab, 66, 0, 120, 60);
        }
    }

    /// <summary>
    /// Part and lost are shares of the whole width from 0 to 1, both measured from the left end.
    /// The lost stretch goes in first and the fill covers its beginning: with 0.38 left and 0.62
    /// lost, 116 of 306 are filled and about 73 more show as lost. Steps come last so that they
    /// stay visible on the fill.
    /// </summary>
    private static void Bar(Sheet sheet, float x, float y, float part, string color, int steps, float lost)
    {
        sheet.Add(PartStyles.Bar, x, y, 306, 20);
        if (lost > 0) sheet.Add(PartStyles.BarFill, x, y, 306 * lost, 20, "lost");
        sheet.Add(PartStyles.BarFill, x, y, 306 * part, 20, color);
        sheet.Add(PartStyles.BarSteps, x, y, 306, 20, $"{steps}");
    }

    private static void ShowFrames(Sheet sheet, float x, float y)
    {
        Head(sheet, "Dialog, tooltip, news", x, y, 684);
        sheet.Add(PartStyles.Slab, x, y + 40, 640, 330);
        sheet.Write("Leave the quest?", "Title", x + 44, y + 68, 560, 56);
        sheet.Write("The quest counts as <b>lost</b>. It is not played again.", "Body", x + 44, y + 120, 552, 60, Alignment.UpperLeft);
        sheet.Write("Stay", "Button", sheet.AddControl<Button>(WidgetStyles.Button, x + 44, y + 278, 230, 60, "return-arrow"),
            24, 0, 150, 60);
        sheet.Write("Leave", "Button", sheet.AddControl<Button>(WidgetStyles.DangerButton, x + 356, y + 278, 240, 60, "exit-door"),
            24, 0, 150, 60);
        sheet.Add(WidgetStyles.ScrollBar, x + 664, y + 40, 14, 330);
        sheet.Add(WidgetStyles.ScrollKnob, x + 664, y + 72, 14, 132);

        sheet.Add(PartStyles.SignPlate, x + 30, y + 390, 52, 52, "Crush");
        sheet.Add(PartStyles.Tooltip, x, y + 462, 320, 126);
        // A size set after Write overrides the one from the style, for this label only.
        sheet.Write("<color=#F2C79A>Weakness</color>", "Heading", x + 22, y + 470, 280, 40).Size = 26;
        sheet.Write("<b>+1 damage</b> for every hit that finds it.", "Body", x + 22, y + 510, 276, 70, Alignment.UpperLeft).Size = 22;
        News(sheet, x + 344, y + 396, "patina MAT_IRON", "River Iron", "2 gained");
        News(sheet, x + 344, y + 500, "blood broken-shield", "Connection lost", "Trying again");
    }

    private static void News(Sheet sheet, float x, float y, string detail, string title, string text)
    {
        sheet.Add(PartStyles.News, x, y, 340, 88, detail);
        sheet.Write(title, "Heading", x + 100, y + 8, 230, 40).Size = 28;
        sheet.Write(text, "Small", x + 96, y + 46, 230, 30).Size = 22;
    }

    private static void ShowItems(Sheet sheet, float x, float y)
    {
        Head(sheet, "Rarity", x, y, 684);
        (string Name, string Detail)[] items = [("Common", "MAT_HAZEL 0"), ("Uncommon", "MAT_BELL_DUST 1"),
            ("Gold", "WEAPON_PART_B_WARBELL_1 2")];
        // The index also picks the colour from Palette.Rarity, so the items must stand in that
        // order. Each caption is 140 wide and starts 18 left of its 104 wide tile, which puts both
        // centres at 52.
        for (int i = 0; i < items.Length; i++)
        {
            sheet.Add(PartStyles.ItemTile, x + i * 140, y + 38, 104, 104, items[i].Detail);
            sheet.Write(items[i].Name, "Small", x + i * 140 - 18, y + 150, 140, 28, Alignment.MiddleCenter)
                .Color = Palette.Rarity[i].ToColor();
        }
        sheet.Add(PartStyles.Weakness, x + 440, y + 46, 88, 88, "Slash");
        sheet.Add(PartStyles.Resistance, x + 560, y + 46, 88, 88, "Venrik");
        sheet.Write("Weak", "Small", x + 424, y + 150, 120, 28, Alignment.MiddleCenter);
        sheet.Write("Resists", "Small", x + 544, y + 150, 120, 28, Alignment.MiddleCenter);
    }

    /// <summary>
    /// Works with fixed places along the bottom of the screen, not with a corner passed in.
    /// </summary>
    private static void ShowSigns(Sheet sheet)
    {
        Head(sheet, "Conditions and damage traits", 508, 862, 740);
        string[] conditions = ["Dazed", "Enfeebled", "Afflicted", "Slowed", "Exposed", "Doomed", "Confused"];
        for (int i = 0; i < conditions.Length; i++) Named(sheet, conditions[i], 514 + i * 106, 60);
        string[] traits = ["Crush", "Slash", "Pierce", "Cindra", "Zephyl", "Brinel", "Clodar", "Helcor",
            "Noctar", "Zoelan", "Lethvar", "Venrik", "Kairel", "Unknown"];
        // Fourteen plates at steps of 50 end at 1205, just short of the factions, which begin at
        // 1228.
        for (int i = 0; i < traits.Length; i++) sheet.Add(PartStyles.SignPlate, 510 + i * 50, 1010, 45, 45, traits[i]);

        Head(sheet, "Bases", 1306, 862, 260);
        string[] bases = ["Orange", "Green", "Yellow", "Purple"];
        for (int i = 0; i < bases.Length; i++) Named(sheet, bases[i], 1305 + i * 70, 50);
        string[] heroes = ["HERO_TESSALY", "HERO_DORRIN", "HERO_MERUVEL", "HERO_OSTRA", "HERO_PELLAM", "HERO_QUILLON"];
        for (int i = 0; i < heroes.Length; i++) sheet.Add(PartStyles.Token, 1596 + i * 50, 898, 50, 50, heroes[i]);

        (string Name, string Detail)[] factions = [("Owing", "A8CC70 MAT_HAZEL"), ("Grevask", "D0905A Grevask"),
            ("Hearing", "D0AE4C Dragon"), ("Bench", "6E9AD0 UI_BUILDING_SLOT_1_A")];
        // Moves along as plates are placed, since each plate is as wide as its name needs.
        float x = 1228;
        foreach ((string name, string detail) in factions)
        {
            Label label = sheet.Write(name, "Strong", x + 62, 1010, 110, 44);
            // 62 before the name and 28 after it. A name 80 wide gets a plate of 170, and the next
            // one starts 172 further on.
            float width = label.Layout.Size.X + 90;
            sheet.Add(PartStyles.Plate, x, 1010, width, 44, detail);
            // The label had to be there first to be measured, so it is moved to the front or the
            // plate would cover it.
            label.Object.MoveToLast();
            x += width + 2;
        }
    }

    /// <summary>
    /// Centres the plate on height 926 whatever its size: 60 starts at 896, 50 at 901. The caption
    /// is 120 wide and centred under the plate, so it may reach past it on both sides.
    /// </summary>
    private static void Named(Sheet sheet, string sign, float x, float size)
    {
        sheet.Add(PartStyles.SignPlate, x, 926 - size / 2, size, size, sign);
        sheet.Write(sign, "Small", x + size / 2 - 60, 960, 120, 28, Alignment.MiddleCenter);
    }
}

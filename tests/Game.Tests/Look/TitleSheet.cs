/*
 * Composes one sheet with the title screen: layers over the full size, then the logo, then a
 * hovered main button and five menu items, each with its text written over it.
 */
using Rendmark.Look;

namespace Rendmark.Game.Tests.Look;

/// <summary>The title screen.</summary>
internal static class TitleSheet
{
    public static void Build()
    {
        var sheet = new Sheet();
        foreach (string layer in (string[])[PartStyles.TitleSky, PartStyles.TitleHazel, PartStyles.TitleHills, PartStyles.TitleFarCity,
            PartStyles.TitleNearCity, PartStyles.TitleCompany, PartStyles.TitleSparks, PartStyles.TitleShade])
            sheet.Add(layer, 0, 0, 1920, 1080);
        sheet.Add(PartStyles.Logo, 112, 106, 820, 260);
        Button first = sheet.AddControl<Button>(WidgetStyles.MainButton, 116, 426, 430, 76, "", WidgetStates.Hover);
        sheet.Write("New Campaign", "MainButton", first, 32, 0, 320, 76).Size = 38;
        string[] items = ["Load Campaign", "Collection", "Options", "Credits", "Quit"];
        for (int i = 0; i < items.Length; i++)
        {
            // Rows begin 68 apart and are 60 high, which leaves gaps of 8: the five items stand at
            // 530, 598, 666, 734 and 802.
            Button item = sheet.AddControl<Button>(PartStyles.MenuItem, 116, 530 + i * 68, 430, 60);
            sheet.Write(items[i], "MenuItem", item, 42, 0, 380, 60);
        }
    }
}

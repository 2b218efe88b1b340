using Rendmark.Look;

namespace Rendmark.Game.Tests.Look;

/// <summary>Everybody, in the sizes that the game uses: whoever can't be told at 64 pixels needs a larger mark.</summary>
internal static class CastSheet
{
    private const int Columns = 10;

    public static void Build()
    {
        var sheet = new Sheet();
        sheet.Add(PartStyles.Ground, 0, 0, 1920, 1080);
        for (int i = 0; i < Cast.All.Count; i++)
        {
            string id = Cast.All[i].Id;
            float x = 24 + i % Columns * 189, y = 20 + i / Columns * 264;
            sheet.Add(PartStyles.Portrait, x, y, 110, 160, id);
            sheet.Add(PartStyles.Token, x + 114, y + 96, 64, 64, id);
            Label name = sheet.Write(id, "Small", x, y + 168, 180, 30);
            name.Wraps = false;
            name.FitsRoom = true;
            name.SmallestSize = 10;
        }
    }
}

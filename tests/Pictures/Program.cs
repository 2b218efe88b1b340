// Pictures FOLDER [WORD...]
// Builds the packs, then takes pictures of the board at every quality level and of the figures at the highest: all of them, or
// those whose names hold one of the words.
using Rendmark.Pictures;

if (args.Length == 0)
{
    Console.Error.WriteLine("Usage: Pictures FOLDER [WORD...]");
    return 2;
}
SampleQuest.Open(1920, 1080);
var camera = new Photographer(args[0], args[1..]);
for (int quality = 0; quality < Display.QualityNames.Count; quality++)
{
    Display.Quality = quality;
    BoardPictures.Take(camera);
}
FigurePictures.Take(camera);
Window.Close();
return 0;

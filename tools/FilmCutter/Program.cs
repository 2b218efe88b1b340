/*
 * Makes one film from the storyboards, found by the end of its folder name, and returns 2 for
 * wrong usage or 1 for an unknown name.
 */
using Rendmark.FilmCutter;
using Rendmark.Look;

if (args is not ([_] or [_, "--stills"]))
{
    Console.Error.WriteLine("""
        Usage: dotnet run -c Release --project tools/FilmCutter -- NAME [--stills]
        Makes the film whose folder ends in NAME, such as Act1Intro, which takes two minutes and ffmpeg; or only its stills.
        """);
    return 2;
}
if (Array.Find(Storyboards.All, film => film.Folder.EndsWith(args[0], StringComparison.Ordinal)) is not { } chosen)
{
    Console.Error.WriteLine($"There is no film {args[0]} in Storyboards.cs.");
    return 1;
}
// Must precede any drawing, because layers look up their painters by name.
HouseStyle.Register();
HouseStyle.RegisterPlaces();
string folder = Path.Combine("content", chosen.Folder);
chosen.WriteStills(folder);
if (args.Length == 1) chosen.WriteMovie(folder);
Console.WriteLine(folder);
return 0;

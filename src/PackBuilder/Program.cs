/*
 * Builds the packs from the command line and tells the outcome by its exit code: 0 for success, 1
 * for mistakes in the content, 2 for wrong arguments. The types and styles are registered before
 * the build starts on a thread of its own, while this one prints the progress.
 */
using System.Diagnostics;
using Orvik.Core;
using Rendmark.Engine.Notation;
using Rendmark.Look;
using Rendmark.PackBuilder;
using Rendmark.Workshop;

if (args is not [var content, var packs])
{
    Console.Error.WriteLine("Usage: PackBuilder CONTENT_FOLDER PACK_FOLDER");
    return 2;
}
ContentTypes.Register(typeof(ModelBase).Assembly);
ContentTypes.Register(typeof(ContentBuild).Assembly);
ContentTypes.Register(typeof(Model).Assembly);
HouseStyle.Register();
HouseStyle.RegisterPlaces();

long start = Stopwatch.GetTimestamp();
var build = new ContentBuild(content, packs);
Task<bool> building = Task.Factory.StartNew(build.Run, TaskCreationOptions.LongRunning);
// Wait returns as soon as the build ends, and throws here if the build threw.
while (!building.Wait(TimeSpan.FromSeconds(5)))
    Console.WriteLine(build.Progress < 1 ? $"Painting, modelling and checking: {100 * build.Progress:0} %" : "Packing...");
if (!building.Result)
{
    foreach (ContentProblem problem in build.Problems) Console.Error.WriteLine(problem);
    Console.Error.WriteLine($"The content has {build.Problems.Count} mistakes, so the packs stay as they were.");
    return 1;
}
Console.WriteLine($"{build.PackCount} packs, {build.WrittenCount} of them new, in {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s.");
return 0;

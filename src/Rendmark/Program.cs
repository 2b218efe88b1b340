using Orvik.Core;
using Rendmark;
using Rendmark.Engine.Notation;
using Rendmark.Look;

if (StartOptions.Parse(args) is not { } options)
{
    Console.Error.WriteLine(StartOptions.Usage);
    return 2;
}
Log.Written += entry =>
{
    if (entry.Severity != LogSeverity.Log) Console.Error.WriteLine($"{entry.Severity}: {entry.Text}");
};
ContentTypes.Register(typeof(ModelBase).Assembly);
HouseStyle.Register();
if (options.NewGame is { } preset) return NewGame.Print(preset);

Application.Start();
Cell size = options.Size ?? new Cell(1600, 900);
Display.HoldsSize = options.Size != null;
if (!Window.Open(ProgramFacts.ProductName, size.X, size.Y)) return 1;
Sounds.UseDevice();
BuiltIn.LoadScene("Start");
if (options.Picture is { } picture) new Operation().Run(TakePicture(picture, options.After));
Window.Run();
return 0;

static IEnumerator TakePicture(string file, float after)
{
    yield return Wait.RealSeconds(after);
    yield return Wait.EndOfFrame;
    Screenshot.Save(file, Screen.Width, Screen.Height);
    Application.Quit();
}

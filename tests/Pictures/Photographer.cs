namespace Rendmark.Pictures;

/// <summary>Points the main camera at things and keeps what it sees.</summary>
internal sealed class Photographer(string folder, string[] words)
{
    public bool Wants(string name) => words.Length == 0 || words.Any(FullName(name).Contains);

    /// <param name="pitch">Degrees from the horizon down.</param>
    public void Take(string name, Vector3 target, float pitch, float yaw, float distance)
    {
        if (!Wants(name)) return;
        Transform eye = Camera.Main!.Transform;
        eye.WorldAngles = new Vector3(pitch, yaw, 0);
        eye.Position = target - eye.Forward * distance;
        Window.RunFrame();
        Directory.CreateDirectory(folder);
        Screenshot.Save(Path.Combine(folder, FullName(name) + ".png"), Screen.Width, Screen.Height);
    }

    private static string FullName(string name) => $"{name}-{Display.QualityNames[Display.Quality].ToLowerInvariant()}";
}

namespace Orvik.Core;

/// <summary>A text that lies on the board.</summary>
public sealed class GameTextMesh : Component
{
    public WorldText? TextMesh;

    public void SetText(string text)
    {
        if (TextMesh.Exists()) TextMesh.Text = text;
    }
}

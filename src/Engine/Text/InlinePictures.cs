using System.Collections.Concurrent;

namespace Rendmark.Engine.Text;

/// <summary>The pictures that texts can show: by a character of the private area, or by the number in a sprite tag.</summary>
public static class InlinePictures
{
    private static readonly ConcurrentDictionary<int, InlinePicture> Characters = new();
    private static readonly ConcurrentDictionary<int, InlinePicture> Sprites = new();

    public static void Add(char character, InlinePicture picture) => Characters[character] = picture;

    public static void AddSprite(int number, InlinePicture picture) => Sprites[number] = picture;

    public static InlinePicture? Find(int character) => Characters.GetValueOrDefault(character);

    public static InlinePicture? FindSprite(int number) => Sprites.GetValueOrDefault(number);
}

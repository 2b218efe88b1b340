using System.Text;
using Rendmark.Engine.Notation;

namespace Rendmark.Game.Tests.Content;

/// <summary>Makes single content records from their notation.</summary>
public static class TestContent
{
    static TestContent() => ContentTypes.Register(typeof(ModelBase).Assembly);

    public static T Read<T>(string text) where T : Asset
    {
        var reader = new ContentReader((_, _) => null, problem => throw new FormatException(problem.ToString()));
        Markup root = reader.Parse("test", new MemoryStream(Encoding.UTF8.GetBytes(text)))!;
        return (T)reader.ReadAsset("test", root, _ => { })!;
    }

    /// <summary>Reads a template, which may name enemies of the catalogue, and puts it into the scene.</summary>
    public static SceneObject ReadObject(string text)
    {
        var reader = new ContentReader((id, _) => UserCollectionManager.GetEnemy(id, true), problem =>
            throw new FormatException(problem.ToString()));
        SceneObject made = reader.ReadObjects("test", reader.Parse("test", new MemoryStream(Encoding.UTF8.GetBytes(text)))!)[0];
        Stage.Add(made);
        return made;
    }
}

/*
 * Loads the database from the repository's content folder and turns any reported problem into an
 * exception, so that no test goes on with content that was only partly read.
 */
using Rendmark.Engine.Notation;
using Rendmark.PackBuilder;

namespace Rendmark.Game.Tests.Content;

/// <summary>The products as the game ships them.</summary>
internal static class ShippedDatabase
{
    public static DatabaseModel Load()
    {
        // Has to come first, as reading needs the registered classes to make models from records.
        ContentTypes.Register(typeof(ModelBase).Assembly);
        string content = Path.Combine(Repository.Root, "content");
        var source = new SourcePack(content, Path.Combine(content, DataConstants.DATABASE_AB_NAME + SourcePack.FolderEnding), Refuse);
        return new Pack(source.Name, source, report: Refuse).Load<DatabaseModel>("_Database.asset")!;

        static void Refuse(ContentProblem problem) => throw new FormatException(problem.ToString());
    }
}

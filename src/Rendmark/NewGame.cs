/*
 * Prints the game that a preset starts with, as text on standard output. Print points the data
 * folder at a temporary one, opens the shipped database pack, finds the preset and lets Start
 * build the game, then deletes the folder. The program has to register the content types before it
 * calls Print. Messages go to the error stream with exit code 1, so the output holds nothing but
 * the game.
 */
using Orvik.Core;
using Orvik.Qelm;

namespace Rendmark;

/// <summary>
/// Starts a campaign from a preset without a window and writes it out, for those who balance presets. It owns every
/// product and touches nothing that players have saved.
/// </summary>
internal static class NewGame
{
    /// <summary>Returns the program's exit code.</summary>
    public static int Print(string presetName)
    {
        string folder = Directory.CreateTempSubdirectory("rendmark").FullName;
        // This comes before any content is loaded, so that whatever uses the data folder from here
        // on gets the temporary one.
        Folders.Data = folder;
        try
        {
            Pack content = OpenContent();
            if (content.Load<SaveGameShellModel>(presetName) is not { } preset)
            {
                // The names are gathered only after a miss, to show what could have been asked
                // for.
                string known = string.Join(", ", content.LoadAll<SaveGameShellModel>().Select(each => each.Name));
                Console.Error.WriteLine($"There is no preset {presetName}, only these: {known}");
                return 1;
            }
            Console.WriteLine(Start(content, preset).Serialize(prettyPrint: true));
            return 0;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or FormatException)
        {
            // A missing manifest, pack or database ends here too: FileNotFoundException is an
            // IOException, and Start throws InvalidDataException. Other kinds of error pass
            // through.
            Console.Error.WriteLine($"The content can't be read: {error.Message}");
            return 1;
        }
        finally
        {
            // Runs on the early return as well, and takes along whatever was written into the
            // folder.
            Directory.Delete(folder, recursive: true);
        }
    }

    private static Pack OpenContent()
    {
        string manifest = File.ReadAllText(Path.Combine(Folders.ShippedPacks, PackManifest.FileName));
        PackRecord record = PackManifest.Parse(manifest).Packs.FirstOrDefault(pack => pack.Name == DataConstants.DATABASE_AB_NAME)
            ?? throw new FileNotFoundException($"There is no pack {DataConstants.DATABASE_AB_NAME}.");
        return new Pack(record.Name, new PackFile(Path.Combine(Folders.ShippedPacks, record.FileName)));
    }

    private static SerializedGame Start(Pack content, SaveGameShellModel preset)
    {
        DatabaseModel database = content.Load<DatabaseModel>("_Database.asset") ?? throw new InvalidDataException("There is no database.");
        // Ownership is set product by product before the collection is initialized with the same
        // list.
        foreach (ProductModel product in database.Products) UserCollectionManager.SetIsOwned(product, true);
        UserCollectionManager.Initialize(database.Products);

        Application.Start();
        // The game is created while the application runs and these components exist; only the
        // finished object outlives Application.End.
        SceneObject root = Stage.Create("Root");
        root.Add<UndoController>();
        root.Add<AudioController>();
        root.Add<PersistentGameObject>();
        var game = new SerializedGame(preset.Act.AsCampaignId()!);
        game.Initialize();
        // The preset is applied to an initialized game, and both bonuses are off, so the numbers
        // are those of the preset without extras.
        preset.ApplyShellInformationToSerializedGame(game, bonusCraftingSupplies: false, bonusWeaponUpgrades: false);
        Application.End();
        return game;
    }
}

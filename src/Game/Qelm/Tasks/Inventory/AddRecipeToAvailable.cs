/*
 * Runs through the listed recipes in order and makes them available in the current game.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Lets the shop offer recipes.</summary>
public sealed class AddRecipeToAvailable : ActionTask
{
    [Saved] private RecipeModel?[] _recipes = [];

    public override string Info => $"Add <b>{AuthorText.NameOf(_recipes, "recipes")}</b> to Available Recipes";

    protected override void OnExecute()
    {
        foreach (RecipeModel? recipe in _recipes)
        {
            // A null entry costs only a warning and doesn't make the task fail.
            if (recipe == null) OrvikDebug.LogWarning("Cannot add NULL recipe to available recipes.");
            else GameData.Game.AddRecipeAsAvailable(recipe);
        }
        EndAction();
    }
}

/*
 * Moves a recipe from the available ones to the discovered ones, where a new entry is marked as
 * crafted.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Teaches the party a recipe.</summary>
public sealed class AddRecipeToDiscovered : ActionTask
{
    [Saved] private RecipeModel? _recipe;

    public override string Info =>
        $"Add <b>{(_recipe?.GetNameKey() is { } key ? OrvikLocalization.Get(key) : "NULL")}</b> to Discovered Recipes";

    protected override void OnExecute()
    {
        if (_recipe == null) OrvikDebug.LogWarning("Cannot add NULL recipe to discovered recipes.");
        else Discover(_recipe, GameData.Game);
        EndAction();
    }

    private static void Discover(RecipeModel recipe, SerializedGame game)
    {
        // Happens even if the recipe was discovered before, so that it isn't left among those
        // available.
        game.AvailableRecipeIds.Remove(recipe.Id);
        // The check prevents a second entry.
        if (game.GetDiscoveredRecipe(recipe) == null) game.DiscoveredRecipes.Add(new SerializedRecipe(recipe) { Crafted = true });
    }
}

namespace Orvik.Qelm;

/// <summary>An act of the story, with what the party finds when it begins.</summary>
public sealed class CampaignModel : ModelBase
{
    public string KeyName = "";
    [LocalizedPreview] public string DescKey = "";
    public QuestModel? StartingQuest;
    public RecipeModel[] StartingAvailableRecipes = [];
    public ItemModel[] StartingAvailableItems = [];
    public HeroModel[] StartingUnavailableHeroes = [];
}

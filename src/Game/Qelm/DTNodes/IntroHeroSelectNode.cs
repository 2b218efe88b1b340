namespace Orvik.Qelm;

/// <summary>Lets the players choose their party over a text of the story.</summary>
public sealed class IntroHeroSelectNode : MessageNode
{
    [Saved]
    private Parameter<List<HeroEnum>> _selectableHeroes =
        new([HeroEnum.Tessaly, HeroEnum.Pellam, HeroEnum.Meruvel, HeroEnum.Quillon]);

    [Saved] private Parameter<bool> _chooseHeroLoadout = new();
    [Saved] private Parameter<bool> _showProvidedInventory = new();
    [Saved, Inlined] private StoryMessageSettings _settings = new();

    protected override void Display()
    {
        // Not the story's Continue answers this message, but the choice.
        Action? onChosen = _message.CallbackContinue;
        _message.CallbackContinue = null;
        UIGame.Instance.StoryMessageDialog.IsHeroSelect = true;
        StoryScreen.Show(this, _message, _settings);
        List<HeroModel> heroes = [.. (_selectableHeroes.Value ?? []).Select(UserCollectionManager.GetHeroModel).OfType<HeroModel>()];
        UIGame.Instance.IntroSequenceHeroSelectDialog.SyncTo(heroes, _chooseHeroLoadout.Value, _showProvidedInventory.Value, onChosen);
    }

    /// <summary>The message ends before the tree goes on. The other way round, the next one would be ended unread.</summary>
    protected override void OnMessageFinished()
    {
        if (GameController.IsInitialized)
            GameController.Instance.Start(GameController.Instance.CoroutineLoadAllWeaponPartAndTrinketModelLogic());
        UIGame.Instance.StoryMessageDialog.IsHeroSelect = false;
        UIGame.Instance.StoryMessageDialog.CloseIfFinished();
        PersistentGameObject.Instance.StoryMessages.Reset();
        base.OnMessageFinished();
    }

    protected override void OnMessageUndo()
    {
        UIGame.Instance.StoryMessageDialog.IsHeroSelect = false;
        UIGame.Instance.IntroSequenceHeroSelectDialog.ClearData(hide: true);
        base.OnMessageUndo();
    }
}

namespace Orvik.Qelm;

/// <summary>One of the four places for speakers. It can also stand for whoever has a certain place in the party.</summary>
public sealed class StoryMessageCharacterSettings
{
    /// <summary>The hero that the story is about at the time takes this place.</summary>
    public bool PlayerContext;
    public bool IsSpeaking;

    /// <summary>Another hero speaks when this one is not in the party.</summary>
    public bool IsOptionalHero;

    [Saved, DatabaseModelRef(typeof(StoryCharacterModel))] private string _characterId = "";

    public StoryCharacterModel? Character
    {
        get => _characterId.Length == 0 ? null : UserCollectionManager.GetStoryCharacter(_characterId, true);
        set => _characterId = value?.Id ?? "";
    }

    public void SetCharacterWithHeroModel(HeroModel? hero)
    {
        if (hero != null) Character = UserCollectionManager.GetStoryCharacter(hero, true);
    }

    public string? GetNameKey() => Character is { } character ? GetHero(character)?.KeyName ?? character.KeyName : null;

    public Texture? GetTexture() => GetCharacterTexture(Character);

    public Texture? GetCharacterTexture(StoryCharacterModel? character)
    {
        if (character == null) return null;
        StoryCharacterModel? shown = FindShown(character);
        if (shown != null) return PersistentGameObject.Instance.ABLoader.LoadAsset<Texture>(shown.TextureAssetPath);
        OrvikDebug.LogWarning($"Cannot find texture for variable character with KeyName:{GetHero(character)?.KeyName}");
        return null;
    }

    public Vector2 GetTextureSize() =>
        Character is { } character ? (FindShown(character) ?? character).TextureAssetSize : Vector2.Zero;

    /// <summary>The character itself, or that of the hero for whom it holds the place.</summary>
    private static StoryCharacterModel? FindShown(StoryCharacterModel character)
    {
        if (!character.IsVariableCharacter()) return character;
        return GetHero(character) is { } hero ? UserCollectionManager.GetStoryCharacter(hero, true) : null;
    }

    /// <summary>Null for a character that is itself, and for a place that nobody in the party has.</summary>
    private static HeroModel? GetHero(StoryCharacterModel character)
    {
        int index = character.GetVariableCharacterIndex();
        if (index < 0 || GameData.Current is not { } game) return null;
        IReadOnlyList<SerializedPlayer> players = game.ActivePlayers.Count > 0 ? game.ActivePlayers : game.AllPlayers;
        return index < players.Count ? players[index].Model : null;
    }
}

using Orvik.Qelm.UI;
using static Orvik.Qelm.UI.HeroPortrait;

namespace Orvik.Qelm.WorldMap;

/// <summary>Lets the players fill the party's places. They stay without gaps, and those whom the quest requires come first.</summary>
public sealed class PartySelection : UIDialogAlpha
{
    private const int MIN_HEROES = 2;

    public HeroPortrait[] HeroesChosen = [];

    /// <summary>One for each hero of the campaign.</summary>
    public HeroPortrait[] HeroesChooseable = [];

    public SceneObject LayoutHeroesChooseable = null!;

    /// <summary>Confirms the party; setting out comes a step later.</summary>
    public Button ButtonEmbark = null!;

    private readonly List<HeroModel> _party = [];
    private int _requiredCount;

    /// <summary>The place whose hero is being chosen; -1 for none.</summary>
    private int _selectedIndex = -1;

    private string _questId = "";

    public IReadOnlyList<HeroModel> Party => _party;

    /// <summary>A hero of the party has been pressed, and a second press would send them home.</summary>
    private bool AsksToSendHome => _selectedIndex >= 0 && _selectedIndex < _party.Count;

    public void Reset() => SetRequiredHeroesPortraits([]);

    /// <summary>Begins a party with these heroes, who can't be sent home.</summary>
    public void SetRequiredHeroesPortraits(HeroModel[] heroes)
    {
        _party.Clear();
        _party.AddRange(heroes.Take(HeroesChosen.Length));
        _requiredCount = _party.Count;
    }

    /// <summary>The party stands ready when the players come back to the same quest.</summary>
    public static void Remember(string questId, IEnumerable<string> heroIds) =>
        (GameData.Game.ChosenPartyQuestId, GameData.Game.ChosenParty) = (questId, [.. heroIds]);

    /// <summary>Adds whoever was chosen for this quest before to those whom it requires.</summary>
    public void CallFormerParty(string questId)
    {
        _questId = questId;
        SerializedGame game = GameData.Game;
        if (game.ChosenPartyQuestId != questId) return;
        _party.AddRange(game.ChosenParty.Except(game.UnavailableHeroes)
            .Select(id => UserCollectionManager.GetHero(id, true)).OfType<HeroModel>()
            .Where(hero => !_party.Exists(hero.IsEqualTo)).Take(HeroesChosen.Length - _party.Count).ToArray());
    }

    public void Prepare()
    {
        _party.FirstOrDefault()?.Say(HeroModel.HeroVoiceBarkType.QuestSelect);
        Refresh(FirstPlaceToFill);
        Show();
    }

    public void BeginFilling(HeroPortrait place) => Refresh(Array.IndexOf(HeroesChosen, place));

    public void Choose(HeroPortrait choice)
    {
        if (choice.Model is not { } hero) return;
        if (AsksToSendHome) _party[_selectedIndex] = hero;
        else if (_party.Count < HeroesChosen.Length) _party.Add(hero);
        RememberParty();
        Refresh(FirstPlaceToFill);
        // With nobody left to choose, the keys would go on among the party, where two presses send someone home.
        bool isAnyLeft = Array.Exists(HeroesChooseable, other => other.ButtonInteract.IsUsable);
        if (!isAnyLeft && EventSystem.Current is { HasPressedByKey: true } keys) keys.Focus(ButtonEmbark.Object);
    }

    public void Remove(HeroPortrait place)
    {
        AudioController.Post(AudioConstants.UI_CANCEL);
        _party.RemoveAt(Array.IndexOf(HeroesChosen, place));
        RememberParty();
        Refresh(FirstPlaceToFill);
    }

    public void OnBackClicked()
    {
        AudioController.Post(AudioConstants.UI_CANCEL);
        // Escape answers the question on the portrait first.
        if (AsksToSendHome && Keyboard.WentDown(Key.Escape)) Refresh(FirstPlaceToFill);
        else Hide();
    }

    protected override void OnEnabled() => PersistentGameObject.Instance.LanguageSwitched += ShowAgain;

    protected override void OnDisabled()
    {
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.LanguageSwitched -= ShowAgain;
    }

    private int FirstPlaceToFill => _party.Count < HeroesChosen.Length ? _party.Count : -1;

    private void RememberParty() => Remember(_questId, _party.Select(hero => hero.Id));

    /// <summary>The portraits sum up the heroes' weapons in words.</summary>
    private void ShowAgain() => Refresh(_selectedIndex);

    private void Refresh(int selectedIndex)
    {
        _selectedIndex = selectedIndex;
        for (int i = 0; i < HeroesChosen.Length; i++) ShowPlace(i);
        for (int i = 0; i < HeroesChooseable.Length; i++) ShowChoice(HeroesChooseable[i], GameData.Game.AllPlayers.ElementAtOrDefault(i));
        LayoutHeroesChooseable.IsSwitchedOn = _selectedIndex >= 0;
        ButtonEmbark.Interactable = _party.Count >= MIN_HEROES;
    }

    private void ShowPlace(int index)
    {
        HeroPortrait place = HeroesChosen[index];
        place.Reset();
        place.SetPlusVisiblity(index == _party.Count);
        place.ImageState_Plus.Object.IsSwitchedOn = index == _selectedIndex;
        if (index >= _party.Count) return;
        place.SyncTo(_party[index]);
        place.State = index < _requiredCount ? PortraitState.Locked
            : index == _selectedIndex ? PortraitState.ToRemove
            : PortraitState.Selected;
    }

    private void ShowChoice(HeroPortrait choice, SerializedPlayer? player)
    {
        HeroModel? hero = player == null || GameData.Game.UnavailableHeroes.Contains(player.HeroId) ? null : player.Model;
        choice.SetVisibility(hero != null);
        if (hero == null) return;
        choice.SyncTo(hero);
        choice.State = _party.Exists(hero.IsEqualTo) ? PortraitState.Locked : PortraitState.Selectable;
    }
}

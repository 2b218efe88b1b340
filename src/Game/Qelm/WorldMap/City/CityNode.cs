namespace Orvik.Qelm.WorldMap;

/// <summary>A place in the city where an event can wait for the party.</summary>
public sealed class CityNode : Component, ISetVisibility, IHistoryKeeper
{
    public OpacityGroup Group = null!;
    public Label TextName = null!;
    public Panel ImageFace = null!;

    [NotSaved] public string? CityEventId;

    /// <summary>The tree of the event that was last begun here.</summary>
    [NotSaved] public DialogueTreeController? DTLogic;

    private string _cityEventId = "";
    private History<(string? EventId, bool IsVisible)>? _history;

    public bool IsVisible { get; private set; }

    /// <summary>Saves know the slot by this, so it must be the same in every window.</summary>
    public Vector2 Place => ((LayoutRect)Transform).AnchoredPosition;

    public string Name => Object.Name;

    public int Priority => 0;

    public IHistory History => _history ??= new History<(string? EventId, bool IsVisible)>(() => (CityEventId, IsVisible), Restore);

    private CityEventModel? Model => CityEventId == null ? null : UserCollectionManager.GetCityEvent(CityEventId, true);

    public void SetVisibility(bool isVisible, bool animate)
    {
        if (isVisible != IsVisible) SetDirty();
        IsVisible = isVisible;
        if (Model is { } model) (TextName.Term, ImageFace.Detail) = (model.TitleKey, model.Face);
        Tween.CancelAll(Object);
        if (!animate || Settings.SkipAnimations)
        {
            (Object.IsSwitchedOn, Group.Alpha) = (isVisible, isVisible ? 1 : 0);
            return;
        }
        Object.IsSwitchedOn |= isVisible;
        Tween fade = Tween.Alpha(Group, isVisible ? 1 : 0, UIConstants.CITY_TWEEN_DURATION);
        if (!isVisible) fade.Then(() => Object.IsSwitchedOn = false);
    }

    /// <summary>The event is over. Its tree stays until another takes its place: it is the one that says so, and still runs.</summary>
    public void Vacate()
    {
        SetDirty();
        CityEventId = null;
    }

    public void OnClicked()
    {
        if (CityEventId == null || !WorldMapSceneController.Instance.IsAtRest) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        if (Model is { LogicAssetPath: "" })
        {
            UIGame.Instance.ShowNotification(OrvikLocalization.Get("UI_NOT_WRITTEN_YET"));
            return;
        }
        if (_cityEventId != CityEventId || !DTLogic.Exists()) LoadTree(CityEventId);
        DTLogic?.Run(null, OnCityEventFinished);
    }

    private void SetDirty() => UndoController.Enrol(this);

    private void Restore((string? EventId, bool IsVisible) state)
    {
        CityEventId = state.EventId;
        SetVisibility(state.IsVisible, animate: false);
    }

    private void LoadTree(string id)
    {
        CityEventModel? model = Model;
        DialogueTree? tree = model == null ? null : PersistentGameObject.Instance.ABLoader.LoadAsset<DialogueTree>(model.LogicAssetPath);
        DTLogic.OrNone()?.Object.Destroy();
        (DTLogic, _cityEventId) = (tree == null ? null : OrvikTools.InstantiateDTC(tree), id);
        if (DTLogic == null)
            OrvikDebug.LogError($"Error while trying to start City Event: Id:{id}, model:{model}, dt:{tree}, dtc:{DTLogic}");
    }

    private void OnCityEventFinished(IProcess dtc)
    {
        dtc.OnProcessFinishedCallback -= OnCityEventFinished;
        // An event that leads into the next act is leaving this map, which must not save that act's game.
        if (GameData.Game.RecordCityEventCompletion(_cityEventId) && !LevelLoader.Instance.IsLoading)
            WorldMapSceneController.Instance.DelayStartWorldMapDT(saveGame: true);
    }
}

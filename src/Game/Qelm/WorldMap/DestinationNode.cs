/*
 * Puts one quest or narrative event on the map as a clickable marker and runs the dialogue tree
 * that takes the party there. Initialize hooks up the click and SyncTo binds the model; a click
 * opens the detail window, and DestinationDetails calls ProcessDTC when the players set out.
 * ProcessDTC finds or reuses a tree, fills its blackboard and runs it, and ProcessDone books a
 * finished narrative event. The tree stays in _dtc until the process stack runs empty or SyncTo
 * binds a model, when ForgetTree lets go of it.
 */
using Orvik.Qelm.WorldMap.LOD;

namespace Orvik.Qelm.WorldMap;

/// <summary>The marker of a quest or a story on the map. It also sends the party there.</summary>
public sealed class DestinationNode : UIClickable, IHistoryKeeper
{
    private const float SelectSeconds = 0.3f;

    public Image ImageMarker = null!;
    public Panel ImageFace = null!;
    public OpacityGroup ImageSelected = null!;
    public Label TextName = null!;

    private DialogueTreeController? _dtc;
    private History<bool>? _history;

    public IDestination? Model { get; private set; }

    public bool IsVisible => ImageMarker.Object.IsActive;

    public string Name => Object.Name;

    public int Priority => 0;

    public IHistory History => _history ??= new History<bool>(() => IsVisible, SetVisibility);

    private static WorldMapSceneController Map => WorldMapSceneController.Instance;

    private static ProcessingStack Stack => PersistentGameObject.Instance.ProcessStack;

    /// <summary>
    /// Reset takes the click handler off before it is added here, so a second call still leaves
    /// just one.
    /// </summary>
    public void Initialize()
    {
        Reset();
        Clicked += OnDestinationClicked;
    }

    public void Reset()
    {
        Transform.LocalPosition = Vector3.Zero;
        TextName.Text = "";
        ImageSelected.Alpha = 0;
        Show(true);
        Clicked -= OnDestinationClicked;
        // Without an LODController on the parent the parts are left as they are. Otherwise they
        // are registered, without duplicates on a repeated Reset, and brought to the current zoom
        // without a fade.
        if (Object.Parent?.Get<LODController>() is not { } levels) return;
        foreach (LODObject part in Object.FindAllBelow<LODObject>(includeInactive: true)) levels.AddToController(part);
        levels.CheckVisibility(hideImmediately: true);
    }

    public void SyncTo(IDestination? model)
    {
        if (model == null)
        {
            OrvikDebug.LogError("NULL Destination model!");
            return;
        }
        // Must run while Model is still the old one, because ForgetTree reads it to decide whether
        // the tree is to be destroyed.
        ForgetTree();
        Model = model;
        TextName.Term = model.NameKey;
        Transform.LocalPosition = new Vector3(model.MapCoordinates, 0);
        ImageFace.Detail = model.Face;
        // The first match wins, so side quests have to stand before the arm that takes all other
        // quests.
        ImageMarker.Sprite = model switch
        {
            QuestModel { Type: QuestType.Side } => Map.SpriteMarkerSide,
            QuestModel => Map.SpriteMarkerMain,
            _ => Map.SpriteMarkerNarrative
        };
    }

    public void SetVisibility(bool isVisible)
    {
        if (isVisible != IsVisible) UndoController.Enrol(this);
        Show(isVisible);
    }

    public void SetSelected(bool isSelected)
    {
        Tween.CancelAll(ImageSelected.Object);
        Tween.Alpha(ImageSelected, isSelected ? 1 : 0, SelectSeconds);
    }

    /// <summary>Begins the journey.</summary>
    public void ProcessDTC()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        if (Model is not { } model) return;
        if ((_dtc ??= FindTree(model)) is not { } tree)
        {
            OrvikDebug.LogError("Failed to load Destination logic.");
            Map.EnableMapInput(true);
            return;
        }
        // The usual trees serve all markers, so they hear each time where the journey leads.
        tree.Blackboard?.SetValue("DestId", model.Id);
        tree.Blackboard?.SetValue("DestName", OrvikLocalization.Get(model.NameKey));
        tree.Blackboard?.SetValue("DestDesc", OrvikLocalization.Get(model.DescKey));
        GameData.Instance.SetDirty();
        GameData.Game.StoryData.LastKnownLocation = model.NameKey;
        // Removing first keeps a single subscription when a journey begins again before the stack
        // has run empty.
        Stack.ProcessStackEmpty -= ForgetTree;
        Stack.ProcessStackEmpty += ForgetTree;
        // Assigned and not added, so a shared tree drops the callback of whichever marker used it
        // before.
        tree.OnProcessFinishedCallback = ProcessDone;
        tree.Run();
    }

    protected override void OnDestroyed()
    {
        if (PersistentGameObject.IsInitialized) Stack.ProcessStackEmpty -= ForgetTree;
    }

    private static DialogueTreeController? FindTree(IDestination model)
    {
        // The default trees belong to the map and are shared, while an own tree is instantiated
        // for this marker. ForgetTree goes by the same flag and destroys just the latter.
        if (model.UseDefaultTravelDT) return model is QuestModel ? Map.DefaultQuestDestinationDT : Map.DefaultNarrativeEventDestinationDT;
        DialogueTree? own = PersistentGameObject.Instance.ABLoader.LoadAsset<DialogueTree>(model.DTTravelAssetPath);
        return own == null ? null : OrvikTools.InstantiateDTC(own);
    }

    private void Show(bool isVisible) => ImageMarker.Object.IsSwitchedOn = TextName.Object.Parent!.IsSwitchedOn = isVisible;

    private void OnDestinationClicked(IUIClickable thisNode)
    {
        if (UIGame.Instance.IsDialogOpen || !Map.IsAtRest) return;
        AudioController.Post(AudioConstants.QUEST_SELECT);
        Map.ShowDestinationDetailWindow(this);
    }

    /// <summary>The tree of a quest ends by leaving the map; a story is over here.</summary>
    private void ProcessDone(IProcess process)
    {
        process.OnProcessFinishedCallback -= ProcessDone;
        SetSelected(false);
        if (Model is not NarrativeEventModel story) return;
        Map.ShopController.RotateStock();
        GameData.Game.CompletedNarrativeEventIds.AddUniqueItem(story.Id);
        GameData.Game.CampaignLogEntries.Add(new SerializedCampaignLogEntry(story.Id, LogEntryType.Narrative));
        Map.DelayStartWorldMapDT(saveGame: false);
    }

    /// <summary>Not before nothing runs any more, since players may go back into it.</summary>
    private void ForgetTree()
    {
        // SyncTo gets here too, perhaps before the stack has run empty, and the subscription would
        // otherwise outlast the tree.
        Stack.ProcessStackEmpty -= ForgetTree;
        if (Model is { UseDefaultTravelDT: false }) _dtc.OrNone()?.Object.Destroy();
        _dtc = null;
    }
}

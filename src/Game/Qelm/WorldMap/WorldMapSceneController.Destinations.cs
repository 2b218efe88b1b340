namespace Orvik.Qelm.WorldMap;

// The markers of the quests and stories that are open.
public sealed partial class WorldMapSceneController
{
    /// <summary>Its object is the markers' parent.</summary>
    public PrefabPool? PoolDestinationNodes;

    public Picture? SpriteMarkerMain;
    public Picture? SpriteMarkerSide;
    public Picture? SpriteMarkerNarrative;

    /// <summary>The way to every destination that brings none of its own.</summary>
    public DialogueTreeController? DefaultQuestDestinationDT;
    public DialogueTreeController? DefaultNarrativeEventDestinationDT;

    public List<DestinationNode> DestinationNodes { get; } = [];

    /// <summary>The marker whose details were opened last.</summary>
    public DestinationNode? CurrentNode { get; private set; }

    /// <summary>The owned quest or story of this id.</summary>
    public IDestination? GetDestination(string modelId) => UserCollectionManager.QuestExists(modelId)
        ? UserCollectionManager.GetQuest(modelId, true)
        : UserCollectionManager.NarrativeEventExists(modelId) ? UserCollectionManager.GetNarrativeEvent(modelId, true) : null;

    public DestinationNode? FindNode(IDestination destination) => DestinationNodes.Find(node => node.Model?.Id == destination.Id);

    public void AddDestination(string destinationId, bool isCompleted)
    {
        if (GetDestination(destinationId) is { } destination) AddDestination(destination);
    }

    /// <summary>Puts a quest or a story on the map, once. The campaign's first quest never has a marker.</summary>
    public DestinationNode? AddDestination(IDestination dest)
    {
        DestinationNode? node = FindNode(dest);
        if (node == null && dest.NameKey != DataConstants.ACT_1_QUEST_ONE_ID)
        {
            node = PoolDestinationNodes?.Spawn<DestinationNode>(active: false);
            if (node == null) return null;
            node.Initialize();
            node.SyncTo(dest);
            node.Object.IsSwitchedOn = true;
            DestinationNodes.Add(node);
        }
        SortDestinationHierarchy();
        return node;
    }

    public bool RemoveDestination(string destinationId) => GetDestination(destinationId) is { } found && RemoveDestination(found);

    /// <summary>False when it had no marker.</summary>
    public bool RemoveDestination(IDestination destination)
    {
        if (FindNode(destination) is not { } node)
        {
            OrvikDebug.Log($"Unable to find DestinationNode for destination: {destination}");
            return false;
        }
        // The marker will stand for something else.
        if (node == CurrentNode) ResetCurrentDestinationNode();
        DestinationNodes.Remove(node);
        node.Reset();
        PoolDestinationNodes!.Return(node.Object);
        return true;
    }

    /// <summary>Gives exactly the open destinations a marker.</summary>
    public void SyncDestinations()
    {
        SerializedGame game = GameData.Game;
        foreach (string id in game.ActiveDestinationIds) AddDestination(id, isCompleted: false);
        foreach (string id in game.CompletedDestinationIds) RemoveDestination(id);
    }

    public void ShowDestinationDetailWindow(DestinationNode node)
    {
        bool reset = node != CurrentNode;
        CurrentNode = node;
        node.SetSelected(true);
        DestinationDetails details = UIGame.Instance.DestinationDetails;
        details.SyncTo(node, reset);
        details.Show();
        EnableMapInput(false);
    }

    /// <summary>The details begin anew the next time, with nobody chosen.</summary>
    public void ResetCurrentDestinationNode() => CurrentNode = null;

    public void SetDestinationsVisiblity(bool isVisible)
    {
        // Markers tell a change, which undo needs, only while their canvas shows.
        if (isVisible) Views?.ShowOverlay(true);
        foreach (DestinationNode node in DestinationNodes) node.SetVisibility(isVisible);
        if (!isVisible) Views?.ShowOverlay(false);
    }

    /// <summary>Clears the map for a journey.</summary>
    public void HideAllDestinations()
    {
        foreach (DestinationNode node in DestinationNodes) node.SetSelected(false);
        SetDestinationsVisiblity(false);
    }

    /// <summary>A marker further south is drawn over those behind it.</summary>
    private void SortDestinationHierarchy()
    {
        foreach (DestinationNode node in DestinationNodes.OrderBy(node => node.Transform.LocalPosition.Y)) node.Object.MoveToFirst();
    }
}

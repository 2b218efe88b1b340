namespace Orvik.Core;

/// <summary>The campaigns that the player has deleted, kept in the cloud so that other computers delete them too.</summary>
public sealed class DeletedGUIDsOnCloud
{
    public List<string> GUIDs = [];
}

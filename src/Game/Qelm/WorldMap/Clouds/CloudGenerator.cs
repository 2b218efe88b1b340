/*
 * Scatters a random number of clouds between SpawnPoint and KillPoint when created, and recycles
 * them. A CloudParticle moves itself and calls ResetCloud on reaching KillPoint's X, whereupon
 * Renew puts the same object back at SpawnPoint's X with a new height, picture, size and speed. So
 * the number of clouds stays as PreWarm drew it.
 */
using Orvik.Qelm.WorldMap.LOD;

namespace Orvik.Qelm.WorldMap.Clouds;

/// <summary>Clouds that drift from one point's side of the map to the other's, and come back as new ones.</summary>
public sealed class CloudGenerator : Component
{
    /// <summary>There are fewer than the largest amount.</summary>
    public int MinAmount, MaxAmount;

    /// <summary>The least and the most.</summary>
    public Vector2 StartSpeed, StartSize;

    public Picture[] Textures = [];
    public SceneObject CloudPrefab = null!;

    /// <summary>
    /// The order of the children matters: spawn point, kill point, then the container for the
    /// clouds.
    /// </summary>
    public Transform SpawnPoint => Object.Children[0].Transform;

    public Transform KillPoint => Object.Children[1].Transform;

    public SceneObject CloudsContainer => Object.Children[2];

    public void ResetCloud(CloudParticle cloud) => Renew(cloud, SpawnPoint.LocalPosition.X);

    protected override void OnCreated() => PreWarm();

    private void PreWarm()
    {
        for (int left = Weather.Random.Int(MinAmount, MaxAmount); left > 0; left--)
            GenerateCloud(Weather.Random.Float(SpawnPoint.LocalPosition.X, KillPoint.LocalPosition.X));
    }

    private void GenerateCloud(float x)
    {
        CloudParticle cloud = CloudPrefab.Copy(CloudsContainer).Get<CloudParticle>()!;
        cloud.Setup(this);
        Renew(cloud, x);
        // Registered here and not in Renew, as a recycled cloud is still the same object; without
        // an LODController this is skipped.
        if (cloud.Get<LODObject>() is { } level) Get<LODController>()?.AddToController(level);
    }

    private void Renew(CloudParticle cloud, float x)
    {
        cloud.Transform.LocalPosition = new Vector3(x, Weather.Random.Float(SpawnPoint.LocalPosition.Y, KillPoint.LocalPosition.Y), 0);
        cloud.SetNewAsNewCloud(GetRandomSpt(), Weather.Within(StartSize), Weather.Within(StartSpeed));
    }

    private Picture GetRandomSpt() => Textures[Weather.Random.Int(0, Textures.Length)];
}

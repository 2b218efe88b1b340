/*
 * Drifts a cloud along X and hands it to its generator for renewal once it reaches the kill point.
 */
namespace Orvik.Qelm.WorldMap.Clouds;

/// <summary>One cloud on its way.</summary>
public sealed class CloudParticle : Component
{
    private float _speed;
    private CloudGenerator? _cloudGenerator;

    public void Setup(CloudGenerator generator) => _cloudGenerator = generator;

    public void SetNewAsNewCloud(Picture sprite, float size, float speed) =>
        (Get<Image>()!.Sprite, Transform.LocalScale, _speed) = (sprite, new Vector3(size), speed);

    protected override void OnUpdate()
    {
        Transform.LocalPosition += Vector3.UnitX * (_speed * Clock.AmbientFrameTime);
        // Without a generator the comparison with null is false, so the cloud just drifts on.
        if (Transform.LocalPosition.X >= _cloudGenerator?.KillPoint.LocalPosition.X) _cloudGenerator.ResetCloud(this);
    }
}

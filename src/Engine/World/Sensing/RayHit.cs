namespace Rendmark.Engine.World;

/// <summary>Where a ray met a collider. The collider is null in a place of the buffer that was never filled.</summary>
public readonly record struct RayHit(float Distance, Vector3 Point, BoxCollider? Collider);

namespace Orvik.Qelm;

/// <summary>The picture of an item on its way into the party's bag, or out of it.</summary>
public sealed class UIFlyingItem : Component
{
    public RawImage ItemImage = null!;

    /// <summary>Lays the picture over a tile.</summary>
    public void LiftFrom(UIItemMiniView tile)
    {
        Tween.CancelAll(Object);
        ItemImage.ShowOrHide(tile.ItemImage.Texture);
        Transform.Position = tile.Transform.Position;
        Transform.LocalScale = Vector3.One;
        Object.IsSwitchedOn = true;
    }

    /// <summary>Draws back a little, then shrinks to a part of its size while it flies.</summary>
    public Tween FlyTo(Vector3 target, float endScale, float seconds, float delay)
    {
        Vector3 end = Object.Parent!.Transform.ToLocalPoint(target);
        Tween.MoveLocalY(Transform, end.Y, seconds).Delay(delay).Ease(Curve.InBack);
        Tween.Scale(Transform, new Vector3(endScale), seconds).Delay(delay).Ease(Curve.InSine);
        return Tween.MoveLocalX(Transform, end.X, seconds).Delay(delay).Ease(Curve.InSine);
    }

    public Tween SpinAway(float seconds, float delay)
    {
        Tween.Number(this, 0, MathF.Tau, seconds, angle => Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle));
        return Tween.Scale(Transform, Vector3.Zero, seconds).Delay(delay).Ease(Curve.InSine);
    }
}

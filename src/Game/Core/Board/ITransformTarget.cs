namespace Orvik.Core;

/// <summary>Something that may be on its way: whoever looks for it should look where it goes.</summary>
public interface ITransformTarget
{
    Vector3 GetTargetPosition();
}

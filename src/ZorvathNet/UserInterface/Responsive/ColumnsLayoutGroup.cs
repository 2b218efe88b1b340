namespace ZorvathNet.UserInterface;

/// <summary>Puts parts into two columns while a rectangle is wide, and into one while it is tall.</summary>
public sealed class ColumnsLayoutGroup : Component
{
    private const float LeastWideAspect = 0.99f;

    /// <summary>Without one, its own object counts.</summary>
    [Saved] private LayoutRect? _aspectReference;

    [Saved] private SceneObject _verticalSlotContainer = null!;
    [Saved] private SceneObject _horizontalLeftSlotContainer = null!;
    [Saved] private SceneObject _horizontalRightSlotContainer = null!;
    [Saved] private SceneObject[] _verticalSlots = [];
    [Saved] private SceneObject[] _horizontalLeftSlots = [];
    [Saved] private SceneObject[] _horizontalRightSlots = [];

    private bool? _isTall;

    protected override void OnUpdate()
    {
        Vector2 size = (_aspectReference ?? (LayoutRect)Transform).Size;
        bool isTall = size.X < size.Y * LeastWideAspect;
        if (isTall == _isTall) return;
        _isTall = isTall;
        Fill(_verticalSlotContainer, _verticalSlots, isTall);
        Fill(_horizontalLeftSlotContainer, _horizontalLeftSlots, !isTall);
        Fill(_horizontalRightSlotContainer, _horizontalRightSlots, !isTall);
    }

    private static void Fill(SceneObject column, SceneObject[] slots, bool isInUse)
    {
        column.IsSwitchedOn = isInUse;
        if (!isInUse) return;
        foreach (SceneObject slot in slots)
        {
            slot.SetParent(column, keepWorldPlace: false);
            slot.MoveToLast();
        }
    }
}

/// <summary>
/// The history of a value that seldom changes. Equal values in a row are kept once with their number, so committing
/// an unchanged state costs a comparison and nothing more. The values themselves are not copied.
/// </summary>
public sealed class SmartStack<T>(int capacity, IEqualityComparer<T> comparer)
{
    private const int DefaultCapacity = 4;

    private readonly Stack<Run> _stack = new(capacity);

    public SmartStack() : this(DefaultCapacity, EqualityComparer<T>.Default) { }

    public SmartStack(int capacity) : this(capacity, EqualityComparer<T>.Default) { }

    public SmartStack(IEqualityComparer<T> comparer) : this(DefaultCapacity, comparer) { }

    /// <summary>All values, repeated ones included.</summary>
    public int Count { get; private set; }

    public void Push(T element)
    {
        if (Count > 0 && EqualsTop(element)) PushCount(1);
        else
        {
            _stack.Push(new Run(element, 1));
            Count++;
        }
    }

    /// <summary>Repeats the newest value.</summary>
    public void PushCount(int count)
    {
        Run top = TakeTop();
        _stack.Push(top with { Length = top.Length + count });
        Count += count;
    }

    public T Peek() => Top.Value;

    /// <summary>How often the newest value stands in a row.</summary>
    public int PeekCount() => Top.Length;

    public bool EqualsTop(T element) => comparer.Equals(Top.Value, element);

    public T Pop()
    {
        Run top = TakeTop();
        if (top.Length > 1) _stack.Push(top with { Length = top.Length - 1 });
        Count--;
        return top.Value;
    }

    /// <summary>Removes that many values, or as many as there are.</summary>
    public void Pop(int count)
    {
        for (; count > 0 && Count > 0; count--) Pop();
    }

    public void Clear()
    {
        _stack.Clear();
        Count = 0;
    }

    /// <summary>Every value, the oldest first.</summary>
    public List<T> GetStackAsList()
    {
        var values = new List<T>(Count);
        foreach (Run run in _stack.Reverse()) values.AddRange(Enumerable.Repeat(run.Value, run.Length));
        return values;
    }

    private Run Top => _stack.TryPeek(out Run top) ? top : throw Empty();

    private Run TakeTop() => _stack.TryPop(out Run top) ? top : throw Empty();

    private static InvalidOperationException Empty() => new("Stack is empty");

    private readonly record struct Run(T Value, int Length);
}

namespace Orvik.Core;

/// <summary>A draw pile and a discard pile; the top card of each comes first.</summary>
public sealed class Deck<T>
{
    [Saved] private List<T> _drawStack;
    [Saved] private List<T> _discardStack = [];
    [Saved] private bool _shuffleWhenEmpty = true;

    public Deck() => _drawStack = [];

    public Deck(int capacity) => _drawStack = new List<T>(capacity);

    public Deck(IEnumerable<T> cards) => _drawStack = [.. cards];

    /// <summary>An empty draw pile takes the discarded cards back.</summary>
    public bool ShuffleWhenEmpty
    {
        get => _shuffleWhenEmpty;
        set => _shuffleWhenEmpty = value;
    }

    public int DrawPileCount => _drawStack.Count;

    public int DiscardPileCount => _discardStack.Count;

    public IReadOnlyList<T> GetDrawPile() => _drawStack;

    public IReadOnlyList<T> GetDiscardPile() => _discardStack;

    public void Initialize(IEnumerable<T> cards)
    {
        _discardStack.Clear();
        _drawStack = [.. cards];
    }

    public void Add(T card, bool toDiscard) => (toDiscard ? _discardStack : _drawStack).Add(card);

    /// <summary>Turns the top card over onto the discard pile.</summary>
    public bool Draw(out T? card)
    {
        card = default;
        if (_drawStack.Count == 0 && _shuffleWhenEmpty) Reset(shuffle: true);
        if (_drawStack.Count == 0) return false;
        card = _drawStack[0];
        _drawStack.RemoveAt(0);
        _discardStack.Insert(0, card);
        return true;
    }

    public void Shuffle()
    {
        for (int i = 0; i < _drawStack.Count - 1; i++)
        {
            int j = RandomGenerator.Rules.Int(i, _drawStack.Count);
            (_drawStack[i], _drawStack[j]) = (_drawStack[j], _drawStack[i]);
        }
    }

    /// <summary>Lays the discarded cards on the draw pile one by one.</summary>
    public void Reset(bool shuffle)
    {
        _drawStack.InsertRange(0, Enumerable.Reverse(_discardStack));
        _discardStack.Clear();
        if (shuffle) Shuffle();
    }
}

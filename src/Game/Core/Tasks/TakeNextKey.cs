namespace Orvik.Core;

/// <summary>Puts the next key of a list into a variable. None comes again before all have had their turn.</summary>
public sealed class TakeNextKey : ActionTask
{
    [Saved, LocalizedPreview] private string[] _keys = [];

    /// <summary>What had its turn. Lists without a key in common can share it.</summary>
    [Saved, Output(IsRead = true)] private Parameter<List<string>> _taken = new([]);

    [Saved, Output] private Parameter<string> _result = new();

    public override string Info => $"{_result} = next of {string.Join(", ", _keys)}";

    protected override void OnExecute()
    {
        List<string> taken = [.. _taken.Value ?? []];
        if (_keys.All(taken.Contains)) taken.RemoveAll(_keys.Contains);
        string? next = Array.Find(_keys, key => !taken.Contains(key));
        if (next != null) taken.Add(next);
        _taken.Value = taken;
        _result.Value = next;
        EndAction();
    }
}

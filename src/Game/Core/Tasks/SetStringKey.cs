namespace Orvik.Core;

/// <summary>Puts the key of a text into a variable.</summary>
public sealed class SetStringKey : ActionTask
{
    [Saved, Output] private Parameter<string> _valueA = new();
    [Saved, LocalizedPreview] private string _pendingKey = "";

    public override string Info => $"Set {_valueA} to <b>{_pendingKey}</b>";

    protected override void OnExecute()
    {
        _valueA.Value = _pendingKey;
        EndAction();
    }
}

namespace Orvik.Qelm.Glossary;

/// <summary>Takes letters that are typed while the keys are elsewhere in the rule book into its search.</summary>
public sealed class TypedSearch : Component
{
    public TextField Field = null!;

    protected override void OnUpdate()
    {
        if (Keyboard.Inputs.Count == 0 || EventSystem.Current?.Listening is not { } at) return;
        if (at == Field.Object || at.FindAbove<GlossaryController>() == null) return;
        string typed = string.Concat(Keyboard.Inputs.Select(input => input.Text)).Trim();
        if (typed == "" || Keyboard.IsHeld(Key.Control) || Keyboard.IsHeld(Key.Meta)) return;
        Field.StartEditing();
        Field.OnTyped(typed);
    }
}

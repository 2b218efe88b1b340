namespace Orvik.Qelm.Glossary;

/// <summary>
/// Links to the glossary that keys reach too: left and right choose a link, Return tells its gist, and holding or repeating
/// Return opens the entry.
/// </summary>
public sealed class GlossaryLink : GlossaryPress, IKeyTarget
{
    private LinkChoice? _choice;

    private LinkChoice Choice => _choice ??= new(Text);

    /// <summary>A text that was clicked must not keep Return from the button that leads on.</summary>
    public void OnSelected()
    {
        if (EventSystem.Current is not { } keys) return;
        if (keys.ShowsSelection) Choice.Begin();
        else keys.Selected = null;
    }

    public void OnDeselected() => Choice.End();

    public bool OnStroke(Key key)
    {
        if (key is not (Key.Return or Key.KeypadEnter or Key.Space)) return Choice.Move(key);
        if (Choice.Id is not { } id || UserCollectionManager.GetGlossaryTerm(id) is not { } term) return false;
        if (Tip.Object.IsActive) UIGame.Instance.Glossary.ShowTerm(term);
        else Tip.Show(term, Text, Choice.Place);
        return true;
    }
}

using System.Text;

namespace Rendmark.Engine.Interface;

/// <summary>
/// A line of text under edit: where the caret stands and what is selected. It moves by whole characters as players see
/// them, so that accents, Korean syllables and emoji stay in one piece.
/// </summary>
internal sealed class TextLineEdit
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; at the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int From => Math.Min(Caret, Anchor);

    public int To => Math.Max(Caret, Anchor);

    public string Selected => Text[From..To];

    /// <summary>Puts another text in place; the caret goes to its end.</summary>
    public void Set(string text)
    {
        Text = text;
        MoveTo(text.Length, extends: false);
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public void MoveTo(int place, bool extends)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!extends) Anchor = Caret;
    }

    /// <summary>One character or word on; without extending, a selection is left at that end instead.</summary>
    public void Step(int direction, bool byWord, bool extends)
    {
        if (!extends && From != To) MoveTo(direction < 0 ? From : To, extends: false);
        else MoveTo(Next(direction, byWord), extends);
    }

    /// <summary>Puts text in place of the selection, as far as the form and the limit allow; 0 is no limit.</summary>
    public void Insert(string inserted, InputForm form = InputForm.Any, int limit = 0)
    {
        string before = Text[..From], after = Text[To..];
        var fitting = new StringBuilder();
        TextElementEnumerator characters = StringInfo.GetTextElementEnumerator(inserted);
        while (characters.MoveNext())
        {
            string character = characters.GetTextElement();
            if (limit > 0 && new StringInfo(before + fitting + character + after).LengthInTextElements > limit) break;
            if (Fits(form, before + fitting, character, after)) fitting.Append(character);
        }
        Text = before + fitting + after;
        MoveTo(before.Length + fitting.Length, extends: false);
    }

    /// <summary>Removes the selection, or what lies beside the caret.</summary>
    public void Delete(int direction, bool byWord)
    {
        if (From == To) Anchor = Next(direction, byWord);
        int from = From;
        Text = Text.Remove(from, To - from);
        MoveTo(from, extends: false);
    }

    private static bool Fits(InputForm form, string before, string character, string after)
    {
        if (char.IsControl(character[0])) return false;
        return form == InputForm.Any
            || char.IsAsciiDigit(character[0]) && !after.StartsWith('-')
            || character == "-" && before.Length == 0 && !after.StartsWith('-')
            || character == "." && form == InputForm.Decimal && !(before + after).Contains('.');
    }

    private int Next(int direction, bool byWord)
    {
        int place = Caret;
        do place = NextCharacter(place, direction);
        while (byWord && place > 0 && place < Text.Length && !IsWordStart(place));
        return place;
    }

    private int NextCharacter(int place, int direction)
    {
        if (direction > 0) return place + StringInfo.GetNextTextElementLength(Text, place);
        int last = 0;
        for (int at = 0; at < place; at += StringInfo.GetNextTextElementLength(Text, at)) last = at;
        return last;
    }

    private bool IsWordStart(int place) => char.IsWhiteSpace(Text[place - 1]) && !char.IsWhiteSpace(Text[place]);
}

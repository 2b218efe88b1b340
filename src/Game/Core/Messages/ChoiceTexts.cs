namespace Orvik.Core;

/// <summary>Prepares the answers of a question for the two dialogs that show them.</summary>
public static class ChoiceTexts
{
    private const int VirtueCount = 2;

    /// <summary>As warm as a page that was read. Grey is for an answer that is closed.</summary>
    private const string AskedBefore = "E3C898";

    /// <summary>The choice between two virtues is always open. Places without an answer get no text.</summary>
    public static void Fill(MultipleChoiceMessageRequest question, bool isVirtue, string?[] texts, bool[] enabled)
    {
        for (int i = 0; i < (isVirtue ? VirtueCount : texts.Length); i++)
        {
            MessageChoice? choice = i < question.Choices.Count ? question.Choices[i] : null;
            texts[i] = choice == null ? null : Word(choice, question, isVirtue);
            if (choice is { WasChosen: true }) texts[i] = $"<i><color=#{AskedBefore}>{texts[i]}</color></i>";
            enabled[i] = choice != null && (isVirtue || choice.IsEnabled);
        }
    }

    /// <summary>Alone, "Patience" would tell nobody what it is or where to look it up.</summary>
    public static string[] GetVirtueNames(MultipleChoiceMessageRequest question) => Array.ConvertAll(
        [question.VirtueOneKey, question.VirtueTwoKey], key => OrvikLocalization.Format("UI_VIRTUE_NAMED", OrvikLocalization.Get(key)));

    /// <summary>An answer can use the arguments of its question, to name its price.</summary>
    private static string? Word(MessageChoice choice, MultipleChoiceMessageRequest question, bool isVirtue) =>
        question.Arguments is { Count: > 0 } && OrvikLocalization.Exists(choice.Key)
            ? MessageRequestUtils.ResolveTerm(choice.Key, question.Arguments)
            : OrvikLocalization.Get(choice.Key, isVirtue || Settings.ShowMissingKeys);
}

namespace Orvik.Core;

/// <summary>Prepares the answers of a question for the two dialogs that show them.</summary>
public static class ChoiceTexts
{
    private const int VirtueCount = 2;

    /// <summary>The choice between two virtues is always open. Places without an answer get no text.</summary>
    public static void Fill(MultipleChoiceMessageRequest question, bool isVirtue, string?[] texts, bool[] enabled)
    {
        for (int i = 0; i < (isVirtue ? VirtueCount : texts.Length); i++)
        {
            MessageChoice? choice = i < question.Choices.Count ? question.Choices[i] : null;
            texts[i] = choice == null ? null : OrvikLocalization.Get(choice.Key, isVirtue || Settings.ShowMissingKeys);
            enabled[i] = choice != null && (isVirtue || choice.IsEnabled);
        }
    }

    public static string[] GetVirtueNames(MultipleChoiceMessageRequest question) =>
        [OrvikLocalization.Get(question.VirtueOneKey), OrvikLocalization.Get(question.VirtueTwoKey)];
}

namespace Orvik.Qelm;

/// <summary>What an entry of the quest log tells. Files hold the numbers.</summary>
public enum QuestEntryType
{
    Standard = 0,
    Phase = 1,
    Attack = 2,
    Instruction = 3,
    Story = 4,
}

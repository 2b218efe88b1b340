namespace Orvik.Qelm;

/// <summary>What stands behind the speakers. The names are part of the pictures' paths.</summary>
public enum StoryMessageBackgroundType
{
    None = 0,
    Forest = 1,
    Battlefield = 2,
    Camp = 3,
    Dungeon = 4,
    House = 5,
    Mountain = 6,
    Road = 7,
    Statue = 8,
    Tomb = 9,
    Village = 10,
    Vista = 11,
    Kelmarr_Council = 12,
    Tolvane_Burning = 13,
    Campfire = 14,
    Forest_Night = 15,
    Tolvane_Vista = 16,
    Kelmarr = 17,
    Bridge = 18,
    Workshop = 19,
    Manor = 20,
}

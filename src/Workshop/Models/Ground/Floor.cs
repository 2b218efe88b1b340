namespace Rendmark.Workshop;

/// <summary>What the cells of a tile are covered with.</summary>
public enum Floor
{
    /// <summary>Grey flagstones of many sizes.</summary>
    Slate,

    /// <summary>Small round-edged stones, worn by ropes and hooves.</summary>
    Cobbles,

    /// <summary>One large polished slab for each cell, in two tones.</summary>
    Hall,

    Planks,

    /// <summary>A square of patterned carpet for each cell.</summary>
    Carpet,


    Meadow,

    /// <summary>Trodden snow, with a stone showing here and there.</summary>
    Snow,

    /// <summary>Grass without cells, for scenery that nobody walks on.</summary>
    Verge,

    /// <summary>Flagstones under coal dust.</summary>
    Yard,

    /// <summary>Dark water with a stone to step on in each cell.</summary>
    Marsh,

    /// <summary>Bedrock, sawn flat.</summary>
    Quarry,
}

namespace Rendmark.Look;

/// <summary>How late it is at the Monsters' Ball, and in what the last guest stands there.</summary>
public enum BallHour
{
    Dancing,

    /// <summary>Everybody has gone but one, in his shirtsleeves.</summary>
    Shirtsleeves,

    /// <summary>Everybody has gone but one, in his coat.</summary>
    Coat,
}

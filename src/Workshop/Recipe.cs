namespace Rendmark.Workshop;

/// <summary>
/// Content that is made rather than stored: a painted picture, a sculpted figure. A file "Ada.png.xml" holds the
/// recipe for "Ada.png"; its fields are written like those of any other record.
/// </summary>
public abstract class Recipe : DataAsset
{
    /// <summary>The types whose code decides what is made.</summary>
    public virtual Type[] Code => [GetType()];

    /// <summary>The bytes of the finished file, always the same for the same fields. Runs on any thread.</summary>
    public abstract byte[] Make();
}

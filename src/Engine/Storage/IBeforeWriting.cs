namespace Rendmark.Engine.Storage;

/// <summary>Called before a record or component is written or copied; records inside it come first.</summary>
public interface IBeforeWriting
{
    void BeforeWriting();
}

namespace Rendmark.Engine.Storage;

/// <summary>Called once all fields of a record or component are read; records inside it come first.</summary>
public interface IAfterReading
{
    void AfterReading();
}

using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>A record's form for callers that don't know the type of the record.</summary>
internal interface IRecordForm
{
    void GetReady();

    void Prepare(object record);

    void Write(Utf8JsonWriter writer, object record);

    void ReadOver(ref Utf8JsonReader reader, object record);
}

namespace Orvik.Core;

/// <summary>Keys of texts to draw from. Its parameters can be variables, so that a whole campaign shares one pool.</summary>
public sealed class ArgumentListOfKeysData
{
    [Output(IsRead = true)] public Parameter<List<string>> Keys = new([]);

    /// <summary>Keeps a drawn key from coming again at once.</summary>
    public bool IsRestricted;

    /// <summary>Lets no key come again before all were drawn.</summary>
    public bool RestrictAll;

    /// <summary>The key drawn for the message on screen.</summary>
    public string? SelectedKey;

    [Output(IsRead = true)] public Parameter<string> RestrictedKey = new();
    [Output(IsRead = true)] public Parameter<List<string>> RemovedKeys = new([]);

    public string? ChooseKey()
    {
        SelectedKey = OrvikTools.GetRandomElement(GetPool());
        return SelectedKey;
    }

    /// <summary>Once the message is answered: takes the drawn key out of the pool for a while.</summary>
    public void UpdateRestrictions()
    {
        if (IsRestricted && SelectedKey != null)
        {
            if (RestrictAll) RestrictUntilAllWereDrawn(SelectedKey);
            else RestrictLast(SelectedKey);
        }
        SelectedKey = null;
    }

    /// <summary>A pool that restrictions have emptied gives back what they hold.</summary>
    private List<string>? GetPool()
    {
        if (Keys.Value is { Count: > 0 } keys || !IsRestricted) return Keys.Value;
        if (RestrictAll) return RemovedKeys.Value;
        return string.IsNullOrEmpty(RestrictedKey.Value) ? null : [RestrictedKey.Value];
    }

    private void RestrictUntilAllWereDrawn(string drawn)
    {
        List<string> keys = ListOf(Keys), removed = ListOf(RemovedKeys);
        keys.Remove(drawn);
        if (keys.Count == 0)
        {
            keys.AddRange(removed);
            keys.Remove(drawn);
            removed.Clear();
        }
        removed.Add(drawn);
    }

    private void RestrictLast(string drawn)
    {
        List<string> keys = ListOf(Keys);
        keys.Remove(drawn);
        if (!string.IsNullOrEmpty(RestrictedKey.Value) && RestrictedKey.Value != drawn) keys.Add(RestrictedKey.Value);
        RestrictedKey.Value = drawn;
    }

    /// <summary>The list itself, which is changed in place, so that a variable keeps the change.</summary>
    private static List<string> ListOf(Parameter<List<string>> parameter) => parameter.Value ??= [];
}

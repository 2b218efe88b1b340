namespace Rendmark.Engine.Notation;

/// <summary>
/// What is known while one file is read: its named elements, and how to get at assets. References may point forward,
/// so they are followed when the whole file is read.
/// </summary>
public sealed class ContentScope(
    string file, Func<string, Type, object?> findAsset, Action<ContentProblem> report, Func<string, IEnumerable<string>>? listFolder)
{
    private readonly Dictionary<string, object> _named = [];
    private readonly Dictionary<string, ContentScope> _copies = [];
    private readonly List<Action> _links = [];
    private readonly List<(IAfterReading Listener, int Line)> _listeners = [];
    private ContentScope? _outer;
    private bool _isComplete;

    public string File => file;

    /// <summary>The line of the element that is being read.</summary>
    public int Line { get; internal set; }

    /// <summary>What "#this" means: the outermost object around the element that is being read.</summary>
    internal object? This { get; set; }

    public void Report(string message) => report(new ContentProblem(file, Line, message));

    /// <summary>
    /// Reads a text as a value of the type. The value is handed over at once, or at the end of the file if it is
    /// another element.
    /// </summary>
    public void Read(string text, Type type, Action<object?> set)
    {
        if (TextValues.For(type) is { } read)
        {
            if (read(text) is { } value) set(value);
            else Report($"\"{text}\" is not {Describe(type)}.");
        }
        else if (ListForm.ItemOf(type) is { } itemType) ReadList(text, type, itemType, set);
        else if (type.IsAssignableTo(typeof(IFromText))) ReadForm(text, type, set);
        else if (text.Length == 0) set(null);
        else if (text[0] == '#') AtEnd(() => set(Follow(text[1..], type)));
        else if (IsLoaded(type)) Linking.Later(Remember(() => set(Load(text, type))));
        else Report($"\"{text}\" is not {Describe(type)}; write it as an element of its own.");
    }

    /// <summary>What an id of this file stands for, seen as the wanted type. Null, and reported, when there is none.</summary>
    internal object? Follow(string id, Type type)
    {
        object? named = FindNamed(id);
        if (named == null)
        {
            Report($"Nothing in this file has the id \"{id}\".");
            return null;
        }
        object? found = See(named, type);
        if (found == null) Report($"\"#{id}\" is not {Describe(type)}.");
        return found;
    }

    /// <summary>The object that has an id, or whose component has it.</summary>
    internal SceneObject? Find(string id) =>
        _named.TryGetValue(id, out object? named) ? (SceneObject?)See(named, typeof(SceneObject)) : null;

    /// <summary>Whatever has an id, also what is no part of a scene.</summary>
    internal object? FindRecord(string id) => _named.GetValueOrDefault(id);

    internal void Name(string id, object named)
    {
        if (!_named.TryAdd(id, named)) Report($"The id \"{id}\" is taken already.");
    }

    /// <summary>Names the copy of a template; its parts can be reached through it, as in "#copy/part".</summary>
    internal void Name(string id, SceneObject copy, ContentScope inside)
    {
        Name(id, copy);
        _copies[id] = inside;
    }

    /// <summary>Does something once every element of the file exists.</summary>
    internal void AtEnd(Action link)
    {
        if (_isComplete) link();
        else _links.Add(Remember(link));
    }

    internal void TellAtEnd(object thing)
    {
        foreach (object inlined in FieldPlace.InlinedIn(thing)) TellAtEnd(inlined);
        if (thing is IAfterReading listener) _listeners.Add((listener, Line));
    }

    internal void Finish()
    {
        _isComplete = true;
        foreach (Action link in _links) link();
        if (_listeners.Count > 0) Linking.AtEnd(TellListeners);
    }

    internal object Create(Type type)
    {
        object made = Activator.CreateInstance(type, nonPublic: true)!;
        ContentReader.Created?.Invoke(made, file, Line);
        return made;
    }

    /// <summary>A template's own scope, in which its ids hold. Null, and reported, when it can't be had.</summary>
    internal (Markup Source, ContentScope Inside)? EnterTemplate(string path)
    {
        if (Load(path, typeof(Template)) is not Template template) return null;
        for (ContentScope? around = this; around != null; around = around._outer)
        {
            if (around.File != template.Path) continue;
            Report($"The template {template.Name} can't hold itself.");
            return null;
        }
        return (template.Source, new ContentScope(template.Path, findAsset, report, listFolder) { _outer = this });
    }

    /// <summary>The same call later, when other lines have been read since.</summary>
    private Action Remember(Action link)
    {
        (int line, object? outermost) = (Line, This);
        return () =>
        {
            (Line, This) = (line, outermost);
            link();
        };
    }

    private void TellListeners()
    {
        foreach ((IAfterReading listener, int line) in _listeners)
        {
            try
            {
                listener.AfterReading();
            }
            catch (Exception error)
            {
                Line = line;
                Report($"{listener.GetType().Name} can't be so: {error.Message}");
            }
        }
    }

    private object? FindNamed(string id)
    {
        if (id == "this") return This;
        int slash = id.IndexOf('/');
        return slash < 0 ? _named.GetValueOrDefault(id) : _copies.GetValueOrDefault(id[..slash])?.FindNamed(id[(slash + 1)..]);
    }

    private static object? See(object named, Type type)
    {
        if (type.IsInstanceOfType(named)) return named;
        SceneObject? owner = named as SceneObject ?? (named as Component)?.Object;
        if (owner == null) return null;
        return type == typeof(SceneObject) ? owner : owner.Components.FirstOrDefault(type.IsInstanceOfType);
    }

    private static bool IsLoaded(Type type) =>
        type.IsAssignableTo(typeof(Asset)) || type.IsAssignableTo(typeof(Component)) || type == typeof(SceneObject);

    private object? Load(string path, Type type)
    {
        try
        {
            if (findAsset(path, type) is { } found) return found;
            Report($"There is no {type.Name} \"{path}\".");
        }
        catch (FormatException error)
        {
            Report(error.Message);
        }
        return null;
    }

    private void ReadList(string text, Type type, Type itemType, Action<object?> set)
    {
        string[] parts = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (IsLoaded(itemType)) parts = parts.SelectMany(OpenFolder).ToArray();
        IList list = ListForm.Create(type, itemType, parts.Length);
        set(list);
        for (int i = 0; i < parts.Length; i++)
        {
            int at = i;
            Read(parts[i], itemType, item => list[at] = item);
        }
    }

    /// <summary>"Trinkets/*" stands for everything in that folder.</summary>
    private IEnumerable<string> OpenFolder(string part)
    {
        if (!part.EndsWith("/*", StringComparison.Ordinal) || listFolder == null) return [part];
        string[] found = listFolder(part[..^2]).ToArray();
        if (found.Length == 0) Report($"There is nothing in \"{part}\".");
        return found;
    }

    private void ReadForm(string text, Type type, Action<object?> set)
    {
        var record = (IFromText)Create(type);
        if (record.ReadText(text, this)) set(record);
        else Report($"\"{text}\" is not {Describe(type)}.");
        TellAtEnd(record);
    }

    private static string Describe(Type type) => (Nullable.GetUnderlyingType(type) ?? type) switch
    {
        var t when t == typeof(int) => "a whole number",
        var t when t == typeof(float) => "a number",
        var t when t == typeof(bool) => "true or false",
        { IsEnum: true } t => $"one of {string.Join(", ", Enum.GetNames(t).Take(12))}",
        var t => $"a {t.Name}",
    };
}

namespace Orvane;

/// <summary>
/// A row that needs no class of its own: whoever fills it asks for its parts by the names that they have in the template,
/// <c>cell.Get&lt;Label&gt;("Title")</c>.
/// </summary>
public sealed class MultiPurposeCell : Component
{
    /// <summary>Free for the template to tell kinds of rows apart.</summary>
    public string typeName = "";

    public int typeNumber;

    // For parts that are asked for under another key than their name: into="texts" key="Title".
    public readonly StringTextDict texts = new();
    public readonly StringRichTextDict richTexts = new();
    public readonly StringImageDict images = new();
    public readonly StringButtonDict buttons = new();
    public readonly StringInputDict inputs = new();
    public readonly StringThumbDict thumbs = new();
    public readonly StringGaugeDict gauges = new();
    public readonly StringSceneObjectDict sceneObjects = new();
    public readonly StringRectTransformDict rectTransforms = new();
    public readonly StringObjectDict objects = new();

    readonly Dictionary<(string Name, Type Kind), object> known = [];

    /// <summary>The part of that name and kind: a component, a <see cref="SceneObject"/> or a <see cref="UIRect"/>.</summary>
    public T? Get<T>(string? key) where T : class
    {
        if (string.IsNullOrEmpty(key))
            return null;
        if (known.TryGetValue((key, typeof(T)), out object? part))
            return (T)part;
        var found = Listed<T>(key) ?? Find<T>(Object, key);
        if (found != null)
            known[(key, typeof(T))] = found;
        return found;
    }

    T? Listed<T>(string key) where T : class =>
        texts[key] as T ?? richTexts[key] as T ?? images[key] as T ?? buttons[key] as T ?? inputs[key] as T
        ?? thumbs[key] as T ?? gauges[key] as T ?? sceneObjects[key] as T ?? rectTransforms[key] as T ?? objects[key] as T;

    static T? Find<T>(SceneObject within, string name) where T : class
    {
        var found = within.Name != name ? null : within as T ?? within.Get<T>() ?? within.Rect as T;
        for (int i = 0; found == null && i < within.Children.Length; i++)
            found = Find<T>(within.Children[i], name);
        return found;
    }
}

namespace Orvane.Engine;

/// <summary>One attribute, understood: what it sets, on which of the object's components, and to what.</summary>
sealed class TemplateSetting(TemplateValues values, SourceLine source, string name, string text, Type valueType, bool isPortrait)
{
    object? constant;

    public SourceLine Source => source;

    public string Name => name;

    public string Text => text;

    public Type? Owner { get; init; }

    public ClassMember? Member { get; init; }

    public Action<SceneObject, object?>? Word { get; init; }

    /// <summary>It holds only while the window is higher than wide.</summary>
    public bool IsPortrait => isPortrait;

    /// <summary>It names a part or a method, which can be looked up only when the whole template stands.</summary>
    public bool IsLink => Member is { IsReference: true } or { IsHandler: true };

    public Component ComponentOn(SceneObject target) =>
        target.Find(Owner!) ?? throw new InvalidOperationException($"{target} has no {Owner!.Name}.");

    public void Apply(SceneObject target)
    {
        try
        {
            object? value = valueType.IsValueType ? constant ??= values.Read(valueType, text) : values.Read(valueType, text);
            if (value == null && valueType == typeof(string))
            {
                string key = text[1..];
                source.Report($"{name}: there is no text \"{key}\".");
                value = key;
            }

            if (Member == null)
                Word!(target, value);
            else
                Member.Set(ComponentOn(target), value);
        }
        catch (Exception error)
        {
            source.Report($"{name}: {error.Message}");
        }
    }
}

namespace Orvane;

/// <summary>
/// Puts a localised text into its label or button, or the picture that the text names into its image. For a fixed text, "@Key"
/// in the template is shorter; this one takes arguments, and can be run again once more texts are loaded.
/// </summary>
public sealed class UITranslator : Component
{
    public string key = "";
    public string[] args = [];

    /// <summary>For a screen that writes its own words: the translator of that object, if any, will not overwrite them.</summary>
    public static void SwitchOff(Component target) => target.Get<UITranslator>()?.Enabled = false;

    public void Translate()
    {
        string text = args is [] ? key.L() : key.L(args.AsSpan());
        Get<Pressable>()?.Text = text;
        Get<Label>()?.Text = text;
        Get<Image>()?.Sprite = Utility.LoadResource<Sprite>(text);
    }

    protected override void OnFirstActivate() => Translate();
}

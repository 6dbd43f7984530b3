namespace Orvane;

/// <summary>Tints an image with a colour that is picked by its name, and writes that name beside it.</summary>
public sealed class ImageCustomColor : Component
{
    public string[] color = [];

    /// <summary>The colour of the name at the same place.</summary>
    public Ink[] value = [];

    readonly Image image = null!;
    readonly Label? text = null;

    public void setColor(string name)
    {
        int index = Array.IndexOf(color, name);
        image.Ink = index >= 0 && index < value.Length ? value[index] : Color.White;
        text?.Text = index >= 0 ? name : "";
    }
}

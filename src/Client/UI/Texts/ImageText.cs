namespace Orvane;

/// <summary>
/// A short text with a picture for each letter. It is as long as it has places: <c>&lt;Image into="posList" /&gt;</c>.
/// </summary>
[Unused]
public sealed class ImageText : Component
{
    /// <summary>The letters that there are pictures for, in the order of <see cref="pictures"/>.</summary>
    public string letters = "";

    public Sprite[] pictures = [];

    readonly List<Image> posList = [];

    public void SetImageText(string text)
    {
        for (int i = 0; i < posList.Count; i++)
        {
            if (posList[i].SetActiveReturn(i < text.Length))
                posList[i].Sprite = pictures.GetSafe(letters.IndexOf(text[i]));
        }
    }
}

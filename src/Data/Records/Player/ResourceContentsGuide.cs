namespace Orvane;

/// <summary>The pages of pictures and text that introduce one feature of the game.</summary>
public sealed class ResourceContentsGuide(SmartXmlNode node) : ResourceBase(node)
{
    public readonly string? contentKey = node.GetChildText("Key");

    public readonly IReadOnlyList<GuideSet> guides =
        node.GetChildren("Step", step => new GuideSet(step.GetChildText("ImagePath"), step.GetChildLocalizedText("Desc")));

    public sealed class GuideSet(string? imagePath, string? desc)
    {
        public readonly string? txtDesc = desc;

        readonly LazyLoad<Sprite> image = new(imagePath);

        // Loaded when shown, so that the tables can be read on any thread.
        public Sprite? sprite => image.Get();
    }
}

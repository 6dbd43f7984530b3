namespace Orvane;

/// <summary>The small picture of a map, as the minimap and the map screens show it.</summary>
static class MapPicture
{
    /// <summary>The image is switched off for a map that has no picture.</summary>
    public static void Show(ResourceMap map, RawImage image)
    {
        image.Texture = Utility.LoadResource<Texture>($"Maps/{Path.GetFileNameWithoutExtension(map.fileName)}_m.png");
        image.Enabled = image.Texture != null;
        GameUtility.SetUVMinimapTexture(map, image);
    }
}

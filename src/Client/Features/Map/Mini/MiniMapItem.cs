/*
 * Moves, scales and draws one minimap marker, whose position is the world position's X and Y
 * divided by the panel's ratio.
 */
namespace Orvane;

/// <summary>One marker on the minimap.</summary>
public sealed class MiniMapItem(UIRect rt, Image imgIcon)
{
    public readonly UIRect rt = rt;
    public readonly Image imgIcon = imgIcon;

    public void Update(Vector3 pos) => rt.AnchoredPosition = pos.XY / Panel_MiniMap.RATIO;

    public void SetIcon(Sprite? s)
    {
        imgIcon.Sprite = s;
        // Without a sprite the image is switched off, so no blank shape is drawn.
        imgIcon.Enabled = s != null;
    }

    /// <param name="scale">In per cent.</param>
    public void SetScale(int scale) => rt.Object.LocalScale = new Vector2(scale / 100f);

    public void Destroy() => rt.Object.OrNull()?.Destroy();
}

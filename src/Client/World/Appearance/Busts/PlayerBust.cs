namespace Orvane;

/// <summary>
/// A player's head and shoulders, as large as whole pixels allow. Where there is little room, it keeps to the face. It is painted
/// anew when the player's looks change. Who has no bust is photographed whole.
/// </summary>
public sealed class PlayerBust : RawImage
{
    /// <summary>The side of the square round a head with its hair, and the row in its middle.</summary>
    const float HeadSize = 44, HeadMiddle = 36;

    /// <summary>What is shown; empty for nobody.</summary>
    long[] pictured = [];

    Routine? photographing;

    /// <param name="player">Null for nobody.</param>
    public void Show(TPlayer? player, Mood mood = Mood.Calm)
    {
        long[] looks = player == null ? [] : [(long)mood, .. LooksOf(player)];
        bool isMissing = player != null && Texture == null && photographing is not { IsDone: false };
        if (looks.SequenceEqual(pictured) && !isMissing)
            return;
        pictured = looks;
        photographing?.Stop();
        Texture?.Destroy();
        Texture = player == null ? null : BustWardrobe.Paint(player, mood);
        if (player != null && Texture == null)
            photographing = StartRoutine(GameUtility.PopPreviewCell(
                GlobalData.Get().prefabPreviewCell!, player, player.clothes, picture => Texture = picture,
                hideHat: BustWardrobe.HidesHat(player)));
    }

    protected override void Draw(Painter painter, in Ambience ambience)
    {
        if (Texture?.Height != BustSheets.Height)
        {
            base.Draw(painter, ambience);
            return;
        }
        if (!Texture.Exists())
            return;
        var room = Inner;
        float pixels = Object.GetInParents<Canvas>()?.PixelsPerPoint ?? 1;
        float zoom = Math.Max(1, MathF.Floor(Math.Min(room.Width, room.Height) * pixels / HeadSize)) / pixels;
        var size = Texture.Size * zoom;

        // What a small room has left beside the head goes to the hat.
        float rows = room.Height / zoom;
        float firstRow = rows < HeadSize ? HeadMiddle - rows / 2 : Math.Max(0, HeadMiddle + HeadSize / 2 - rows);
        float rowsBelow = Math.Max(0, Texture.Height - firstRow - rows);
        var place = new Rect(new(room.Center.X - size.X / 2, room.Y - rowsBelow * zoom), size);
        var seen = place.Intersect(room);
        painter.Draw(Texture, seen, new((seen.Min - place.Min) / size, seen.Size / size), ColorIn(ambience));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Texture?.Destroy();
    }

    /// <summary>The body, and each layer's item and colour. Clothes that only wear out look the same.</summary>
    static IEnumerable<long> LooksOf(TPlayer player)
    {
        bool hidesHat = BustWardrobe.HidesHat(player);
        yield return player.@public?.avatarUnitID ?? 0;
        yield return player.clothes?.hair_color_item_id ?? 0;
        for (var layer = UnitSkinSlot.Start; layer < UnitSkinSlot.Count; layer++)
        {
            var item = GameUtility.GetClothItem(layer, player.clothes, dead: false, showAvatar: true, hidesHat);
            yield return item?.data_id ?? 0;
            yield return item?.color ?? 0;
        }
    }
}

using System.Collections;

namespace Orvane;

/// <summary>A photograph of a character. It fades in when it is ready, and is taken again when the character's looks change.</summary>
public sealed class PlayerPhoto : RawImage
{
    const float FadeSeconds = 0.3f;

    /// <summary>What the photo shows, or is about to show; empty for nobody.</summary>
    long[] pictured = [];

    Routine? photographing;

    /// <param name="player">Null for nobody.</param>
    /// <param name="turn">
    /// How many frames it waits. Dressing a figure may load its clothes, so photos that are shown together take turns.
    /// </param>
    public void Show(TPlayer? player, int turn = 0, int pose = 0, bool isDead = false)
    {
        bool hidesHat = player != null && HidesHat(player);
        long[] looks = player == null ? [] : [player.id, pose, isDead ? 1 : 0, .. LooksOf(player, isDead, hidesHat)];

        // One whose screen was closed too soon has never been taken.
        bool isMissing = player != null && Texture == null && photographing is not { IsDone: false };
        if (looks.SequenceEqual(pictured) && !isMissing)
            return;

        pictured = looks;
        photographing?.Stop();
        SetPicture(null);
        if (player != null)
            photographing = StartRoutine(Take(player, turn, pose, isDead, hidesHat));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Texture?.Destroy();
    }

    static bool HidesHat(TPlayer player) =>
        Scene_Game.Get()?.GetUnitByPlayerID(player.id)?.gs_tunit?.hideHat ?? player.@private?.hide_hat ?? false;

    /// <summary>The body, and each layer's item and colour. Clothes that only wear out look the same.</summary>
    static IEnumerable<long> LooksOf(TPlayer player, bool isDead, bool hidesHat)
    {
        yield return player.@public?.avatarUnitID ?? 0;
        yield return player.clothes?.hair_color_item_id ?? 0;
        for (var layer = UnitSkinSlot.Start; layer < UnitSkinSlot.Count; layer++)
        {
            var item = GameUtility.GetClothItem(layer, player.clothes, isDead, showAvatar: true, hidesHat);
            yield return item?.data_id ?? 0;
            yield return item?.color ?? 0;
        }
    }

    IEnumerator Take(TPlayer player, int turn, int pose, bool isDead, bool hidesHat)
    {
        for (int frame = 0; frame <= turn; frame++)
            yield return Wait.Frame;
        yield return GameUtility.PopPreviewCell(
            GlobalData.Get().prefabPreviewCell!, player, player.clothes, SetPicture, pose, isDead, hideHat: hidesHat);
    }

    void SetPicture(Texture? picture)
    {
        Texture?.Destroy();
        Texture = picture;
        Enabled = picture != null;
        if (picture != null)
            Object.GetOrAdd<CanvasGroup>().FadeIn(FadeSeconds);
    }
}

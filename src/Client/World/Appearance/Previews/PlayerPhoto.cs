using System.Collections;

namespace Orvane;

/// <summary>A photograph of a character. It fades in when it is ready, and is taken again when the character's looks change.</summary>
public sealed class PlayerPhoto : RawImage
{
    const float FadeSeconds = 0.3f;

    /// <summary>What it was taken from, in its wire form.</summary>
    byte[] pictured = [];

    Routine? photographing;

    /// <param name="player">Null for nobody.</param>
    /// <param name="turn">
    /// How many frames it waits. Dressing a figure may load its clothes, so photos that are shown together take turns.
    /// </param>
    public void Show(TPlayer? player, int turn = 0, int pose = 0, bool isDead = false)
    {
        byte[] looks = player == null ? [] : WireCodec.Encode(
            new TPlayer { id = player.id, clothes = player.clothes, @private = player.@private });
        if (looks.SequenceEqual(pictured))
            return;

        pictured = looks;
        photographing?.Stop();
        SetPicture(null);
        if (player != null)
            photographing = StartRoutine(Take(player, turn, pose, isDead));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Texture?.Destroy();
    }

    IEnumerator Take(TPlayer player, int turn, int pose, bool isDead)
    {
        for (int frame = 0; frame <= turn; frame++)
            yield return Wait.Frame;
        bool hidesHat = Scene_Game.Get()?.GetUnitByPlayerID(player.id)?.gs_tunit?.hideHat ?? player.@private?.hide_hat ?? false;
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

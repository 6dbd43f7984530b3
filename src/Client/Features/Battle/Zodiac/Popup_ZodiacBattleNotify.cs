/*
 * Shows one announcement about the zodiac battle and then closes itself. Initialize asks TextOf
 * for the words and hides the popup at once when there are none. Otherwise it fades in, waits and
 * calls HideAnimated, which fades out and hides: 0.2 + 3 + 0.2 = 3.4 seconds in all.
 */
using static Orvane.PlayerZodiacBattleManager;

namespace Orvane;

/// <summary>Tells everybody that a zodiac battle is near, has begun or is over.</summary>
public sealed class Popup_ZodiacBattleNotify : UIPopup
{
    const float FadeSeconds = 0.2f, ShownSeconds = 3;

    readonly Label txt_Notify = null!;

    public override PopupKind Kind => PopupKind.Notice;

    public void Initialize(ZodiacBattleNotify notify)
    {
        if (TextOf(notify) is not { } text)
        {
            Hide();
            return;
        }
        txt_Notify.Text = text;
        // A battle about to begin also has the player's zodiac state requested, besides the text
        // being shown.
        if (notify.state == (int)BattleState.STAND_BY)
            MyPlayer.Get()?.zodiacBattle.GetZodiacBattleState(null);
        canvasGroup.Opacity = 0;
        canvasGroup.FadeTo(1, FadeSeconds).OnComplete(() => After(ShownSeconds, HideAnimated));
    }

    public void HideAnimated()
    {
        // Stops a fade that still runs on the same group, so that an early call does not leave two
        // tweens setting the opacity against each other.
        Tween.StopAll(canvasGroup);
        canvasGroup.FadeTo(0, FadeSeconds).OnComplete(Hide);
    }

    /// <summary>Null for what the player need not be told.</summary>
    static string? TextOf(ZodiacBattleNotify notify) => (BattleState)notify.state switch
    {
        BattleState.PLAYING => Room.Get()?.mode == Room.Mode.ZODIAC_BATTLE ? null : "Popup_ZodiacBattle_Notify_Start".L(),
        BattleState.STAND_BY => "ZodiacBattleStart_F".L(notify.start_remain_time),
        _ when notify.hometown_id == 0 => "ZodiacBattleDraw".L(),
        _ => ResourceBuff.Get(notify.buff_id) is { } buff
            ? "ZodiacBattleWin_F".L($"Hometown_{notify.hometown_id}".L(), buff.name)
            : null,
    };
}

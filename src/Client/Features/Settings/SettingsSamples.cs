/*
 * Sets up sample states in which popups of this area can be shown by themselves. The samples built
 * on SettingsPageSample share one logged-in player with a few options switched on, and differ in
 * the tab index they pass. Popup_SettingsAtLoginSample stands apart from them and logs nobody in,
 * which leaves the tab strip hidden when no player exists.
 */
namespace Orvane;

abstract class SettingsPageSample(int page) : Sample<Popup_Settings>
{
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        MyPlayer.Get()!.gs_loginResult.options = new() { whisper = true, friend_invite = true, noti_invite_friend = true };
        Shell.SetSNSInfo(1, null, "7Q4M-K2XD", 1);
    }

    protected override void Fill(Popup_Settings screen) => screen.Object.Get<UITabManager>("tab")!.SetCurrentIndex(page);
}

sealed class Popup_SettingsSample() : SettingsPageSample(0);

sealed class Popup_SettingsGameSample() : SettingsPageSample(1);

sealed class Popup_SettingsDisplaySample() : SettingsPageSample(2);

sealed class Popup_SettingsBattleSample() : SettingsPageSample(3);

sealed class Popup_SettingsNoticesSample() : SettingsPageSample(4);

sealed class Popup_SettingsAtLoginSample : Sample<Popup_Settings>;

sealed class Popup_CreditsSample : Sample<Popup_Credits>
{
    public override float Seconds => 8;
}

sealed class Popup_TimeZoneSample : Sample<Popup_TimeZone>
{
    protected override void Fill(Popup_TimeZone screen) => screen.Initialize("KR");
}

sealed class Popup_CouponSample : Sample<Popup_Coupon>;

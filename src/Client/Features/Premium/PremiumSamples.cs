/*
 * Supplies sample data and preset states for the premium popup. The share adds two running
 * services to the player, and the SceneSample classes bring the popup to a tab or into its
 * countdown through its public members.
 */
namespace Orvane;

sealed class PremiumSampleShare : SamplePlayerShare
{
    public override void AddToModel(MyPlayer player)
    {
        // Both end times count from this moment in seconds: 30 hours and 50 minutes.
        long now = (long)GameTime.Get().NowSeconds;
        player.GetPremiumServices().AddRange(
        [
            new() { service_id = (int)GameData.PREMIUM.SHOP_NPC_SERVICE_ID, until_at = now + 30 * TimeSpan.SecondsPerHour },
            new() { service_id = (int)GameData.PREMIUM.OFFLINE_BATTLE_SERVICE_ID, until_at = now + 3_000 },
        ]);
    }
}

sealed class Popup_PremiumSample : SceneSample<Popup_Premium>;

sealed class Popup_PremiumServicesSample : SceneSample<Popup_Premium>
{
    protected override void Fill(Popup_Premium screen) => screen.tabManager.SetCurrentIndex((int)Popup_Premium.Tab.Services);
}

sealed class Popup_PremiumOfflineSample : SceneSample<Popup_Premium>
{
    protected override void Fill(Popup_Premium screen) => screen.tabManager.SetCurrentIndex((int)Popup_Premium.Tab.OfflineBattle);
}

sealed class Popup_PremiumCountdownSample : SceneSample<Popup_Premium>
{
    protected override void Fill(Popup_Premium screen) => screen.OnCountdown(4);
}

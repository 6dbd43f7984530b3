/*
 * Fills the boss and start banners with fixed values as samples. The start samples differ just in
 * the mode they hand to their shared base.
 */
namespace Orvane;

sealed class Popup_MapAlert_BossSample : SceneSample<Popup_MapAlert_Boss>
{
    protected override void Fill(Popup_MapAlert_Boss screen) => screen.Initialize(Room.Get(), 3);
}

abstract class StartBannerSample(int mode) : SceneSample<Popup_MapAlert_Start>
{
    /// <summary>
    /// Starting now with no delay, the title is due at once and its end comes 4 seconds later.
    /// </summary>
    protected override void Fill(Popup_MapAlert_Start screen) =>
        screen.Initialize(mode, Room.Get()!.ResMap, GameTime.Get().NowSeconds, 0, 4);
}

sealed class Popup_MapAlert_StartSample() : StartBannerSample(Room.Mode.ZODIAC_BATTLE);

sealed class Popup_MapAlert_StartTowerSample() : StartBannerSample(Room.Mode.ABYSS_TOWER);

sealed class Popup_MapAlert_StartSiegeSample() : StartBannerSample(Room.Mode.CASTLE_BATTLE);

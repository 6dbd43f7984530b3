/*
 * Fills the two guide windows through their own setup methods, one with a guide looked up by key,
 * the other with literal text.
 */
namespace Orvane;

sealed class Popup_ContentsGuideSample : Sample<Popup_ContentsGuide>
{
    protected override void Fill(Popup_ContentsGuide screen) =>
        screen.Init(ResourceManager.Get().GetContentsGuideByKey("ZODIAC_BATTLE")!);
}

sealed class Popup_IngameGuideSample : Sample<Popup_IngameGuide>
{
    protected override void Fill(Popup_IngameGuide screen) =>
        screen.Initialize("The barrow is dark", "Stay near the lanterns: the warden cannot follow you into their light.");
}

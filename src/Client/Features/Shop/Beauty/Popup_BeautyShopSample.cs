/*
 * Logs the sample player in as preparation for the beauty popup.
 */
namespace Orvane;

sealed class Popup_BeautyShopSample : Sample<Popup_BeautyShop>
{
    public override void Prepare() => SamplePlayer.LogIn();
}

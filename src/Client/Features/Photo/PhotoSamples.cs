/*
 * Sets up two samples of the photo panel, the second with tab 1 selected.
 */
namespace Orvane;

sealed class Popup_PhotoOptionSample : SceneSample<Popup_PhotoOption>;

sealed class Popup_PhotoOptionSkySample : SceneSample<Popup_PhotoOption>
{
    protected override void Fill(Popup_PhotoOption screen) => screen.Object.GetInChildren<UITabManager>()!.SetCurrentIndex(1);
}

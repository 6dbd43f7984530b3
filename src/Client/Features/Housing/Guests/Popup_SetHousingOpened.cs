namespace Orvane;

/// <summary>Opens the own house to all, or only to those who are invited.</summary>
public sealed class Popup_SetHousingOpened : HousingPopup
{
    readonly Toggle toggleOpened = null!, toggleClosed = null!;

    public void OnSetIsOpened() => CloseAfter(PlayClick, () => Housing.SetIsOpened(toggleOpened.On));

    protected override void OnOpening() => (MyPlayer.Get()?.housing.gs_isOpened == true ? toggleOpened : toggleClosed).On = true;
}

namespace Orvane;

/// <summary>Two buttons that describe the basic and the premium farmer's set.</summary>
[Unused]
public sealed class Panel_FarmerSet : Component
{
    const int BasicSetID = 33001, PremiumSetID = 33002;

    readonly Button btBasic = null!, btPremium = null!;

    public static void OnPopupDesc(int index) =>
        Shell.ShowPopup<Popup_FarmerSetDesc>().Initialize(index == 0 ? BasicSetID : PremiumSetID);

    protected override void OnCreated()
    {
        btBasic.Click = static () => OnPopupDesc(0);
        btPremium.Click = static () => OnPopupDesc(1);
    }
}

/*
 * Show asks the housing manager for a house and opens the popup from the reply, so Initialize has
 * its data at once. The info is kept because both buttons take the owner's id from it when
 * clicked.
 */
namespace Orvane;

/// <summary>A house as anybody sees it, with the way to its guest book and to liking it.</summary>
public sealed class Popup_HousingInfo : HousingPopup
{
    readonly HouseSummary summary = null!;
    readonly Label txtFieldName = null!, txtIsOpened = null!;
    THousingInfo _info = new();

    long OwnerID => _info.creator?.id ?? 0;

    /// <summary>
    /// No failure callback is passed, so a refusal or a reply without a house opens nothing.
    /// </summary>
    public static void Show(long ownerID) =>
        Housing.GetHousingInfo(ownerID, static info => Shell.Reopen<Popup_HousingInfo>().Initialize(info));

    public void Initialize(THousingInfo info)
    {
        _info = info;
        txtFieldName.Text = "Popup_HousingInfo_FieldName_F".L(info.creator?.@public?.name ?? "");
        txtIsOpened.Text = (info.is_opened ? "Popup_HousingInfo_Opened" : "Popup_HousingInfo_Closed").L();
        summary.Show(info, info.creator);
    }

    public void OnShowGuestBook() => Shell.Click(() => ShowGuestBook(OwnerID));

    public void OnLikeHousingField() => Shell.Click(() => Housing.LikeField(OwnerID, Hide));
}

/*
 * Shows an item, a text and a count stepper, and hands the chosen count to the caller once the
 * player confirms. Show opens the popup and passes everything on to Initialize. The stepper alone
 * holds the count: the buttons for minimum, maximum and steps change it there, and OnOK reads it
 * back. OnNo goes to OnCancel and leaves the callback uncalled.
 */
namespace Orvane;

/// <summary>Asks how many of a stack to use or destroy at once. Only a confirmation is answered.</summary>
public sealed class Popup_ItemCount2 : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly Thumb thumb = null!;
    readonly Label txtDesc = null!;
    readonly CountStepper stepper = null!;
    readonly Button btYes = null!;
    Callback<int>? callback;

    /// <param name="title">What is done to them, which is on the button too.</param>
    public static void Show(string title, ResourceItem item, string text, int count, int maxCount, Callback<int> onChosen) =>
        Shell.ShowPopup<Popup_ItemCount2>().Initialize(title, item, text, count, maxCount, onChosen);

    public void Initialize(
        string titleStr, ResourceItem resItem, string desc, int defaultCount, int maxCount, Callback<int>? callback)
    {
        this.callback = callback;
        header.SetHeaderText(titleStr);
        btYes.Text = titleStr;
        thumb.SetFlag(Thumb.FlagType.DISABLE_TOOL_TIP).RefreshItem(resItem).SetBackground(Thumb.GetBackTypeByData(resItem));
        txtDesc.Text = desc;
        stepper.Initialize(defaultCount, maxCount);
        Shell.DispatchEvent(GameEventType.SHOW_USE_COUNT);
    }

    public void SetCount(int count) => stepper.Set(count);

    public void AddCount(int add) => stepper.Add(add);

    public void OnCountMin() => SetCount(1);

    public void OnCountMax() => SetCount(stepper.Max);

    public override void OnOK() => CloseAfter(PlayClick, () =>
    {
        // A count of zero or less closes the popup without an answer, so the callback can rely on
        // at least 1.
        if (stepper.Count > 0)
            callback?.Invoke(stepper.Count);
    });

    public void OnNo() => OnCancel();
}

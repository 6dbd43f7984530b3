/*
 * Checks a wanted name with the server before asking for the change. CheckOverlappedName sanitizes
 * the field's text and sends it; a successful status stores that name in _checkedName and turns
 * btnOk on. OnTextChanged wipes the shown result and turns btnOk off, so an edited text needs a
 * check of its own.
 */
namespace Orvane;

/// <summary>Renames the player's character, for an item that allows it. The server alone judges the name.</summary>
public sealed class Popup_ChangeName : UIPopup
{
    readonly Label txtMyName = null!;
    readonly InputField input = null!;
    readonly Button btnCheckOverlap = null!;
    readonly Button btnOk = null!;
    readonly Label txtResultUsingName = null!;
    string _checkedName = "";

    /// <param name="item">The server finds it in the bag by itself.</param>
    public void Initialize(ResourceItem? item)
    {
        input.Limit = Constants.MAX_NAME_LENGTH;
        txtMyName.Text = MyPlayer.Get()?.gs_name ?? "";
        input.TakeFocus();
    }

    public void CheckOverlappedName()
    {
        string name = NameRules.Sanitize(input);
        if (name.Length == 0)
        {
            ShowResult("AlertNameEmpty".L(), isFree: false);
            return;
        }
        NameRules.AskServer(input, name, status =>
        {
            bool isFree = StatusCode.IsSuccess(status);
            // A refused name leaves the earlier free one stored, while ShowResult turns btnOk off.
            _checkedName = isFree ? name : _checkedName;
            ShowResult(isFree ? "System_UsableName".L() : StatusCode.L(status), isFree);
        });
    }

    public void OnChange()
    {
        PlayClick();
        if (_checkedName is not { Length: > 0 } wanted)
            return;
        // The name sent is the one that passed the check, not the field's present text. If the
        // reply carries an empty name, the local player takes the wanted one.
        Ask(
            new ChangeName { name = wanted }, _ => Hide(), AskOptions.ShowSuccess, onFailed: Hide,
            apply: result => MyPlayer.Get()?.gs_name = result.name.Length > 0 ? result.name : wanted);
    }

    void OnTextChanged(string text)
    {
        txtResultUsingName.Text = "";
        input.Wrong = false;
        btnOk.Interactable = false;
        btnCheckOverlap.Interactable = text.Length > 0;
    }

    /// <summary>
    /// Enter takes the next step: it checks while btnOk is off, and confirms once it is on.
    /// </summary>
    void OnSubmitted(string _) => (btnOk.Interactable ? btnOk : btnCheckOverlap).Press();

    void ShowResult(string text, bool isFree)
    {
        txtResultUsingName.Text = text;
        txtResultUsingName.Ink = isFree ? "good" : "bad";
        btnOk.Interactable = isFree;
        input.Wrong = !isFree;
    }
}

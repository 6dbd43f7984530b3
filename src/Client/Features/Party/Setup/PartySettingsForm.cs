/*
 * Holds the widgets for a party's name, lowest level, objective and privacy, shared by the popup
 * that makes a party and the window that shows one. A press or an entry runs one of the callbacks
 * the host has set; the host then asks, checks and sends, and puts the result back through the
 * Show methods. The form keeps no record of its own: name, level and privacy are read back from
 * the widgets. The static checks show their own alert, so a caller only has to stop on false.
 */
using System.Globalization;
using System.Security.Cryptography;

namespace Orvane;

/// <summary>A party's name, minimum level, objective and privacy, with the checks of what is typed into them.</summary>
public sealed class PartySettingsForm : Widget
{
    /// <summary>
    /// PrivateTab is an index into the tabs; ShowSecret uses index 0 for a public party.
    /// </summary>
    const int SecretLength = 4, PrivateTab = 1;
    const float InputHeight = 50;

    /// <summary>
    /// Set by the host. One that is left null makes its control do nothing.
    /// </summary>
    public Action? editName, editObjective, levelTyped, privacyChanged;

    /// <summary>Without it, the level can only be typed in place.</summary>
    public Action? editLevel;

    /// <summary>
    /// Public because the party window looks at its focus before it writes a level into it.
    /// </summary>
    public readonly InputField inputMinLevel = null!;

    readonly Label txtName = null!, txtNameLength = null!, txtObjective = null!, txtSecret = null!;
    readonly Button btEditPartyName = null!, btChangeObjectiveMap = null!, btInputMinLevel = null!;
    readonly UITabManager tabManager = null!;

    /// <summary>
    /// Reads the label, so it is whatever ShowName last put there, a proposed name included.
    /// </summary>
    public string PartyName => txtName.Text;

    /// <summary>
    /// Tells which tab is selected, which can differ from the party's record until ShowSecret is
    /// called again.
    /// </summary>
    public bool IsPrivate => tabManager.CurrentIndex == PrivateTab;

    /// <summary>Null when it is no number.</summary>
    public int? TypedLevel => ParseLevel(inputMinLevel.Text);

    /// <summary>A password for a party that turns private.</summary>
    public static string DrawSecret() => RandomNumberGenerator.GetString("0123456789", SecretLength);

    /// <summary>
    /// Accepts a sign and surrounding spaces, so " 12 " gives 12. Empty text, "1,000" and numbers
    /// too large for an int give null.
    /// </summary>
    public static int? ParseLevel(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int level) ? level : null;

    /// <summary>
    /// The first case that fits decides the alert, so only one is shown. A name of exactly the
    /// greatest length passes.
    /// </summary>
    public static bool CheckName(string name) => Allows(
        name.AsSpan().ContainsAny('<', '>') ? "Invalid_String_Input".L()
        : name == "" ? "Alert_Fill_All_Forms".L()
        : name.Length > Constants.MAX_PARTY_NAME_LENGTH
            ? StatusCode.L(StatusCode.NAME_TOO_LONG, Constants.MAX_PARTY_NAME_LENGTH)
        : null);

    /// <summary>
    /// The player's own level is still allowed. Without a player the comparison with null is false,
    /// so only the lower limit holds.
    /// </summary>
    public static bool CheckLevel(int level) => Allows(
        level < Constants.MIN_PARTY_LEVEL ? "Alert_Party_Invalid_MinLevel".L()
        : level > MyPlayer.Get()?.GetPlayerLevel() ? "Alert_Party_Invalid_MaxLevel".L()
        : null);

    /// <param name="isProposal">A proposed name is drawn faintly until the player enters one.</param>
    public void ShowName(string name, bool isProposal = false)
    {
        txtName.Text = name;
        txtName.Ink = isProposal ? "quiet" : "text";
        // Counts the same string length that CheckName tests, so the counter and the check agree.
        txtNameLength.Text = FormattableString.Invariant($"{name.Length}/{Constants.MAX_PARTY_NAME_LENGTH}");
    }

    public void ShowLevel(int level) => inputMinLevel.SetSilently(ValueGrammar.Print(level));

    public void ShowObjective(long mapID, int minLevel, int maxLevel)
    {
        // An empty text from PartyTexts means that there is no objective, which is written faintly
        // as "none".
        string objective = PartyTexts.Objective(mapID, minLevel, maxLevel);
        txtObjective.Text = objective == "" ? "UI_None".L() : objective;
        txtObjective.Ink = objective == "" ? "quiet" : "text";
    }

    /// <param name="secret">Empty for a public party.</param>
    public void ShowSecret(string secret)
    {
        // No callback, since the party window answers a change of tab with a refresh, and that
        // refresh ends up here again.
        tabManager.SetCurrentIndex(secret == "" ? 0 : PrivateTab, callBack: false);
        txtSecret.Text = secret == "" ? "" : "Party_Secret_F".L(secret);
    }

    public void SetEditable(bool isEditable)
    {
        btEditPartyName.SetActive(isEditable);
        btChangeObjectiveMap.SetActive(isEditable);
        // The button is for hosts that open a dialog for the level, so it stays hidden while
        // editLevel is null.
        btInputMinLevel.SetActive(isEditable && editLevel != null);
        inputMinLevel.Interactable = isEditable;
        tabManager.buttons.ForEach(tab => tab.Interactable = isEditable);
    }

    /// <summary>
    /// Starts from the name on show. What is typed goes to onTyped unchecked, so the caller has to
    /// check it.
    /// </summary>
    public void AskName(Action<string> onTyped) => AskText(
        "Popup_InputPartyName_Title", "InputText_Party_Name", "Popup_InputPartyName_OK", PartyName,
        Constants.MAX_PARTY_NAME_LENGTH, onTyped);

    public void AskLevel(Action<string> onTyped) => AskText(
        "Popup_InputPartyMinLevel_Title", "InputText_Party_MinLevel", "Popup_InputPartyMinLevel_OK", inputMinLevel.Text,
        inputMinLevel.Limit, onTyped);

    // Enter only ends the typing. Otherwise it would go on to press OK on the alert that the typed level brings up.
    protected override void OnCreated() => inputMinLevel.Submitted = static _ => { };

    static bool Allows(string? refusal)
    {
        // Null stands for "nothing to refuse"; any text is shown as an alert and turns the result
        // to false.
        if (refusal != null)
            Shell.ShowAlert(Popup_Alert.Type.OK, refusal);
        return refusal == null;
    }

    void AskText(string title, string hint, string confirmation, string text, int limit, Action<string> onTyped) =>
        Shell.ShowPopup<Popup_InputField>().Initialize()
            .SetTitle(title.L())
            .SetInputFieldHeight(InputHeight)
            .SetMaxLimit(limit)
            .SetDefaultText(text)
            .SetPlaceHolder(hint.L())
            .SetOKText(confirmation.L())
            .SetCallbackOK(typed =>
            {
                // The dialog can outlive this form, and a late answer is then dropped.
                if (this.Exists())
                    onTyped(typed);
                return true;
            });

    void OnName() => editName?.Invoke();

    void OnObjective() => editObjective?.Invoke();

    void OnLevel() => editLevel?.Invoke();

    /// <summary>
    /// The text is not passed on; the listener reads TypedLevel instead.
    /// </summary>
    void OnLevelTyped(string _) => levelTyped?.Invoke();

    void OnPrivacy() => privacyChanged?.Invoke();
}

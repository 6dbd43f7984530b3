/*
 * Shows a character's figure and facts beside a question and hands the answer to a callback.
 * Initialize fills the popup, and Initialize_deleteCancel builds the texts for one particular
 * question and passes them on to it. Both buttons end in Answer.
 */
namespace Orvane;

/// <summary>A question about one character, which stands beside it.</summary>
public sealed class Popup_CharacterAlert : UIPopup
{
    /// <summary>
    /// Callers compare the callback's number with these; the sign-up, for one, goes on with any
    /// answer except No.
    /// </summary>
    public const int No = 0, Yes = 1;

    readonly UIHeaderComponent header = null!;
    readonly Label txtDesc = null!;
    readonly CharacterFigure figure = null!;
    readonly CharacterFacts facts = null!;
    readonly Button btNo = null!;
    readonly Button btYes = null!;
    readonly Button btDanger = null!;
    Callback<int>? _callback;

    /// <param name="deed">The key of what yes does.</param>
    public void Initialize(string title, string text, string deed, TPlayer tplayer, Callback<int>? callback)
    {
        btYes.Text = deed.L();
        header.SetHeaderText(title);
        txtDesc.Text = text;
        _callback = callback;
        figure.Show(tplayer);
        facts.Show(tplayer.@public ?? new());
    }

    public void Initialize_deleteCancel(TPlayer tplayer, Callback<int>? callback)
    {
        // A missing account counts as time 0, and noNegative keeps a time already past from
        // showing as a negative span.
        var left = GameTimeUtility.SpanFromNowSeconds(tplayer.account?.deleteAt ?? 0, noNegative: true);
        string text = "Popup_CancelDeleteAccountName".L(tplayer.@public?.name) + "\n"
            + "Popup_CancelDeleteAccount_Desc".L(left.ToString12());
        Initialize("Popup_CancelDeleteAccount".L(), text, "Popup_Accounts_Recover", tplayer, callback);
    }

    /// <summary>Yes is red, and Enter gives the safe answer.</summary>
    public Popup_CharacterAlert AsDanger()
    {
        btYes.SetActive(false);
        btDanger.SetActive(true);
        btNo.Default = true;
        return this;
    }

    public override void OnOK() => Answer(Yes);

    public void OnNo() => Answer(No);

    void Answer(int answer)
    {
        PlayClick();
        // The callback runs before Hide, so this popup is still open while the caller acts on the
        // answer.
        _callback?.Invoke(answer);
        Hide();
    }
}

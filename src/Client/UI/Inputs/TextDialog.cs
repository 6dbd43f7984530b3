namespace Orvane;

/// <summary>
/// What the dialogs that ask for a text share: a title, a field that has the keyboard at once, and its counter.
/// </summary>
public abstract class TextDialog : UIPopup
{
    protected readonly UIHeaderComponent header = null!;
    protected readonly InputField input = null!;
    protected readonly Label txtLength = null!;
    protected readonly Button btOK = null!;

    /// <summary>The entry without tags and without blanks at its ends.</summary>
    protected string CleanText => input.Text.RemoveTag().Trim();

    protected override void OnCreated()
    {
        base.OnCreated();
        input.Changed += _ => RefreshLength();
        input.Submitted += _ => OnOK();
        input.KeepsFocus = true;
    }

    protected override void OnOpening()
    {
        input.Text = "";
        input.Hint = "";
        btOK.Text = "OK".L();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        input.TakeFocus();
    }

    protected void RefreshLength()
    {
        txtLength.Text = $"{input.Text.Length}/{input.Limit}";
        input.Wrong = false;
    }
}

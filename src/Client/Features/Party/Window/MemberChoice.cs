namespace Orvane;

/// <summary>Has a party's master choose a member to put out, or to lead in their place. It stands where the party's buttons were.</summary>
public sealed class MemberChoice : Widget
{
    // What the screen's template sets.
    readonly Action? cancelled = null, kick = null, handOver = null;

    readonly Label txtInnerMenu = null!;
    readonly Button buttonsKick = null!, buttonsHandOver = null!;

    public bool IsOpen => Object.ActiveSelf;

    /// <summary>Somebody is marked who can be put out or lead.</summary>
    public bool HasChoice
    {
        set
        {
            buttonsKick.Interactable = value;
            buttonsHandOver.Interactable = value;
        }
    }

    public void AskWhomToKick() => Open("Popup_PartyInfo_ChooseKick", buttonsKick);

    public void AskWhoIsToLead() => Open("Popup_PartyInfo_ChooseMaster", buttonsHandOver);

    void Open(string request, Button answer)
    {
        Shell.PlayClick();
        txtInnerMenu.Text = request.L();
        buttonsKick.SetActive(answer == buttonsKick);
        buttonsHandOver.SetActive(answer == buttonsHandOver);
        SetActive(true);
    }

    void OnCancel() => cancelled?.Invoke();

    void OnKick() => kick?.Invoke();

    void OnLead() => handOver?.Invoke();
}

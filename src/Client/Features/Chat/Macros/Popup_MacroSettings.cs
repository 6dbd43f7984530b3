/*
 * Edits the condition of one macro slot. SetInfo copies the slot into the toggles and inputs, and
 * the handlers keep selectType and selectValue in step with them. The slot itself changes only in
 * OnClickBtnConfirm, after the checks, so cancelling leaves it as it was. Both ways out go through
 * ReturnToPicker.
 */
using static Orvane.ChatMacroSettings;

namespace Orvane;

/// <summary>Chooses when a macro is said.</summary>
public sealed class Popup_MacroSettings : UIPopup
{
    const int MinPercent = 1, MaxPercent = 99;

    /// <summary>One for each <see cref="TYPE"/>, in its order.</summary>
    readonly List<Toggle> toggles = [];

    /// <summary>The thresholds of HP and of MP.</summary>
    readonly List<InputField> inputs = [];

    readonly Label txtMessage = null!;

    int selectIndex, selectValue;
    TYPE selectType = TYPE.NONE;

    public void SetInfo(int index)
    {
        selectIndex = index;
        var slot = ChatMacroSettings.Get().arrMacroSettings[index];
        txtMessage.Text = ChatMacroSettings.Get().GetMessage(index);
        // HP and MP are 0 and 1 in the enum, so a type's number is also the index of its input.
        if (HasThreshold(slot.type))
            inputs[(int)slot.type].Text = ValueGrammar.Print(slot.value);
        // The toggle is set without its event and the handler called directly. This comes after
        // the input is filled, because the handler takes selectValue from its text.
        toggles[(int)slot.type].SetSilently(true);
        OnClickBtnToggle((int)slot.type);
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(GameEventType.SHOW_MACRO_SETTING_POPUP);
    }

    public void OnChangedInputValue(int index)
    {
        selectType = (TYPE)index;
        selectValue = ValueGrammar.ParseOr(inputs[index].Text, 0);
    }

    public void OnClickBtnToggle(int index)
    {
        foreach (var (type, input) in inputs.Index())
            input.Interactable = type == index;
        selectType = (TYPE)index;
        // Buffs and debuffs start from a count of 0, above which the macro fires.
        selectValue = HasThreshold(selectType) ? ValueGrammar.ParseOr(inputs[index].Text, 0) : 0;
    }

    public void OnClickBtnConfirm()
    {
        PlayClick();
        var macros = ChatMacroSettings.Get();
        var slot = macros.arrMacroSettings[selectIndex];
        // Text that is not a number was read as 0, so it fails here too. NONE may be used by many
        // slots, any other type by one; the slot itself is left out, so confirming it unchanged
        // works. After an alert the popup stays open.
        if (HasThreshold(selectType) && selectValue is < MinPercent or > MaxPercent)
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, "ChatMacroSettings_Error_ValueRange".L());
        }
        else if (selectType != TYPE.NONE && macros.arrMacroSettings.Any(other => other != slot && other.type == selectType))
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, "ChatMacroSettings_Error_SameType".L());
        }
        else
        {
            // This is the slot that CheckEvent looks at, so the new condition holds from the next
            // check; Save keeps it for later sessions.
            slot.type = selectType;
            slot.value = selectValue;
            macros.Save();
            Panel_Emoticons.Get()?.RefreshMacro();
            ReturnToPicker();
        }
    }

    public void OnClickBtnCancel()
    {
        PlayClick();
        ReturnToPicker();
    }

    public override void OnCancel() => OnClickBtnCancel();

    protected override void OnCreated()
    {
        base.OnCreated();
        // Each handler captures its own index, which is the number of HP or MP.
        foreach (var (index, input) in inputs.Index())
            input.Changed += _ => OnChangedInputValue(index);
    }

    void ReturnToPicker()
    {
        Panel_Emoticons.Get()?.SetActive(true);
        Hide();
    }
}

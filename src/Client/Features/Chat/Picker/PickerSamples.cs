/*
 * Shows the picker on each of its tabs, and the macro editor on slot 0. Prepare logs in and sets
 * up that slot before Fill selects the tab or hands the slot to the editor.
 */
namespace Orvane;

abstract class PickerSample(int tab) : Sample<Panel_Emoticons>
{
    public override void Prepare()
    {
        SampleChat.LogIn();
        var slot = ChatMacroSettings.Get().arrMacroSettings[0];
        // RefreshMacro hides the description of a slot of type NONE, so a condition is set.
        slot.type = ChatMacroSettings.TYPE.HP;
        slot.value = 35;
    }

    protected override void Fill(Panel_Emoticons picker) => picker.tab.SetCurrentIndex(tab);
}

sealed class Panel_EmoticonsSample() : PickerSample(Panel_Emoticons.TAB_ACTION);

sealed class Panel_EmoticonsGesturesSample() : PickerSample(Panel_Emoticons.TAB_EMOTICON);

sealed class Panel_EmoticonsMacrosSample() : PickerSample(Panel_Emoticons.TAB_MACRO);

sealed class Popup_MacroSettingsSample : Sample<Popup_MacroSettings>
{
    public override void Prepare() => new Panel_EmoticonsSample().Prepare();

    protected override void Fill(Popup_MacroSettings editor) => editor.SetInfo(0);
}

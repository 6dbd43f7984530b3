/*
 * Fills three input dialogs with fixed English texts, each through the dialog's own Initialize and
 * setters.
 */
namespace Orvane;

sealed class Popup_InputSample : Sample<Popup_Input>
{
    /// <summary>
    /// SetShowLength has to come after Initialize, which hides the counter. With no callback, OK
    /// closes the dialog once the text passes its checks.
    /// </summary>
    protected override void Fill(Popup_Input screen) => screen
        .Initialize("Invite to your party")
        .SetDesc("The player has to be on this server.")
        .SetPlaceholder("Name")
        .SetLimit(Constants.MAX_NAME_LENGTH)
        .SetShowLength();
}

sealed class Popup_InputFieldSample : Sample<Popup_InputField>
{
    protected override void Fill(Popup_InputField screen) => screen
        .Initialize()
        .SetType(Popup_InputField.InputType.MULTI_LINE_NONE_ENTER)
        .SetDefaultText("We meet at the inn after dusk.")
        .SetMaxLimit(Constants.MAX_CLAN_NOTICE_LENGTH);
}

sealed class Popup_ColorInputSample : Sample<Popup_ColorInput>
{
    protected override void Fill(Popup_ColorInput screen) => screen.Initialize("Colour of the clan's name", "Lamplighters", null);
}

/*
 * Opens the picker of emoticons, gestures and macros from the buttons of the chat panel, and
 * checks what the server is sent, when the picker closes, and that a macro outlives a restart.
 */
namespace Orvane.Tests;

public sealed class PickerJourneys : ChatScreenJourney
{
    static Panel_Emoticons Picker => Panel_Emoticons.Get()!;

    [Fact]
    public void AnEmoticonAndAGestureAreSaidAndCloseThePicker()
    {
        EnterChat();
        ClickPart(Scene.panelChat, "btAction");
        ClickPart(Picker, "Picture");
        Assert.True(Ann.GetDoingSay(ExpressionType.EMOTICON));

        ClickPart(Scene.panelChat, "btEmoticon");
        Click("/wink");
        Pass(0.5);
        Assert.Equal(["/e1", "/wink"], Said);
        // The gesture is sent as a Say like any line, but must not be shown as spoken words.
        Assert.False(Picker.IsActive || Sees("Ann : /wink"));

        ClickPart(Scene.panelChat, "btMacro");
        Assert.True(Picker.IsActive);
        Press(Key.Escape);
        Frames(2);
        Assert.False(Picker.IsActive || Shell.IsBlockControl);

        TurnWindow();
        // Unlike the gesture above, this choice leaves the picker open; Enter then closes it and
        // starts the typing.
        Click("[smile]");
        Assert.True(Picker.IsActive);
        Press(Key.Enter);
        Assert.True(Focus.IsTyping && !Picker.IsActive);
    }

    [Fact]
    public void AMacroIsWrittenGivenAConditionAndSpeaksAfterARestart()
    {
        EnterChat();
        ClickPart(Scene.panelChat, "btMacro");
        ClickPart(Picker, "EditButton");
        Submit("Ouch, that hurt");
        ClickPart(Picker, "macroEditButton");
        Click("When my HP falls to");
        Click("OK");
        WaitFor("When my HP falls to 50%");

        // A second macro may not take the condition that the first one has.
        Click(Picker.GetCellMacro(1)!.Find("macroEditButton")!.Rect.World.Center);
        Pass(0.4);
        Click("When my HP falls to");
        Click("OK");
        WaitFor("ChatMacroSettings_Error_SameType".L());

        Restart();
        WaitUntil(() => ChatClient.Get().IsLogined);
        Pass(6);
        // From full health this leaves about a quarter, below the macro's 50%: of 200 HP, 150 are
        // taken and 50 remain.
        Command($"//hurt {Ann.gs_tunit!.maxHP * 3 / 4}");
        WaitFor("Ann : Ouch, that hurt");
    }
}

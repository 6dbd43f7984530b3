using System.Runtime.CompilerServices;

namespace Orvane.Tests;

/// <summary>What holds for every screen that has a sample, without a test of its own.</summary>
public sealed class EveryScreenTests : ScreenTest
{
    /// <summary>A toast leaves the back key to the screen below.</summary>
    public static TheoryData<string> Samples => [.. TypeScanner.CreateAll<ISample>()
        .Where(sample => sample.Screen.IsAssignableTo(typeof(UIPopup)) && !sample.Screen.IsAssignableTo(typeof(Popup_Toast)))
        .Select(sample => sample.GetType().Name)];

    /// <summary>Those of screens that always open without the player's press.</summary>
    public static TheoryData<string> UnsolicitedSamples => [.. TypeScanner.CreateAll<ISample>()
        .Where(static sample => sample.Screen.IsAssignableTo(typeof(UIPopup))
            && ((UIPopup)RuntimeHelpers.GetUninitializedObject(sample.Screen)).Kind.HasFlag(PopupKind.Unsolicited))
        .Select(static sample => sample.GetType().Name)];

    /// <summary>Without one, nothing here looks at it, and its picture is as it was built: empty.</summary>
    [Fact]
    public void EveryScreenThatTheGameOpensHasASample()
    {
        var sampled = TypeScanner.CreateAll<ISample>().Select(sample => sample.Screen).ToHashSet();
        Assert.Empty(TemplateLibrary.Shared.All.Select(template => template.RootType)
            .Where(screen => screen?.IsSubclassOf(typeof(UIPopup)) == true && !screen.IsDefined(typeof(UnusedAttribute), false)
                && !sampled.Contains(screen))
            .Select(screen => screen!.Name));
    }

    [Theory]
    [MemberData(nameof(Samples))]
    public void TabReachesItsControlsAndEscapeClosesIt(string name)
    {
        var sample = TypeScanner.CreateAll<ISample>().Single(sample => sample.GetType().Name == name);
        FakeServer.Get();
        sample.Prepare();
        var screen = Shell.ShowPopup(sample.Screen.Name)!;
        sample.Fill(screen.Object);
        Pass(0.5);

        // The rows of a list are for the arrows.
        var unreached = screen.Object.GetAllInChildren<Control>()
            .FindAll(control => control is { IsUsable: true, Focusable: true } && !IsInList(control));

        // What opens by itself leaves the keys alone until the player leads them there.
        if (screen.Is(PopupKind.Unsolicited))
            Act(InputEvent.KeyDown(Key.Control), InputEvent.KeyDown(Key.Tab), InputEvent.KeyUp(Key.Control));
        unreached.Remove(Focus.Current.Holder!);
        for (int presses = 2 * screen.Object.GetAllInChildren<Control>().Count; presses > 0; presses--)
        {
            Press(Key.Tab);
            unreached.Remove(Focus.Current.Holder!);
        }
        Assert.Empty(unreached.Select(control => control.Object.ToString()));

        WaitUntil(() => !screen.IsTooNew);

        // In a window's field, the first Escape only ends the typing.
        if (Focus.Current.Holder is InputField { PassesEscape: false })
            Press(Key.Escape);

        // On an inner page it first leads back to the screen's own, which has no back button.
        var back = screen.Object.GetAllInChildren<UIHeaderComponent>().FirstOrDefault()?.btPrev.Object;
        bool hadBack = back is { ActiveSelf: true };
        Press(Key.Escape);
        if (hadBack && screen.IsOpen && !back!.ActiveSelf)
            Press(Key.Escape);

        // The events window first reminds of rewards that wait; leaving the reminder leaves both.
        if (screen is Popup_Events && Shell.GetPopup<Popup_EventCanGetReward>() != null)
            Press(Key.Escape);
        Pass(1);
        Assert.Equal(!screen.cancelable, Shell.popups.Contains(screen));
    }

    /// <summary>Other players and the server ask and tell at any time, also of somebody who looks only at what they write.</summary>
    [Theory]
    [MemberData(nameof(UnsolicitedSamples))]
    public void UnderWhatOpensByItselfALineGoesOnAndItsKeysAnswerNothing(string name)
    {
        var sample = TypeScanner.CreateAll<ISample>().Single(sample => sample.GetType().Name == name);
        FakeServer.Get();
        sample.Prepare();
        var field = Template.Of("""<InputField width="200" />""").Create<InputField>(Shell.scene!.GetPopupParent());
        field.Object.MoveToFirst();
        List<string> lines = [];
        field.Submitted = lines.Add;
        field.TakeFocus();
        Type("half a ");

        var screen = Shell.ShowPopup(sample.Screen.Name)!;
        sample.Fill(screen.Object);
        Press(Key.C);
        Type("line");
        Press(Key.Enter, Key.Enter, Key.Escape);
        Pass(0.5);
        Press(Key.Enter);

        Assert.Equal(["half a line"], lines);
        Assert.True(screen.IsOpen);
        Assert.Null(Shell.GetPopup<Popup_PlayerInfo>());
    }

    static bool IsInList(Control control) => control.Object.Parent!.GetInParents<RecyclingView>() != null;
}

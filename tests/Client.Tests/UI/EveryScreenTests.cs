namespace Orvane.Tests;

/// <summary>What holds for every screen that has a sample, without a test of its own.</summary>
public sealed class EveryScreenTests : ScreenTest
{
    /// <summary>A toast leaves the back key to the screen below.</summary>
    public static TheoryData<string> Samples => [.. TypeScanner.CreateAll<ISample>()
        .Where(sample => sample.Screen.IsAssignableTo(typeof(UIPopup)) && !sample.Screen.IsAssignableTo(typeof(Popup_Toast)))
        .Select(sample => sample.GetType().Name)];

    [Theory]
    [MemberData(nameof(Samples))]
    public void TabReachesItsControlsAndEscapeClosesIt(string name)
    {
        var sample = TypeScanner.CreateAll<ISample>().Single(sample => sample.GetType().Name == name);
        FakeServer.Get();
        sample.Prepare();
        var screen = Shell.ShowPopup(sample.Screen.Name)!;
        sample.Fill(screen.Object);
        Pass(0.3);

        // The rows of a list are for the arrows.
        var unreached = screen.Object.GetAllInChildren<Control>()
            .FindAll(control => control is { IsUsable: true, Focusable: true } && !IsInList(control));
        for (int presses = 2 * screen.Object.GetAllInChildren<Control>().Count; presses > 0; presses--)
        {
            Press(Key.Tab);
            unreached.Remove(Focus.Current.Holder!);
        }
        Assert.Empty(unreached.Select(control => control.Object.ToString()));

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

    static bool IsInList(Control control) => control.Object.Parent!.GetInParents<RecyclingView>() != null;
}

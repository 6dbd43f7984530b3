namespace Orvane;

/// <summary>Times the opening of screens, which lasts to the end of their first frame.</summary>
static class Openings
{
    const int Later = 21;

    /// <summary>About as long as the quickest player needs to get past the login.</summary>
    static readonly TimeSpan Start = TimeSpan.FromSeconds(4), FrameTime = TimeSpan.FromSeconds(1 / 60.0);

    /// <summary>Shows the player's figure, a dialog and a request's overlay, as the way into the world has by then.</summary>
    public static void WarmUp(this ScreenRig rig)
    {
        FakeServer.Get().Answer((GetMailbox _) => new GetMailbox.Result());
        Shell.Ask(new GetMailbox(), _ => Shell.ShowAlert(Popup_Alert.Type.OK, "Welcome"));
        var figure = Template.Of<CharacterFigure>().Create<CharacterFigure>(rig.Root);
        figure.Show(MyPlayer.Get()!.gs_tplayer!);
        Play(rig, Start);
        figure.Object.Destroy();
        Shell.HideAllPopups();
    }

    public static Figure[] MeasureOpening(this ScreenRig rig, string what, Action open, Action close)
    {
        double[] times = [.. Enumerable.Range(0, Later + 1).Select(_ => Open())];
        return
        [
            new($"first opening of {what}", times[0], "ms", 33),
            new($"median of {Later} later openings of {what}", FrameTimes.Median(times[1..]), "ms", 8),
        ];

        double Open()
        {
            double time = FrameTimes.Milliseconds(() =>
            {
                open();
                rig.Stage.Step();
            });
            Play(rig, FrameTime * 5);
            close();
            Play(rig, FrameTime * 5);
            return time;
        }
    }

    // In real time, since the runtime improves its code in the background.
    static void Play(ScreenRig rig, TimeSpan time)
    {
        for (int frame = 0; frame < time / FrameTime; frame++)
        {
            rig.Stage.Step();
            Thread.Sleep(FrameTime);
        }
    }
}

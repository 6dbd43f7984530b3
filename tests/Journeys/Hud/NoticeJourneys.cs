/*
 * Covers what the server or the clock brings up unasked, such as notices, an audio cue, a sale and
 * a desertion mark, and also the taking of a screenshot. Each test enters the world itself, and
 * the timed ones move the server's clock by command or bound their waits closely.
 */
namespace Orvane.Tests;

public sealed class NoticeJourneys : FieldJourney
{
    [Theory]
    [InlineData("label", "This is a label.")]
    [InlineData("item", "Got Wayfarer's Ticket")]
    public void ANoticeOfTheServerShows(string kind, string text)
    {
        EnterWorld();
        Command($"//notice {kind}");
        WaitFor(text);
    }

    [Fact]
    public void MusicStopsAfterTheCuesDelay()
    {
        EnterWorld();
        // Music must be playing first, or its absence later would prove nothing.
        WaitUntil(() => AudioController.Current.CurrentMusic != null);
        Push(new PlayAudio { action = (int)AudioAction.STOP, delay = 2 });
        Pass(1.5);
        Assert.NotNull(AudioController.Current.CurrentMusic);
        // The delay of 2 lies between the 1.5 already passed and the 2.5 reached here.
        WaitUntil(() => AudioController.Current.CurrentMusic == null, 1);
    }

    [Fact]
    public void ABargainSaleIsAnnouncedBeforeItOpens()
    {
        EnterWorld();
        int start = GameData.EXCHANGE!.GetNextBargainSaleOptionStartTime(0);
        // Six minutes before the start leaves one until the five-minute notice, within the limit
        // of 75 seconds.
        Command($"//clock {GameTimeUtility.ToDateTimeByGZT(start).AddMinutes(-6):H:mm}");

        WaitFor("opens in five minutes", 75);
    }

    [Fact]
    public void ADeserterIsRemindedWhyNobodyComes()
    {
        EnterWorld();
        Server.With("Ann", Desertion.Punish);
        Pass(4);
        var mark = Scene.Object.Find("btnRaidDebuff")!.Get<Button>()!;
        Assert.True(mark.IsActive);
        SavePicture("mark");
        Click(mark.Rect.World.Center);
        WaitFor("until this wears off");
        // Moves the clock ahead so that the mark wears off without waiting for it.
        Server.Command("Ann", "//clock 3m");
        WaitUntil(() => !mark.IsActive);
    }

    [Fact]
    public void AScreenshotHidesTheNamesOnlyWhileItIsTaken()
    {
        EnterWorld();
        var album = Directory.CreateTempSubdirectory();
        Scene.snapShot.SetAlbumPath(album.FullName);
        // The plate has to be seen first, so that its absence below comes from the screenshot.
        WaitUntil(() => SeesOwnNamePlate);
        bool isDone = false;

        Scene.OnTakeScreenshot(() => isDone = true);
        Assert.False(SeesOwnNamePlate);
        WaitUntil(() => isDone && SeesOwnNamePlate);

        album.Delete(recursive: true);
    }
}

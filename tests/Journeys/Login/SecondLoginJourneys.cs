/*
 * Logs out and in again within one run of the game and checks both sides of letting go: nothing of
 * the earlier login may pile up, and nothing still in use may be destroyed. The first test takes a
 * census of the stage after each round and compares them; the second reopens a window that was
 * first opened before the logout.
 */
namespace Orvane.Tests;

public sealed class SecondLoginJourneys : FieldJourney
{
    /// <summary>
    /// Rounds of logging out and in, each giving one census to compare.
    /// </summary>
    const int Logins = 4;

    [Fact]
    public void ALoginKeepsNothingOfTheOneBefore()
    {
        EnterWorld();
        List<Dictionary<string, long>> counts = [];
        for (int login = 0; login < Logins; login++)
        {
            LogOutAndIn();
            // Goes to a pool, and is of a template that the next login reads anew.
            Ann.PlayEffect("FX_Hasted", isLoop: true, 0);
            Ann.ClearEffectAll();
            // The packets gathered so far would otherwise grow from round to round and blur the
            // comparison.
            Received.Clear();
            counts.Add(Census.Take(Stage));
        }

        Assert.Equal(1, counts[^1][nameof(MyPlayer)]);
        Assert.Empty(Census.Growing(counts));
    }

    [Fact]
    public void AScreenOfTheLoginBeforeHasItsPictures()
    {
        Server.Switches.StartingLevel = 2;
        EnterWorld();
        OpenWorkshop().Hide();
        Pass(1);
        LogOutAndIn();

        var pictures = OpenWorkshop().Object.GetAllInChildren<Image>().FindAll(static image => image.Sprite != null);
        // Without this the next check would pass on a window that has no pictures at all.
        Assert.NotEmpty(pictures);
        Assert.DoesNotContain(pictures, static image => image.Sprite!.Texture.IsDestroyed);
    }

    Popup_Craft OpenWorkshop()
    {
        Press(Key.X);
        Click("Craft");
        // The window may come some frames after the click, and GetPopup gives null until then.
        WaitUntil(static () => MyGameManager.Get().GetPopup<Popup_Craft>() != null);
        return MyGameManager.Get().GetPopup<Popup_Craft>()!;
    }
}

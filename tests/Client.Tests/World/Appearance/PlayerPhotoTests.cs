/*
 * Checks when the photo of a player is taken, kept or taken again. Show waits six frames before it
 * returns the texture, since a photo is not ready at once.
 */
namespace Orvane.Tests;

public class PlayerPhotoTests : ScreenTest
{
    readonly TPlayer player = SamplePeople.One(1);
    readonly PlayerPhoto photo;

    public PlayerPhotoTests()
    {
        player.clothes = Outfit.OfJobs[1].Clothes();
        photo = Build<PlayerPhoto>("<PlayerPhoto width='64' height='64' />");
    }

    [Fact]
    public void OneThatWasHiddenTooSoonIsTakenWhenItsPlayerIsShownAgain()
    {
        photo.Show(player);
        Frames(1);
        // One frame is too short for the photo. The same player must not count as done when he is
        // shown again.
        photo.SetActive(false);
        photo.SetActive(true);

        Show();

        Assert.NotNull(photo.Texture);
    }

    [Fact]
    public void ItIsTakenAgainForAllThatCanBeSeenAndForNothingElse()
    {
        var shirt = player.clothes!.equip_slot!.shirt!;
        var first = Show();

        shirt.durability--;
        Assert.Same(first, Show());

        var fallen = Show(isDead: true);
        Assert.NotSame(first, fallen);

        // A new photo of the living player is the baseline, so only the shirt's colour differs
        // next.
        var risen = Show();
        shirt.color = 0xFF336699;
        Assert.NotSame(risen, Show());
    }

    Texture? Show(bool isDead = false)
    {
        photo.Show(player, isDead: isDead);
        Frames(6);
        return photo.Texture;
    }
}

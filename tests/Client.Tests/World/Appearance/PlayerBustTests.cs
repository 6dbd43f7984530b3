/*
 * Checks when a player's bust is painted anew and what goes into it. Show hands the player to the
 * control and returns its texture at once, so the tests compare references: the same texture means
 * that nothing was painted.
 */
namespace Orvane.Tests;

public class PlayerBustTests : ScreenTest
{
    readonly TPlayer player = SamplePeople.One(1);
    readonly PlayerBust bust;

    public PlayerBustTests()
    {
        player.clothes = Outfit.OfJobs[1].Clothes();
        bust = Build<PlayerBust>("<PlayerBust width='64' height='64' />");
    }

    [Fact]
    public void ItIsPaintedAgainForAllThatCanBeSeenAndForNothingElse()
    {
        var shirt = player.clothes!.equip_slot!.shirt!;
        var first = Show();

        shirt.durability--;
        Assert.Same(first, Show());

        var glad = Show(Mood.Glad);
        Assert.NotSame(first, glad);

        shirt.color = 0xFF336699;
        // The mood stays Glad so that the shirt's colour is the only difference.
        Assert.NotSame(glad, Show(Mood.Glad));
    }

    [Fact]
    public void ADyeTakesThePlaceOfTheHairsOwnColor()
    {
        const int BlondHair = 502, BlackDye = 904036;
        uint blond = Color.FromBytes(0xF3, 0xC3, 0x4F).Packed;
        // The hair is the only thing worn, so no other clothes can bring the blond into the
        // picture.
        player.clothes = new() { hair = new() { data_id = BlondHair }, equip_slot = new() };
        Assert.Contains(blond, Show()!.Pixels);

        player.clothes.hair_color_item_id = BlackDye;
        Assert.DoesNotContain(blond, Show()!.Pixels);
    }

    [Fact]
    public void WhoHasNoBustIsPhotographed()
    {
        player.@public!.gm_level = Constants.GMSetting.COMMUNITY_MASK;

        // This player gets no bust at once; the picture arrives some frames later.
        Assert.Null(Show());
        Frames(6);

        Assert.NotNull(bust.Texture);
    }

    Texture? Show(Mood mood = Mood.Calm)
    {
        bust.Show(player, mood);
        return bust.Texture;
    }
}

/*
 * Checks which portrait a speaker gets, from the emotion number in the script's key or in the name
 * of the spoken line, and that the player's own face follows the same fallback.
 */
namespace Orvane.Tests;

public class SpeakerTests : ScreenTest
{
    const int Elder = 204;

    [Theory]
    [InlineData("204_4", null, 4)]
    [InlineData("204_0", null, 0)]
    [InlineData("204_99", null, 0)]
    [InlineData("Elder Osric", "Npc_Say_204_2", 3)]
    [InlineData("Elder Osric", "Npc_Say_204_3", 0)]
    [InlineData("204_1", "Npc_Say_204_2", 1)]
    public void AFaceSaysWhatTheScriptOrTheLineTellsIt(string key, string? line, int emotion)
    {
        var portrait = Build<Image>("<Image />");

        Speaker.Show(portrait, ResourceUnit.Get(Elder), key, line?.L());

        Assert.Same(Speaker.PortraitOf(Elder, emotion), portrait.Sprite);
        Assert.Equal($"{Elder}_{emotion}", portrait.Sprite!.Texture.Name);
    }

    [Fact]
    public void ThePlayerSpeaksWithTheirOwnFace()
    {
        SamplePlayer.LogIn();

        var calm = Speaker.PortraitOf(0)!.Texture;

        Assert.Equal(calm.Pixels, Speaker.PortraitOf(0, emotion: 99)!.Texture.Pixels);
        Assert.NotEqual(calm.Pixels, Speaker.PortraitOf(0, (int)Mood.Glad)!.Texture.Pixels);
    }
}

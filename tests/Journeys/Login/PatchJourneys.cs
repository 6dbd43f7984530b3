/*
 * Puts the game before missing or spoilt packs, an outdated build or a broken lobby, and checks
 * what the player reads and whether the way in opens afterwards. The pack journeys start the game
 * first and then point AssetBundleManager at a folder under DataFolder, before waiting for the
 * message. The cause is then removed through Config.updateURL, a download or the server's
 * switches, and the journey goes on.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>An installation with something wrong in its packs, or too old for them.</summary>
public class PatchJourneys : Journey
{
    [Theory]
    [InlineData(PackFault.Missing, "The game file Commons.pack is missing.")]
    [InlineData(PackFault.Cut, "The game file Commons.pack is incomplete.")]
    [InlineData(PackFault.Foreign, "The file Commons.pack does not belong to this game.")]
    [InlineData(PackFault.Damaged, "The game file Commons.pack cannot be read.")]
    public void ABadPackIsNamedAndRepairedOnceAnUpdateServerIsThere(PackFault fault, string words)
    {
        Start();
        string commons = Path.Combine(Install(), "Commons.pack");
        byte[] whole = File.ReadAllBytes(commons);
        File.Delete(commons);
        // Cut keeps the first half, Foreign becomes a short text and Missing writes nothing back.
        // Damaged inverts the 40 bytes that begin 2000 before the end, so the length stays right
        // and only the content is wrong.
        if (fault == PackFault.Damaged)
            File.WriteAllBytes(commons, [.. whole[..^2000], .. whole[^2000..^1960].Select(one => (byte)~one), .. whole[^1960..]]);
        else if (fault != PackFault.Missing)
            File.WriteAllBytes(commons, fault == PackFault.Cut ? whole[..(whole.Length / 2)] : "Some other file."u8.ToArray());
        // With no update address there is nowhere to fetch a replacement from, so the fault itself
        // has to be named.
        Config.updateURL = "";

        WaitFor(words, 10);
        Assert.Single(TakeErrors());
        Pass(0.5);
        SavePicture(fault.ToString());

        Config.updateURL = Server.UpdateUrl;
        Click("Try again");
        WaitFor("Quit");
        Pass(0.5);
        Click("Download");
        OpenCharacterList();
    }

    [Fact]
    public void NewerPacksComeFromTheirConfiguredPlaceAlsoWhenThePracticeServerStandsIn()
    {
        // The empty webURL has to become the practice lobby's address, while the configured
        // updateURL must survive.
        const string Packs = "https://packs.example/";
        (Config.webURL, Config.updateURL) = ("", Packs);

        using var world = PracticeWorld.Open(DataFolder.FullName, "English");

        Assert.Equal((world!.Addresses.LobbyUrl, Packs), (Config.webURL, Config.updateURL));
    }

    [Theory]
    [InlineData("Download", false)]
    [InlineData("Quit", true)]
    public void ALargeDownloadIsAskedForFirst(string answer, bool quits)
    {
        Start();
        AssetBundleManager.Get().PackagedFolder = DataFolder.CreateSubdirectory("nothing").FullName;
        WaitFor("Some game files are missing", 10);
        // Neither Escape nor a click in the corner may answer the question, or the button clicked
        // next would be gone.
        Press(Key.Escape);
        Click(Vector2.One);

        Click(answer);

        Assert.Equal(quits, Stage.WantsToQuit);
        if (!quits)
            OpenCharacterList();
    }

    [Theory]
    [InlineData(true, "This version of Orvane is too old.")]
    [InlineData(false, "The update server cannot be reached.")]
    public void AFailedCheckSaysWhyAndCanBeTriedAgain(bool isTooOld, string words)
    {
        var switches = Server.Switches;
        (switches.MinimumBuild, switches.Lobby) = isTooOld ? (new Version(9, 0), LobbyState.Open) : (null, LobbyState.Broken);
        PassLogos();
        WaitFor(words);

        switches.MinimumBuild = null;
        switches.Lobby = LobbyState.Open;
        Click("Try again");

        WaitFor("Start");
    }

    /// <summary>Gives the game a copy of its packs, to be spoilt.</summary>
    string Install()
    {
        // The chained assignment also points the game at the copy, so the packs in
        // ContentFolders.Packaged stay whole.
        string folder = AssetBundleManager.Get().PackagedFolder = DataFolder.CreateSubdirectory("installed").FullName;
        foreach (string file in Pack.Names.Select(name => name + Pack.Extension))
            File.Copy(Path.Combine(ContentFolders.Packaged, file), Path.Combine(folder, file));
        return folder;
    }
}

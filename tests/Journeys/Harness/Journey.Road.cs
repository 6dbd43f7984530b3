using System.Globalization;

namespace Orvane.Tests;

// The steps from the logos into the world. Each takes those before it that have not been taken yet.
public abstract partial class Journey
{
    const double LongestStep = 10;

    /// <summary>The platform account of this device, for <see cref="PracticeServer.AddCharacter"/>. Asking makes it.</summary>
    protected string Account
    {
        get
        {
            long serial = 0;
            Kivo.Instance.Login(null);
            Kivo.Instance.GetUserInfo(info => serial = info.result!.vpsn);
            WaitUntil(() => serial != 0);
            return serial.ToString(CultureInfo.InvariantCulture);
        }
    }

    /// <summary>Starts the game, and sits through the logos.</summary>
    protected void PassLogos()
    {
        if (Stage.Scenes.Name == "")
            Start();
        WaitUntil(() => Stage.Scenes.Name != Scene_Base.SplashScene, LongestStep, "The logos did not end");
    }

    protected void OpenServerList()
    {
        PassLogos();
        Click(WaitFor("Start", LongestStep).At);
        WaitFor("Choose a server");
    }

    protected void ChooseServer()
    {
        OpenServerList();
        Click(PracticeServer.GroupName);
    }

    protected void OpenCharacterList()
    {
        ChooseServer();
        WaitFor("Your characters");
    }

    /// <summary>From the character list: makes one as the dice fell, which leads straight into the world.</summary>
    protected void MakeCharacter(string name)
    {
        Click("New character");
        Click("Your name");
        Type(name);
        Click("Check name");
        Click("OK");
        Click("Create");
        Click("Create");
        WaitForWorld();
    }

    /// <summary>From the character list: presses the button that is nearest to the name.</summary>
    protected void PlayAs(string name)
    {
        var card = WaitFor(name).Object.GetInParents<CharacterCell>()!.Object;
        Click(ScreenReader.Read(Stage).Single(seen => seen.Text == "Play" && seen.Object.IsWithin(card)).At);
    }

    /// <summary>The whole road, with a character that the server has ready.</summary>
    /// <param name="edit">Changes its record first: level, job, bags.</param>
    protected void EnterWorld(string name = "Ann", Action<TPlayer>? edit = null, int? mapID = null, Vector2? position = null)
    {
        PassLogos();
        Server.AddCharacter(Account, name, edit, mapID, position);
        OpenCharacterList();
        PlayAs(name);
        WaitForWorld();
    }

    /// <summary>Until the first field stands and no overlay covers it.</summary>
    protected void WaitForWorld() => WaitUntil(
        () => Scene_Game.Get() is { terrain.Loaded: true } && !Shell.isLoading, LongestStep,
        "The world did not come");
}

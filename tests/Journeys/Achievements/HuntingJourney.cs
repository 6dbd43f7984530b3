/*
 * Gives the achievement and collection journeys their shared steps: making kills on the server,
 * reading the menu's dots, and opening, clicking and closing screens.
 */
namespace Orvane.Tests;

/// <summary>Ann hunts on the meadow, and looks at the menu's dots.</summary>
public abstract class HuntingJourney() : FieldJourney(isSaved: true)
{
    protected const int Bristler = 301, Moth = 302, Duskcap = 304;

    protected static bool HasDot(string entry) => Panel_MainMenu.Get()!.Object.Get<MenuEntry>(entry)!.HasNews;

    /// <summary>
    /// The commands go straight to the server and not through Ann's chat line, so this works while
    /// a screen is open.
    /// </summary>
    protected void Slay(int kind, int count)
    {
        for (int slain = 0; slain < count; slain++)
        {
            Server.Command("Ann", $"//spawn {kind}");
            Server.Command("Ann", "//kill");
        }
        Push();
    }

    protected void OpenFromMenu(string entry, string firstWords)
    {
        Press(Key.X);
        Pass(0.5);
        Click(entry);
        WaitFor(firstWords);
        Pass(0.4);
    }

    /// <summary>Clicks a part of the row that shows these words.</summary>
    protected void ClickIn<TRow>(string words, string part) where TRow : Component
    {
        // Climbs from each matching text to the row around it; texts outside such a row yield null
        // and drop out. First throws if no row is left.
        var row = ScreenReader.Read(Stage).Where(seen => seen.Text.Contains(words))
            .Select(seen => seen.Object.GetInParents<TRow>()).OfType<TRow>().First();
        Click(row.Object.Find(part)!.Rect.World.Center);
        Pass(0.3);
    }

    protected void Close<TScreen>() where TScreen : UIPopup
    {
        // Escape is not aimed at TScreen, so that screen must be the next one Escape closes.
        Press(Key.Escape);
        WaitUntil(() => Shell.GetPopup<TScreen>() == null);
    }
}

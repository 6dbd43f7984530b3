namespace Orvane.Tests;

// Dealing with the people who keep a shop or a workbench.
public abstract partial class FieldJourney
{
    /// <summary>Steps up to the person and hears them out, up to their service or the choice of one.</summary>
    protected void Address(int personID)
    {
        WaitUntil(() => Scene.unitList.Any(IsPerson));
        Server.Teleport("Ann", Room.troom.mapID, Scene.unitList.Single(IsPerson).gs_position - new Vector2(0, 48));
        Pass(2);
        Click(Scene.WorldCamera.WorldToScreen(Scene.unitList.Single(IsPerson).gs_bounds.Center));

        // Somebody who has a quest to give lists the services at once.
        WaitUntil(() => Sees("Go on") || Sees("Show me your wares"));
        if (!Sees("Show me your wares"))
            Click("Go on");

        bool IsPerson(MovableUnit unit) => unit.gs_resUnit?.id == personID;
    }

    /// <summary>Goes to the item's tab of the topmost screen's bag, and taps it.</summary>
    protected void TapInBag(string tab, int dataID)
    {
        Pass(0.3);
        var grid = Shell.topPopup?.Object.GetAllInChildren<ItemGrid>().Single(any => any.tabCategory != null)
            ?? Panel_Items_Bag_2.Get()!;
        Click(grid.tabCategory!.buttons.Single(button => button.Text == tab).Rect.World.Center);
        Frames(2);
        Click(grid.GetCellByDataID(dataID)!.Rect.World.Center);
    }

    /// <summary>Presses the one of several like buttons that is in the row of that text.</summary>
    protected void ClickBeside(string text, string button)
    {
        WaitFor(text);
        Pass(0.3);
        var row = WaitFor(text).At;
        Click(ScreenReader.Read(Stage).Where(seen => seen.Text == button).MinBy(seen => Math.Abs(seen.At.Y - row.Y))!.At);
    }

    /// <summary>Waits until the question has settled, so that the click finds its button.</summary>
    protected void Confirm(string question, string answer)
    {
        WaitFor(question);
        Pass(0.3);
        Click(answer);
    }
}

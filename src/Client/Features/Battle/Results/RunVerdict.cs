namespace Orvane;

/// <summary>The head of a result: the boss, in grey when it was not beaten, whether the run was won, and where.</summary>
public sealed class RunVerdict : Widget
{
    readonly Image imgName = null!;
    readonly Label txtVerdict = null!, txtPlace = null!;

    public void Show(bool isWon, ResourceMap? map)
    {
        imgName.Sprite = map?.mobSprite.Get();
        imgName.Grey = !isWon;
        txtVerdict.Text = (isWon ? "DungeonResult_Success" : "DungeonResult_Failure").L();
        txtVerdict.Ink = isWon ? "good" : "bad";
        txtPlace.Text = map?.name ?? "";
    }
}

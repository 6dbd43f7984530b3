namespace Orvane;

/// <summary>The head of a result: whom or what it was about, in grey when it was lost, the verdict, and where.</summary>
public sealed class RunVerdict : Widget
{
    /// <summary>For a result that has none of its own.</summary>
    readonly Sprite? picture = null;

    readonly Image imgName = null!;
    readonly Label txtVerdict = null!, txtPlace = null!;

    public void Show(bool isWon, ResourceMap? map) =>
        Show(isWon, (isWon ? "DungeonResult_Success" : "DungeonResult_Failure").L(), map?.name ?? "", map?.mobSprite.Get());

    /// <param name="isWon">Null for a draw.</param>
    public void Show(bool? isWon, string verdict, string place, Sprite? boss = null)
    {
        imgName.Sprite = boss ?? picture;
        imgName.Grey = isWon == false;
        txtVerdict.Text = verdict;
        txtVerdict.Ink = isWon switch { true => "good", false => "bad", null => "text" };
        txtPlace.Text = place;
    }
}

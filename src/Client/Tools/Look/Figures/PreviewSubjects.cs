/*
 * Draws one grid with a row for each outfit in Outfit.OfJobs: the moving figure in each direction,
 * one filled with null for clothes, and a photograph. Cells take their place by the order in which
 * they are created.
 */
namespace Orvane;

/// <summary>Characters as screens show them, and the icons of items and skills.</summary>
sealed class PreviewSubjects : ILookSource
{
    const string File = "src/Client/Tools/Look/Figures/PreviewSubjects.cs";

    public IEnumerable<LookSubject> Subjects() =>
    [
        new("Figures_InScreens", File, ShowPreviews) { HasTwoForms = false },
    ];

    static SceneObject Sheet(int columns) =>
        Template.Of($"""<Grid skin="window" at="center" padding="12" gap="4" columns="{columns}" />""").Create(Canvas.Create("Look").Object);

    // A row for each way to look, and last their photographs.
    static void ShowPreviews()
    {
        // One column for each direction, one for the figure without clothes passed and one for the
        // photograph. It must equal the cells made per outfit, or the rows shift.
        var sheet = Sheet(GameUtility.DirData.Count + 1 + 1);
        foreach (var outfit in Outfit.OfJobs)
        {
            foreach (var way in GameUtility.DirData.Values)
                GameUtility.FillUnit(outfit.Body, Place(), outfit.Clothes(), moving: true, direction: way.dirValue, reversal: way.reversal);
            GameUtility.FillUnit(outfit.Body, Place(), null);

            // Created before its picture exists, to hold its place in the row; the coroutine's
            // callback supplies the texture.
            var photograph = Template.Of("""<RawImage size="128" />""").Create<RawImage>(sheet);
            var player = new TPlayer { @public = new() { avatarUnitID = outfit.Body } };
            CoroutineManager.Start(GameUtility.PopPreviewCell(
                Template.Named("PreviewCell"), player, outfit.Clothes(), picture => photograph.Texture = picture));
        }

        AnimatedSprite Place() => Template.Of("""<Box size="128" with="AnimatedSprite" scale="2" />""").Create<AnimatedSprite>(sheet);
    }
}

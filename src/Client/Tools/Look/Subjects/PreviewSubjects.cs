/*
 * Supplies the pictures of previews and icons. Subjects pairs each name with a delegate that draws
 * it: ShowPreviews puts all job outfits into one grid, while ShowIcons serves both the pages of
 * items and the single sheet of skills. Both start from Sheet, which makes a canvas of its own,
 * and then add cells one after another, so the order of creation decides where a cell lands.
 */
namespace Orvane;

/// <summary>Characters as screens show them, and the icons of items and skills.</summary>
sealed class PreviewSubjects : ILookSource
{
    const string File = $"{nameof(PreviewSubjects)}.cs";
    /// <summary>
    /// A page of items holds 18 × 10 = 180 icons. Skills are not cut into pages, so their sheet
    /// grows downward with their number.
    /// </summary>
    const int IconsAcross = 18, IconsDown = 10;

    public IEnumerable<LookSubject> Subjects() =>
    [
        new("Figures_InScreens", File, ShowPreviews) { HasTwoForms = false },
        .. LookSubject.OnPages(
            Items.Select(item => (item.name, item.sprite)).Chunk(IconsAcross * IconsDown), "Icons_Items", File, ShowIcons),
        new("Icons_Skills", File, () => ShowIcons(Store.allSkills.Select(skill => (skill.name, skill.skillIcon))))
            { HasTwoForms = false },
    ];

    static ResourceManager Store => ResourceManager.Get();

    static IEnumerable<ResourceItem> Items => Store.allItems.Where(item => !item.IsPromoted).OrderBy(item => item.id);

    static SceneObject Sheet(int columns) =>
        Template.Of($"""<Grid skin="window" at="center" padding="12" gap="4" columns="{columns}" />""")
            .Create(Canvas.Create("Look").Object);

    // Without their names: an icon has to be known by itself.
    static void ShowIcons(IEnumerable<(string Name, LazyLoad<Sprite> Icon)> things)
    {
        var sheet = Sheet(IconsAcross);
        // An entry without an icon name is passed over silently; one whose named icon does not
        // load is logged and gets no cell, so the next icon takes its place.
        foreach (var (name, icon) in things.Where(thing => !string.IsNullOrEmpty(thing.Icon.GetName())))
        {
            if (icon.Get() is { } picture)
                Template.Of("""<Image size="64" />""").Create<Image>(sheet).Sprite = picture;
            else
                Log.Error($"{File}: the icon of \"{name}\" is missing.");
        }
    }

    // Each job walks every way, stands undressed, and is photographed.
    static void ShowPreviews()
    {
        // One column for each direction, one for the undressed figure and one for the photograph,
        // so that an outfit fills exactly one row. Another figure in the loop needs another column
        // here.
        var sheet = Sheet(GameUtility.DirData.Count + 2);
        foreach (var outfit in Outfit.OfJobs)
        {
            foreach (var way in GameUtility.DirData.Values)
                GameUtility.FillUnit(
                    outfit.Body, Place(), outfit.Clothes(), moving: true, direction: way.dirValue, reversal: way.reversal);
            GameUtility.FillUnit(outfit.Body, Place(), null);

            var photograph = Template.Of("""<RawImage size="128" />""").Create<RawImage>(sheet);
            var player = new TPlayer { @public = new() { avatarUnitID = outfit.Body } };
            // The picture arrives through a callback, so its RawImage is made beforehand to hold
            // the last cell of the row.
            CoroutineManager.Start(GameUtility.PopPreviewCell(
                Template.Named("PreviewCell"), player, outfit.Clothes(), picture => photograph.Texture = picture));
        }

        AnimatedSprite Place() =>
            Template.Of("""<Box size="128" with="AnimatedSprite" scale="2" />""").Create<AnimatedSprite>(sheet);
    }
}

namespace Orvane;

/// <summary>The pages of the gallery after the first, for <c>look</c>.</summary>
sealed class GallerySubjects : ILookSource
{
    static readonly string[] Pages = ["Fields", "Scrolling", "Lists", "Choices", "Panels", "Symbols", "Window", "Question"];

    public IEnumerable<LookSubject> Subjects() =>
        Pages.Select(page => new LookSubject($"Gallery_{page}", Template.Of<Gallery>().File, () => Show(page)));

    static void Show(string page) => ScreenSubjects.Show(Template.Of<Gallery>()).Get<Gallery>()!.Open(page);
}

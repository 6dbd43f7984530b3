/*
 * Goes through all public fields of StatusCode by reflection and checks their texts in two
 * languages.
 */
namespace Orvane.Tests;

public sealed class StatusTextTests : StoreTest
{
    [Theory]
    [InlineData("English", "[a-z]")]
    [InlineData("Korean", "[가-힣]")]
    public void EveryRefusalSaysWhyAndNoTextShowsANumberOrABlank(string language, string letter)
    {
        // The language must be chosen before the content is loaded.
        Stage.Preferences.Set(Localizer.LanguagePreference, language);
        GameContent.Load();

        Assert.All(typeof(StatusCode).GetFields().Select(code => (int)code.GetValue(null)!), code =>
        {
            string text = StatusCode.L(code);
            Assert.DoesNotContain("{", text + StatusCode.L(code, 7));
            // Negative codes must have a text; others may be empty.
            if (code < 0 || text != "")
                Assert.Matches(letter, text);
        });
    }
}

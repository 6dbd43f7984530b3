/*
 * Checks how texts are found by key and language. Open puts a Strings.xml into the Commons pack,
 * and a Localizer reads it together with the language preference when it is created and again on
 * Initialize. A key may end in a language name, and the plain key serves where that language has
 * no text.
 */
namespace Orvane.Tests;

public sealed class LocalizerTests : StoreTest
{
    const string Strings = """
        <Strings>
          <S Key='Hi'>hello</S> <S Key='Hi_Korean'>안녕</S> <S Key='Blank' />
          <S Key='Tip_1'>one</S> <S Key='Tip_1_Korean'>하나</S> <S Key='Tip_2'>two</S>
          <S Key='Tip_3_Korean'>셋</S> <S Key='Tip_5'>five</S>
          <S Key='WhiteList'>Ab</S> <S Key='WhiteList_'>cd</S> <S Key='WhiteList_Japanese'>ef</S> <S Key='WhiteList' />
        </Strings>
        """;

    [Fact]
    public void AChangeOfLanguageShowsAtOnceAndDoublesNothing()
    {
        Open(Pack.Commons, ("Strings.xml", Strings));
        Stage.Preferences.Set(Localizer.LanguagePreference, "Japanese");
        var texts = new Localizer();
        // An empty text counts as found; only a missing key gives the fallback, and keys are
        // case-sensitive.
        Assert.Equal(("hello", "", "x"), (texts.Localize("Hi", "x"), texts.Localize("Blank", "x"), texts.Localize("hi", "x")));

        Stage.Preferences.Set(Localizer.LanguagePreference, "Korean");
        texts.Initialize();

        Assert.Equal("안녕", texts.Localize("Hi", null));
        // Entries come in lower case; the empty one and the Japanese one are left out.
        Assert.Equal(["ab", "cd"], texts.GetWhiteList("English"));
        // The list ends before Tip_3, which has no plain key, while the random choice includes it.
        // The gap at 4 keeps Tip_5 out of both.
        Assert.Equal(["하나", "two"], texts.GetList("Tip", 1));
        Assert.Equivalent(
            new[] { "하나", "two", "셋" }, Enumerable.Range(0, 50).Select(_ => texts.GetRandom("Tip")).Distinct(), strict: true);
    }

    [Fact]
    public void ADamagedFileIsLoggedAndKeptAsFarAsItIsWhole()
    {
        Open(Pack.Commons, ("Strings.xml", "<Strings><S Key='A'>a</S><S Key='B'>b</Strings>"));
        var texts = new Localizer();

        // A was closed before the damage and stays; B was not and is dropped.
        Assert.Equal(("a", null), (texts.Localize("A", null), texts.Localize("B", null)));
        Assert.Equal(["English", "Korean"], texts.Languages);
        Assert.StartsWith("Strings.xml(1)", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData("", "English")]
    [InlineData("ko-KR", "Korean")]
    [InlineData("zh-Hant-TW", "ChineseTraditional")]
    [InlineData("zh-CN", "ChineseSimplified")]
    [InlineData("sw", "Unknown")]
    public void TheSystemsLanguageHasTheNameThatKeysEndIn(string culture, string expected) =>
        Assert.Equal(expected, SystemLanguage.Of(culture));
}

/*
 * Sentences go through KoreanParticles.Settle, which chooses a particle by the sound before it,
 * skipping markup: 여관 ends in a consonant and takes 으로, but 마을 ends in ㄹ and takes 로, as a vowel
 * would.
 */
namespace Orvane.Tests;

public class KoreanParticleTests
{
    [Theory]
    [InlineData("검을(를) 얻었습니다.", "검을 얻었습니다.")]
    [InlineData("방패을(를) 얻었습니다.", "방패를 얻었습니다.")]
    [InlineData("도릿와(과) 대화", "도릿과 대화")]
    [InlineData("여관(으)로, 마을(으)로, 탑(으)로", "여관으로, 마을로, 탑으로")]
    [InlineData("‘<color=#FF0000>철검</color>’은(는) +7(으)로, 레벨 10이(가)", "‘<color=#FF0000>철검</color>’은 +7로, 레벨 10이")]
    [InlineData("Tobin이(가) Yara을(를)", "Tobin이 Yara를")]
    [InlineData("火을(를) (를) 이", "火을(를) (를) 이")]
    public void AParticleFollowsTheLastSoundOfTheWordBeforeIt(string written, string read) =>
        Assert.Equal(read, KoreanParticles.Settle(written));
}

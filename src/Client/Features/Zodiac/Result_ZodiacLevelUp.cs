using System.Collections;

namespace Orvane;

/// <summary>Celebrates a guardian's new level.</summary>
public sealed class Result_ZodiacLevelUp : Result_Base
{
    public sealed class Data : IResultData
    {
        public int zodiac;
        public int totalLevel;
        public float pureHP;
        public float pureMP;
        public Action? onComplete;
    }

    // Not built yet: the show and its template, without which it cannot be made.
    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        yield break;
    }
}

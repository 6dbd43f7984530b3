using System.Collections;

namespace Orvane;

/// <summary>Reveals the pet that came of a composition.</summary>
public sealed class Result_PetCompose : Result_Base
{
    public sealed class Data : IResultData
    {
        public int composeType;
        public int composeGrade;
        public TPet? tpet;
        public Action? onClick;
    }

    // Not built yet: the show and its template, without which it cannot be made.
    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        yield break;
    }
}

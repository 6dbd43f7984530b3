using System.Collections;

namespace Orvane;

/// <summary>Reveals the pets of a draw.</summary>
public sealed class Result_PetSummon : Result_Base
{
    public sealed class Data : IResultData
    {
        public long gachaID;
        public List<TPet>? tpets;
        public Action? onClick;
        public bool playShake;
    }

    // Not built yet: the show and its template, without which it cannot be made.
    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        yield break;
    }
}

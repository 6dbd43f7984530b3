using System.Collections;

namespace Orvane;

/// <summary>What came of work on an item.</summary>
public sealed class Result_ItemEnchant : Result_Base
{
    public sealed class Data : IResultData
    {
        public int status;
    }

    // Not built yet: the show, and its template beside this file.
    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        yield break;
    }
}

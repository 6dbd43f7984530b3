namespace Orvane;

/// <summary>The filter of a search in the players' exchange.</summary>
public sealed class ItemExchangeSearchInfo
{
    public int job, gradeMin, gradeMax, levelMin, levelMax;
}

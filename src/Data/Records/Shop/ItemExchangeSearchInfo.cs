namespace Orvane;

/// <summary>The filter of a search in the players' exchange.</summary>
public sealed record ItemExchangeSearchInfo(int job, int gradeMin, int gradeMax, int levelMin, int levelMax);

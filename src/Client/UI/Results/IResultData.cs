namespace Orvane;

/// <summary>What a result show plays. Each show has a record of its own, and ignores any other.</summary>
public interface IResultData;

namespace Orvane;

/// <summary>What a result's animation plays. Each has a record of its own, and ignores any other.</summary>
public interface IResultData;

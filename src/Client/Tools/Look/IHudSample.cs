namespace Orvane;

/// <summary>
/// Marks the sample that also fills its panel in the picture of the whole HUD. There <see cref="ISample.Prepare"/> is not called:
/// the sample player is logged in and stands on a map.
/// </summary>
public interface IHudSample : ISample;

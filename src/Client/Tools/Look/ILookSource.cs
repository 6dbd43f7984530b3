namespace Orvane;

/// <summary>A kind of subject: screens, maps, units. Writing the class is enough: it is found by itself.</summary>
public interface ILookSource
{
    /// <summary>Asked once the game's content is loaded.</summary>
    IEnumerable<LookSubject> Subjects();
}

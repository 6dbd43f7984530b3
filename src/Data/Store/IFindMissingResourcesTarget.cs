namespace Orvane;

/// <summary>Game data that a tool can load and then ask for the files it names in vain.</summary>
public interface IFindMissingResourcesTarget
{
    string GetMissingPathLog();

    void ResourceLoad();

    bool IsAllLoad();
}

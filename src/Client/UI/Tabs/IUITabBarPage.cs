namespace Orvane;

/// <summary>A page that wants to know when its tab is chosen.</summary>
public interface IUITabBarPage
{
    void OnTabEnabled();
}

namespace Orvane.Engine;

/// <summary>A component that hears of every press within its object, just before the press takes effect.</summary>
public interface IPressListener
{
    void OnPressing();
}

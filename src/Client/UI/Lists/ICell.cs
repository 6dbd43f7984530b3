namespace Orvane;

/// <summary>The class of a list's cell that draws an item by itself.</summary>
public interface ICell<in T>
{
    void Show(T item);
}

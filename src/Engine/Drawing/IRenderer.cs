namespace Orvane.Engine;

/// <summary>Turns a stage into a picture, once a frame.</summary>
public interface IRenderer
{
    void Draw(Stage stage);
}

namespace Orvane.Engine;

/// <summary>Turns a stage into pictures.</summary>
public interface IRenderer
{
    /// <summary>Draws a frame: first the cameras that have a target, then the screen.</summary>
    void Draw(Stage stage);

    /// <summary>Draws what one camera sees into a texture, now, whether the camera is switched on or not.</summary>
    void Draw(Camera camera, RenderTexture target);

    /// <summary>Fetches what was drawn into the texture.</summary>
    Texture Read(RenderTexture texture);

    /// <summary>Draws the stage as it stands, at the size of its window, and gives the picture.</summary>
    Texture Capture(Stage stage);
}

namespace Orvane.Engine;

/// <summary>An OpenGL context that one thread at a time works with.</summary>
interface IGlContext
{
    void Enter();

    void Leave();
}

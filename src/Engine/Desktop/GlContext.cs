/*
 * Opens a window with its OpenGL context and rations the context's use between threads. Work on a
 * shared context belongs between Enter and Leave, which may nest on one thread because the lock is
 * re-entrant; only the outermost pair binds and unbinds. A context that is not shared stays
 * current on the thread that created it.
 */
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Orvane.Engine;

/// <summary>A native window with an OpenGL 3.3 context, and the device that draws through it.</summary>
sealed unsafe class GlContext : IGlContext, IDisposable
{
    const int CoreProfile = 1;
    const int ForwardCompatible = 2;
    const int StencilBits = 8;

    readonly SDL_GLContextState* context;
    readonly Lock turn = new();
    int depth;

    /// <exception cref="DisplayException"/>
    public GlContext(string title, int width, int height, SDL_WindowFlags flags)
    {
        // SDL reads these attributes while creating the window and context, so they must be set
        // before both.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, CoreProfile);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, ForwardCompatible);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);

        Window = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        context = Window == null ? null : SDL_GL_CreateContext(Window);
        if (context == null)
            throw new DisplayException($"OpenGL 3.3 is needed and cannot be had here ({SDL_GetError()}).");
        Device = new GlDevice(GL.GetApi(name => SDL_GL_GetProcAddress(name)), this);
    }

    public SDL_Window* Window { get; }

    public GlDevice Device { get; }

    /// <summary>Lets go of the context after each turn, so that the next may be another thread's.</summary>
    public bool IsShared { get; init; }

    public void Enter()
    {
        turn.Enter();
        // The depth is touched only while the lock is held, so it needs no guard of its own.
        if (depth++ == 0 && IsShared)
            SDL_GL_MakeCurrent(Window, context);
    }

    public void Leave()
    {
        // Unbinds before the lock opens; otherwise the next thread could try to bind a context
        // still current here.
        if (--depth == 0 && IsShared)
            SDL_GL_MakeCurrent(Window, null);
        turn.Exit();
    }

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(Window);
    }
}

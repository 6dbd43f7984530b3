/*
 * Chooses, compiles and feeds the shader program for a draw state. Use reduces the state to a set
 * of steps, takes the program for that set from a cache or compiles it, makes it current and then
 * sends the uniforms. The order matters, because GL gives a uniform to whichever program is
 * current. FreeUnused counts pictures since the last compilation, which is why Compile resets that
 * count.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>The shaders. Each is compiled when it is first needed, and holds only the steps that its materials use.</summary>
sealed class GlPrograms(GL gl)
{
    /// <summary>
    /// Maps pixels from the lower left corner to GL's range of -1 to 1: in a window 800 wide, x =
    /// 200 becomes 200 / 800 * 2 - 1 = -0.5. The three locations must match the attributes that
    /// GlQuads describes.
    /// </summary>
    const string VertexShader = """
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 cornerUV;
        layout(location = 2) in vec4 cornerColor;
        uniform vec2 size;
        out vec2 uv;
        out vec4 color;

        void main()
        {
            uv = cornerUV;
            color = cornerColor;
            gl_Position = vec4(position / size * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// Works on premultiplied colours. A swap therefore divides by alpha before it compares, takes
    /// the first match, and multiplies by alpha again. The flash is capped at the pixel's alpha, so
    /// that the colour stays a valid premultiplied one. The glow takes the strongest of 36 samples,
    /// where the rings count 1, 2/3 and 1/3 from the inside out, and shows only as far as the pixel
    /// itself is transparent. The sampler is never assigned, so it reads texture unit 0.
    /// </summary>
    const string FragmentShader = """
        in vec2 uv;
        in vec4 color;
        out vec4 result;
        uniform sampler2D picture;
        uniform int swapCount;
        uniform vec4 swapFrom[MAX_SWAPS], swapTo[MAX_SWAPS];
        uniform float greyscale, glowWidth;
        uniform vec4 flash, glowColor, glowArea;

        vec4 pixelAt(vec2 at)
        {
        #ifdef Glow
            if (glowArea.z > 0.0 && (any(lessThan(at, glowArea.xy)) || any(greaterThan(at, glowArea.zw))))
                return vec4(0.0);
        #endif
            return textureLod(picture, at, 0.0);
        }

        vec4 swapped(vec4 pixel)
        {
            vec3 straight = pixel.rgb / max(pixel.a, 0.001);
            for (int i = 0; i < swapCount; i++)
            {
                if (distance(straight, swapFrom[i].rgb) < 0.02)
                    return vec4(swapTo[i].rgb, 1.0) * swapTo[i].a * pixel.a;
            }
            return pixel;
        }

        float glowAt(vec2 at)
        {
            const int Rays = 12, Rings = 3;
            vec2 reach = glowWidth / vec2(textureSize(picture, 0));
            float glow = 0.0;
            for (int ray = 0; ray < Rays; ray++)
            {
                float angle = radians(360.0) * float(ray) / float(Rays);
                for (int ring = 1; ring <= Rings; ring++)
                {
                    float near = pixelAt(at + vec2(cos(angle), sin(angle)) * reach * float(ring) / float(Rings)).a;
                    glow = max(glow, near * (1.0 - float(ring - 1) / float(Rings)));
                }
            }
            return glow;
        }

        void main()
        {
            vec4 pixel = pixelAt(uv);
        #ifdef Mask
            if (pixel.a < 0.5)
                discard;
        #endif
        #ifdef Palette
            pixel = swapped(pixel);
        #endif
            result = pixel * color;
        #ifdef Tone
            result.rgb = mix(result.rgb, vec3(dot(result.rgb, vec3(0.299, 0.587, 0.114))), greyscale);
            result.rgb = min(result.rgb + flash.rgb * flash.a * result.a, max(result.rgb, result.aaa));
        #endif
        #ifdef Glow
            result += vec4(glowColor.rgb, 1.0) * glowColor.a * color.a * glowAt(uv) * (1.0 - pixel.a);
        #endif
        }
        """;

    /// <summary>Shaders tend to be needed together, and starting the compiler again takes some milliseconds.</summary>
    const int PicturesBeforeRelease = 60;

    readonly Dictionary<Steps, Program> compiled = [];
    /// <summary>
    /// Mirrors the program bound in GL, so any UseProgram call made elsewhere on this context would
    /// make it wrong.
    /// </summary>
    Program? current;
    int picturesSinceCompiled;

    /// <summary>Each name is also a switch in the shader's text.</summary>
    [Flags]
    enum Steps { Plain = 0, Mask = 1, Palette = 2, Tone = 4, Glow = 8 }

    public void Use(in DrawState state, Vector2 size)
    {
        var steps = StepsOf(state);
        if (!compiled.TryGetValue(steps, out var program))
            compiled[steps] = program = Compile(steps);
        if (program != current)
        {
            gl.UseProgram(program.Handle);
            current = program;
        }

        // GL keeps uniforms per program, so each one remembers the size it was last given; after a
        // resize, every program catches up when it is next used.
        if (program.Size != size)
        {
            gl.Uniform2(program["size"], size);
            program.Size = size;
        }

        if (state.Effect is { } material)
            Pass(program, steps, material, state.GlowArea);
    }

    /// <summary>Once a picture: lets the driver drop its compiler, which may hold 10 MB, when it has had no work for a while.</summary>
    public void FreeUnused()
    {
        // Equality makes this happen once per quiet spell: the count runs on past the limit until
        // Compile sets it back to 0. The extension is checked because a 3.3 context need not offer
        // the call.
        if (++picturesSinceCompiled == PicturesBeforeRelease && gl.IsExtensionPresent("GL_ARB_ES2_compatibility"))
            gl.ReleaseShaderCompiler();
    }

    /// <summary>
    /// A mask being added needs only the cut at half alpha, whatever its material. Removing a mask
    /// is plain, so it covers the whole quad. A material with swaps and a glow gives 2 | 8 = 10, a
    /// program of its own.
    /// </summary>
    static Steps StepsOf(in DrawState state) => state switch
    {
        { MaskUse: MaskUse.Add } => Steps.Mask,
        { MaskUse: MaskUse.Obey, Effect: { } material } =>
            (material.SwapsFrom.IsEmpty ? 0 : Steps.Palette)
            | (material.ChangesTone ? Steps.Tone : 0)
            | (material.GlowWidth > 0 ? Steps.Glow : 0),
        _ => Steps.Plain,
    };

    void Pass(Program program, Steps steps, Material material, Rect glowArea)
    {
        if ((steps & Steps.Palette) != 0)
        {
            // The shader's loop stops at this count, so longer lists left in the arrays by an
            // earlier material do no harm.
            gl.Uniform1(program["swapCount"], material.SwapsFrom.Length);
            gl.Uniform4(program["swapFrom"], MemoryMarshal.Cast<Vector4, float>(material.SwapsFrom));
            gl.Uniform4(program["swapTo"], MemoryMarshal.Cast<Vector4, float>(material.SwapsTo));
        }

        if ((steps & Steps.Tone) != 0)
        {
            gl.Uniform1(program["greyscale"], material.Greyscale);
            gl.Uniform4(program["flash"], material.Flash.ToVector());
        }

        if ((steps & Steps.Glow) != 0)
        {
            gl.Uniform1(program["glowWidth"], material.GlowWidth);
            gl.Uniform4(program["glowColor"], material.GlowColor.ToVector());
            // Sent as two corners rather than a corner and a size. The shader takes a right edge
            // of 0 or less to mean that there is no limit.
            gl.Uniform4(program["glowArea"], glowArea.X, glowArea.Y, glowArea.Right, glowArea.Top);
        }
    }

    Program Compile(Steps steps)
    {
        picturesSinceCompiled = 0;
        // GLSL wants the version before all else, so this head goes in front of both texts.
        // HasFlag is true of zero as well, so Palette with Glow defines Plain, Palette and Glow;
        // no #ifdef asks for Plain.
        string head = $"#version 330 core\n#define MAX_SWAPS {Material.MaxSwaps}\n"
            + string.Concat(Enum.GetValues<Steps>().Where(step => steps.HasFlag(step)).Select(step => $"#define {step}\n"));
        uint program = gl.CreateProgram();
        Attach(program, ShaderType.VertexShader, head + VertexShader);
        Attach(program, ShaderType.FragmentShader, head + FragmentShader);
        gl.LinkProgram(program);
        // A failure is logged and not thrown. Use caches the program regardless, so the message
        // comes once and not with each batch.
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            Log.Error($"The shader \"{steps}\" does not link: {gl.GetProgramInfoLog(program)}");
        return new Program(gl, program);
    }

    void Attach(uint program, ShaderType type, string source)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            Log.Error($"A {type} does not compile: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(program, shader);
        // Only marks the shader: GL keeps it for as long as it is attached to the program.
        gl.DeleteShader(shader);
    }

    sealed class Program(GL gl, uint handle)
    {
        readonly Dictionary<string, int> places = [];

        public uint Handle => handle;

        public Vector2 Size { get; set; }

        /// <summary>
        /// Looks a name up in GL once and remembers the answer, even the -1 for a uniform that the
        /// compiler dropped, which GL ignores when it is set.
        /// </summary>
        public int this[string uniform] =>
            places.TryGetValue(uniform, out int place) ? place : places[uniform] = gl.GetUniformLocation(handle, uniform);
    }
}

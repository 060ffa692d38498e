/*
 * Builds a program from two embedded sources and sets its uniforms by name. The constructor puts a
 * common head before each source, compiles and links, and throws with the driver's log when a step
 * fails. Afterwards Use must come before the setters, because OpenGL writes uniforms to the
 * program in use. All calls need the context of the GL object to be current.
 */
using System.Numerics;
using System.Reflection;
using System.Text;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

/// A program on the graphics card, with the places of its uniforms remembered.
internal sealed unsafe class GlShader
{
    private readonly GL m_gl;
    private readonly uint m_id;
    /// <summary>
    /// A name that the program lacks is kept as −1, and OpenGL ignores values set there. So a
    /// uniform that the compiler dropped does no harm.
    /// </summary>
    private readonly Dictionary<string, int> m_places = [];

    /// <param name="defines">Switches of the sources, such as "TAPS 4".</param>
    public GlShader(GL gl, bool isEs, string vertex, string fragment, params ReadOnlySpan<string> defines)
    {
        m_gl = gl;
        m_id = gl.CreateProgram();
        // The version has to be the first line that the compiler sees, so sources must not bring
        // their own. The defines follow it and thus reach included text as well.
        var head = new StringBuilder(isEs
            ? "#version 300 es\nprecision highp float;\nprecision highp sampler2DArray;\nprecision highp sampler2DShadow;\n"
            : "#version 330 core\n");
        foreach (var define in defines)
            head.Append("#define ").Append(define).Append('\n');

        Attach(ShaderType.VertexShader, vertex, head.ToString());
        Attach(ShaderType.FragmentShader, fragment, head.ToString());
        gl.LinkProgram(m_id);
        if (gl.GetProgram(m_id, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"{vertex}, {fragment}: {gl.GetProgramInfoLog(m_id)}");
    }

    public void Use() => m_gl.UseProgram(m_id);

    public void Set(string name, float value) => m_gl.Uniform1(Place(name), value);
    public void Set(string name, Vector2 value) => m_gl.Uniform2(Place(name), value);
    public void Set(string name, Vector3 value) => m_gl.Uniform3(Place(name), value);
    public void Set(string name, Vector4 value) => m_gl.Uniform4(Place(name), value);
    /// <summary>
    /// Numerics keeps rows one after another and OpenGL reads them as columns. Without transposing,
    /// the shifts M41 to M43 land in the fourth column, so shaders write matrix * vector.
    /// </summary>
    public void Set(string name, Matrix4x4 value) => m_gl.UniformMatrix4(Place(name), 1, false, (float*)&value);

    /// The turning part of a matrix.
    public void SetTurn(string name, in Matrix4x4 m)
    {
        var turn = stackalloc float[9] { m.M11, m.M12, m.M13, m.M21, m.M22, m.M23, m.M31, m.M32, m.M33 };
        m_gl.UniformMatrix3(Place(name), 1, false, turn);
    }

    /// <summary>
    /// The unit stays the active one afterwards, so a later BindTexture elsewhere acts on it.
    /// </summary>
    public void SetTexture(string name, int unit, TextureTarget target, uint texture)
    {
        m_gl.ActiveTexture(TextureUnit.Texture0 + unit);
        m_gl.BindTexture(target, texture);
        m_gl.Uniform1(Place(name), unit);
    }

    public void Delete() => m_gl.DeleteProgram(m_id);

    private void Attach(ShaderType type, string file, string head)
    {
        var shader = m_gl.CreateShader(type);
        m_gl.ShaderSource(shader, head + Read(file));
        m_gl.CompileShader(shader);
        if (m_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"{file}: {m_gl.GetShaderInfoLog(shader)}");
        m_gl.AttachShader(m_id, shader);
        // Only marks the shader: it lives on while it is attached and goes with the program.
        m_gl.DeleteShader(shader);
    }

    /// <summary>
    /// Only an include at the very start counts, but the included source may begin with one, too.
    /// "#include a.glsl\nvoid main()" becomes the text of a.glsl, then the line break and "void
    /// main()". The file name is the resource's full name, and its line must end with a line break.
    /// </summary>
    private static string Read(string file)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(file)
            ?? throw new FileNotFoundException("No such shader.", file);
        using var reader = new StreamReader(stream);
        var source = reader.ReadToEnd();
        const string include = "#include ";
        if (!source.StartsWith(include, StringComparison.Ordinal))
            return source;
        var end = source.IndexOf('\n');
        return Read(source[include.Length..end].Trim()) + source[end..];
    }

    private int Place(string name) =>
        m_places.TryGetValue(name, out var place) ? place : m_places[name] = m_gl.GetUniformLocation(m_id, name);
}

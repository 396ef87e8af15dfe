using System.Numerics;
using Silk.NET.OpenGL;

namespace Desktop;

sealed class Shader : IDisposable
{
    readonly GL gl;
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    public Shader(GL gl, string vertex, string fragment)
    {
        (this.gl, id) = (gl, gl.CreateProgram());
        Attach(ShaderType.VertexShader, vertex);
        Attach(ShaderType.FragmentShader, fragment);
        gl.LinkProgram(id);
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0) throw new InvalidOperationException(gl.GetProgramInfoLog(id));
    }

    void Attach(ShaderType type, string source)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, "#version 330 core\n" + source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0) throw new InvalidOperationException($"{type}: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(id, shader);
        gl.DeleteShader(shader);
    }

    int At(string name) => places.TryGetValue(name, out int place) ? place : places[name] = gl.GetUniformLocation(id, name);

    public void Use() => gl.UseProgram(id);
    public void Set(string name, int value) => gl.Uniform1(At(name), value);
    public void Set(string name, float value) => gl.Uniform1(At(name), value);
    public void Set(string name, Vector2 value) => gl.Uniform2(At(name), value);
    public void Set(string name, Vector3 value) => gl.Uniform3(At(name), value);
    public void Set(string name, Vector4 value) => gl.Uniform4(At(name), value);
    public unsafe void Set(string name, Matrix4x4 value) => gl.UniformMatrix4(At(name), 1, false, (float*)&value);

    public void Dispose() => gl.DeleteProgram(id);
}

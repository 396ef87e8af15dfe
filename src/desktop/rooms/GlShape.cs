using Silk.NET.OpenGL;

namespace Desktop;

sealed unsafe class GlShape : Shape
{
    readonly GL gl;
    readonly uint layout, points, triangles;

    public GlShape(GL gl, ReadOnlySpan<MeshPoint> points, ReadOnlySpan<int> triangles)
    {
        this.gl = gl;
        layout = gl.GenVertexArray();
        this.points = gl.GenBuffer();
        this.triangles = gl.GenBuffer();
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, this.points);
        gl.BufferData(BufferTargetARB.ArrayBuffer, points, BufferUsageARB.StaticDraw);
        Attribute(0, 3, VertexAttribPointerType.Float, false, 0);
        Attribute(1, 4, VertexAttribPointerType.Byte, true, 12);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, true, 16);
        Attribute(3, 2, VertexAttribPointerType.Float, false, 20);
        Attribute(4, 2, VertexAttribPointerType.UnsignedShort, true, 28);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, this.triangles);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, triangles, BufferUsageARB.StaticDraw);
        gl.BindVertexArray(0);
    }

    void Attribute(uint place, int count, VertexAttribPointerType type, bool normalised, int offset)
    {
        gl.EnableVertexAttribArray(place);
        gl.VertexAttribPointer(place, count, type, normalised, (uint)sizeof(MeshPoint), (void*)offset);
    }

    public void Draw(int first, int count)
    {
        gl.BindVertexArray(layout);
        gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(first * sizeof(int)));
    }

    public override void Dispose()
    {
        gl.DeleteVertexArray(layout);
        gl.DeleteBuffer(points);
        gl.DeleteBuffer(triangles);
    }
}

namespace Desktop;

static class RoomShaders
{
    public const string Vertex = """
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec4 normal; // with its gloss
        layout(location = 2) in vec4 colour; // roots of light, with its glow
        layout(location = 3) in vec2 uv;
        layout(location = 4) in vec2 light;
        uniform mat4 model, view;
        uniform vec3 tint;
        out vec4 vNormal, vColour;
        centroid out vec4 vAt; // in the light, in the pattern
        void main()
        {
            gl_Position = view * (model * vec4(place, 1.0));
            vNormal = vec4(mat3(model) * normal.xyz, normal.w);
            vColour = vec4(colour.rgb * colour.rgb * tint, colour.a);
            vAt = vec4(light, uv);
        }
        """;

    const string Start = """
        in vec4 vNormal, vColour;
        centroid in vec4 vAt;
        uniform sampler2D pattern, lights;
        uniform vec3 toEye, halfway;
        uniform float highlight, sharpness;
        out vec4 seen;
        void show(vec3 c)
        {
            vec3 n = normalize(vNormal.xyz);
            vec2 light = texture(lights, vAt.xy).rg * 1.1;
            light *= light;
            float sheen = max(dot(n, halfway), 0.0), rim = 1.0 - max(dot(n, toEye), 0.0);
            sheen *= sheen; sheen *= sheen;
            float s8 = sheen * sheen, s16 = s8 * s8;
            sheen *= s16 * s16; // to the 36th
            rim *= rim; rim *= rim;
            vec3 sun = vec3(0.848, 0.744, 0.592) * light.x, sky = vec3(0.4884, 0.518, 0.703) * light.y, ground = vec3(0.3, 0.25, 0.22) * (1.2 - n.y * 0.7);
            vec3 lit = c * (sun + sky + ground + vColour.a) + sheen * vNormal.w * (light.x > 0.02 ? 1.0 : 0.2) + rim * 0.176 * light.y + highlight;
            lit = min(lit, 4.0);
            lit = pow(lit * 1.3 / (1.0 + lit * 0.26), vec3(1.0 / 2.2));
            float grey = dot(lit, vec3(0.3, 0.59, 0.11));
            seen = vec4(clamp(mix(vec3(grey), lit, 1.12), 0.0, 1.0), 1.0);
        }
        """;

    // Without a graphics card both sides of an if are worked out, so patterned surfaces have a shader of their own.
    public const string Plain = Start + "void main() { show(vColour.rgb); }";
    public const string Patterned = Start + "void main() { vec3 p = texture(pattern, vAt.zw, sharpness).rgb; show(vColour.rgb * p * p); }";

    /// <summary>One triangle that covers everything.</summary>
    public const string Everywhere = """
        out vec2 at;
        void main()
        {
            at = vec2(gl_VertexID == 1 ? 2.0 : 0.0, gl_VertexID == 2 ? 2.0 : 0.0);
            gl_Position = vec4(at * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    public const string Copy = "in vec2 at; uniform sampler2D picture; out vec4 seen; void main() { seen = texture(picture, at); }";

    public const string GlowVertex = """
        uniform vec4 place;
        out vec2 at;
        void main()
        {
            at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0 - 1.0;
            gl_Position = vec4(place.xy + at * place.zw, 0.0, 1.0);
        }
        """;

    public const string Glow = "in vec2 at; uniform vec3 colour; out vec4 seen; void main() { seen = vec4(colour * max(1.0 - length(at), 0.0), 0.0); }";
}

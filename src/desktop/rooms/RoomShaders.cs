namespace Desktop;

static class RoomShaders
{
    /// <summary>Before the others: shine and rim are worked out for each point only, which is enough for a picture that moves.</summary>
    public const string Quick = "#define QUICK\n";

    /// <summary>Before the vertex shader of surfaces that change their pattern.</summary>
    public const string Changes = "#define CHANGES\n";

    public const string Vertex = """
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec4 normal; // with its gloss
        layout(location = 2) in vec4 colour; // roots of light, with its glow
        layout(location = 3) in vec2 uv;
        layout(location = 4) in vec2 light;
        uniform mat4 model, view;
        uniform vec3 tint, toEye, halfway;
        out vec4 vNormal, vColour;
        centroid out vec4 vAt; // in the light, in the pattern
        #ifdef CHANGES
        uniform vec4 edge;
        out float beyond;
        #endif
        """ + Shine + """
        void main()
        {
            gl_Position = view * (model * vec4(place, 1.0));
            vec3 n = mat3(model) * normal.xyz;
            vColour = vec4(colour.rgb * colour.rgb * tint, colour.a);
            vAt = vec4(light, uv);
        #ifdef CHANGES
            beyond = dot(edge, model * vec4(place, 1.0));
        #endif
        #ifdef QUICK
            n = normalize(n);
            vNormal = vec4(shine(n, normal.w), n.y, 0.0);
        #else
            vNormal = vec4(n, normal.w);
        #endif
        }
        """;

    /// <summary>What the sun adds to glossy things, and the sky to their rims.</summary>
    const string Shine = """

        vec2 shine(vec3 n, float gloss)
        {
            float sheen = max(dot(n, halfway), 0.0), rim = 1.0 - max(dot(n, toEye), 0.0);
            sheen *= sheen; sheen *= sheen;
            float s8 = sheen * sheen, s16 = s8 * s8;
            rim *= rim;
            return vec2(sheen * s16 * s16 * gloss, rim * rim * 0.176); // to the 36th, to the 4th
        }

        """;

    const string Start = """
        in vec4 vNormal, vColour;
        centroid in vec4 vAt;
        uniform sampler2D pattern, lights;
        uniform vec3 toEye, halfway;
        uniform float highlight, sharpness;
        out vec4 seen;
        """ + Shine + """
        void show(vec3 c)
        {
        #ifdef QUICK
            vec3 n = vNormal.xyz; // shine, rim, how much it looks up
        #else
            vec3 n = normalize(vNormal.xyz);
            n = vec3(shine(n, vNormal.w), n.y);
        #endif
            vec2 light = texture(lights, vAt.xy).rg * 1.1;
            light *= light;
            vec3 sun = vec3(0.848, 0.744, 0.592) * light.x, sky = vec3(0.4884, 0.518, 0.703) * light.y, ground = vec3(0.3, 0.25, 0.22) * (1.2 - n.z * 0.7);
            vec3 lit = c * (sun + sky + ground + vColour.a) + n.x * (light.x > 0.02 ? 1.0 : 0.2) + n.y * light.y + highlight;
            lit = min(lit, 4.0);
            // The 2.2nd root, nearly: a tenth of all the work would go into the exact one.
            vec3 root = sqrt(lit * 1.3 / (1.0 + lit * 0.26));
            lit = root * (1.2859 - root * (0.7609 - root * (0.7786 - root * 0.3003)));
            float grey = dot(lit, vec3(0.3, 0.59, 0.11));
            seen = vec4(clamp(mix(vec3(grey), lit, 1.12), 0.0, 1.0), 1.0);
        }

        """;

    // Without a graphics card both sides of an if are worked out, so patterned surfaces have a shader of their own.
    public const string Plain = Start + "void main() { show(vColour.rgb); }";
    public const string Patterned = Start + "void main() { vec3 p = texture(pattern, vAt.zw, sharpness).rgb; show(vColour.rgb * p * p); }";

    /// <summary>The edge is a little wavy, as brooms and brushes leave it.</summary>
    public const string Changing = "in float beyond; uniform sampler2D former;" + Start + """
        void main()
        {
            float wavy = beyond + sin(vAt.z * 13.0) * 0.09 + sin(vAt.w * 17.0 + vAt.z * 5.0) * 0.07;
            vec3 p = mix(texture(pattern, vAt.zw, sharpness).rgb, texture(former, vAt.zw, sharpness).rgb, smoothstep(-0.03, 0.03, wavy));
            show(vColour.rgb * p * p);
        }
        """;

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

namespace Desktop;

static class Shaders
{
    public const string Quad = """
        layout(location = 0) in vec4 place;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 tint;
        layout(location = 3) in vec4 flash;
        out vec2 at;
        out vec4 colour;
        flat out vec4 cover;
        out vec4 spot;
        void main() { at = uv; colour = tint; cover = flash; gl_Position = spot = place; }
        """;

    const string Start = """
        in vec2 at;
        in vec4 colour;
        flat in vec4 cover;
        uniform sampler2D image;
        out vec4 seen;
        vec4 paint()
        {
            vec4 own = texture(image, at);
            vec4 tinted = own * colour;
            return vec4(tinted.rgb * (1.0 - cover.a) + cover.rgb * own.a * colour.a, tinted.a);
        }
        """;

    // Where the processor draws, this takes a third of the time.
    public const string Plain = """
        in vec2 at;
        uniform sampler2D image;
        out vec4 seen;
        void main() { seen = texture(image, at); }
        """;

    public const string Tinted = Start + "void main() { seen = paint(); }";

    public const string Masked = Start + """
        in vec4 spot;
        uniform sampler2D mask;
        uniform float outside;
        // Mesa turns gl_FragCoord over in a target if the window was drawn before.
        void main() { seen = paint() * abs(outside - texture(mask, spot.xy / spot.w / 2.0 + 0.5).a); }
        """;
}

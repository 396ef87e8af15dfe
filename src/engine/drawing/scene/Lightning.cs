using System.Numerics;

namespace Engine;

/// <summary>Bolts between two places of the world. Each strikes after a delay of its own, flickers and fades.</summary>
public sealed class Lightning : Renderer
{
    const int Knots = 17;
    const float ChangeEvery = .05f;

    struct Bolt
    {
        public Vector2 From, To;
        public float Delay, Age, Changed;
        public int Shape;
    }

    readonly List<Bolt> bolts = [];
    readonly Knot[] knots = new Knot[Knots];
    readonly Generator shape = new(0);

    public Colour GlowTint { get; set; } = "#9be8ff";
    public Colour BoltTint { get; set; } = Colour.White;
    public Spread Delay { get; set; }
    public Spread Life { get; set; } = (.25f, .4f);
    public float Width { get; set; } = .12f;

    /// <summary>How far it strays, as a part of its length.</summary>
    public float Stray { get; set; } = .12f;

    public bool IsAlive => bolts.Count > 0;

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Object.Position, default);
            foreach (var bolt in bolts) bounds = bounds.With(Bounds.Between(new(Vector2.Min(bolt.From, bolt.To), 0), new(Vector2.Max(bolt.From, bolt.To), 0)));
            return bounds;
        }
    }

    public void Strike(Vector3 from, Vector3 to, int count = 1)
    {
        for (int i = 0; i < count; i++)
            bolts.Add(new() { From = new(from.X, from.Y), To = new(to.X, to.Y), Delay = Delay.Pick(), Age = -Life.Pick(), Shape = Random.Looks.Range(0, int.MaxValue) });
    }

    public void Clear() => bolts.Clear();

    protected internal override void OnDisabled() => Clear();

    protected internal override void OnLateUpdate()
    {
        for (int i = bolts.Count - 1; i >= 0; i--)
        {
            var bolt = bolts[i];
            if (bolt.Delay > 0) bolt.Delay -= Time.Delta;
            else bolt.Age += Time.Delta;
            bolt.Changed += Time.Delta;
            if (bolt.Changed > ChangeEvery) (bolt.Changed, bolt.Shape) = (0, bolt.Shape + 1);
            if (bolt.Age >= 0) bolts.RemoveAt(i);
            else bolts[i] = bolt;
        }
    }

    internal override void Draw(Brush brush)
    {
        var place = Matrix4x4.CreateTranslation(0, 0, Object.Position.Z);
        foreach (var bolt in bolts)
        {
            if (bolt.Delay > 0) continue;
            float alpha = Math.Clamp(-bolt.Age / .15f, 0, 1);
            Shape(bolt, Width * 4, GlowTint.WithAlpha(GlowTint.A * alpha * .6f));
            brush.Strip(place, knots, 1);
            Shape(bolt, Width, BoltTint.WithAlpha(BoltTint.A * alpha));
            brush.Strip(place, knots);
        }
    }

    // The middle strays first, then the middles of both halves by half as much, and so on.
    void Shape(in Bolt bolt, float width, Colour tint)
    {
        shape.Seed(bolt.Shape);
        var across = new Vector2(bolt.From.Y - bolt.To.Y, bolt.To.X - bolt.From.X) * Stray;
        Set(0, bolt.From);
        Set(Knots - 1, bolt.To);
        float stray = 1;
        for (int step = Knots - 1; step > 1; step /= 2, stray /= 2)
            for (int i = step / 2; i < Knots; i += step)
                Set(i, (knots[i - step / 2].At + knots[i + step / 2].At) / 2 + across * shape.Range(-stray, stray));

        void Set(int i, Vector2 at) => knots[i] = new(at, width * (i is 0 or Knots - 1 ? .4f : 1), tint);
    }
}

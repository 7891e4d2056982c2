/*
 * Decides how many specks are born in each step and gives them their first state. Animate calls
 * Emit after Age, so newcomers start at age 0; Emit splits the step at the end of each round,
 * Release counts what is due, and Spawn appends to the living at the front of the array. The
 * random draws all come from Next, which advances the seed.
 */
namespace Engine;

/// <summary>When specks come, where they begin and how they leave.</summary>
public partial class Particles
{
    private void Emit(float passed)
    {
        // Begins before 0, because Release leaves out its lower end and a burst at time 0 would be
        // lost.
        float from = starts ? -1 : time;
        time += passed;
        while (true)
        {
            Release(from, Math.Min(time, Duration));
            if (time < Duration) return;
            // Without a length the time would never shrink, and the loop would not end.
            if (!Loop || Duration <= 0)
            {
                emits = false;
                return;
            }
            time -= Duration;
            from = -1;
        }
    }

    private void Release(float from, float to)
    {
        if (to < 0) return;
        if (Bursts is not null)
            foreach (var burst in Bursts.Keys)
                if (burst.Time > from && burst.Time <= to) Spawn((int)burst.Value);
        // The delay doesn't count. Fractions carry over: at 0.16 a frame the seventh frame reaches
        // 1.12, releases one and keeps 0.12.
        owed += Rate * (to - Math.Max(from, 0));
        Spawn((int)owed);
        owed -= (int)owed;
    }

    private void Spawn(int number)
    {
        number = Math.Min(number, Most - living);
        if (number <= 0) return;
        // At least doubles, to resize seldom, but stays within Most.
        if (living + number > specks.Length) Array.Resize(ref specks, Math.Min(Most, Math.Max(living + number, specks.Length * 2)));
        for (int i = 0; i < number; i++)
        {
            var way = Direction();
            var place = Vec3.Scale(InBall(), Extent);
            float scale = 1;
            if (InWorld)
            {
                (place, way, scale) = (Transform.ToWorld(place), Transform.ToWorldDirection(way), MathF.Abs(Transform.WorldScale.Y));
            }
            // The least life keeps the share Age / Life from dividing by 0.
            specks[living++] = new Speck
            {
                Place = place, Flight = way * (Between(Launch) * scale), Life = Math.Max(0.01f, Between(Life)),
                Size = StartSize * Between(Sizes) * scale, Spin = Between(Spin), Turn = Spin.X == Spin.Y && Spin.X == 0 ? 0 : Next() * 360,
            };
        }
    }

    /// <summary>
    /// An even draw of the height spreads the directions evenly over the cap of a sphere; a Spread
    /// of 90 gives heights from 1 to 0.
    /// </summary>
    private Vec3 Direction()
    {
        float turn = Next() * 2 * MathF.PI, height = Maths.LerpFree(1, MathF.Cos(Math.Min(Spread, 180) * Maths.Radians), Next());
        float wide = MathF.Sqrt(Math.Max(0, 1 - height * height));
        return new(wide * MathF.Cos(turn), height, wide * MathF.Sin(turn));
    }

    /// <summary>
    /// Draws from a cube until a point falls into the ball, which keeps the density even.
    /// </summary>
    private Vec3 InBall()
    {
        if (Extent.LengthSquared == 0) return Vec3.Zero;
        while (true)
        {
            var p = new Vec3(Next() * 2 - 1, Next() * 2 - 1, Next() * 2 - 1);
            if (p.LengthSquared <= 1) return p;
        }
    }

    private float Between(Vec2 range) => range.X + (range.Y - range.X) * Next();

    /// <summary>A source of its own, begun by one draw for each play.</summary>
    private float Next()
    {
        // A seed of 0 would stay 0 for good; Begin draws from 1 up.
        seed ^= seed << 13;
        seed ^= seed >> 17;
        seed ^= seed << 5;
        // The upper 24 bits over 2 to the 24th: from 0 to just below 1.
        return (seed >> 8) / 16777216f;
    }
}

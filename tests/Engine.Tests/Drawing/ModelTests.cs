namespace Engine.Tests;

public class ModelTests : EngineTest
{
    private const string Bones = """
        model Body
        mirror L R
        bone "Trunk" at 0 1 0
        bone "L Arm" in "Trunk" at -0.2 0.4 0
        bone "L Hand" in "L Arm" at -0.5 0 0

        """;

    [Theory]
    [InlineData("""loft sides 6 "Trunk" 0 0 0 0.1 0.2 "Trunk" 0 0.5 0.1 0.2 0.1""")]
    [InlineData("""loft sides 5 "L Arm" 0 0 0 0.1 0.1 "L Hand" 0 0 0 0.05 0.08 "L Hand" -0.2 0 0 0 0""")]
    [InlineData("""loft sides 4 "Trunk" 0 0 -0.4 0.1 0.1 "Trunk" 0 0 0.4 0.05 0.05""")]
    [InlineData("""tube "L Arm" to "L Hand" radius 0.05 0.04 sides 7 colour 7A4B26""")]
    [InlineData("""box "L Arm" size 0.3 0.2 0.1 top 0.5 0.2 at 0 0.1 0 turn 20 30 40""")]
    [InlineData("""ball "Trunk" size 0.3 0.2 0.1 at 0.1 0 0 sides 7""")]
    [InlineData("""plate "L Hand" points 0 0 0.3 0 0.3 0.3 0.2 0.3 0.15 0.1 0.1 0.3 0 0.3 thick 0.02 turn 0 90 0""")]
    [InlineData("""loft sides 5 curve 3 Trunk 0 0 0 0.1 0.1  0 0.4 0.1 0.08 0.08  0 0.5 0.5 0 0""" + "\nrough 0.01")]
    [InlineData("both ball Trunk radius 0.01 at -0.5 0 0\nfur count 9 size 0.4 0.1 lies 0 -1 0")]
    [InlineData("loft sides 6 Trunk 0 0 0 0.1 0.1  0 0.4 0 0 0\nstripes FF0000")]
    public void Shapes_are_closed_and_seen_from_outside(string shape)
    {
        var mesh = new ModelText(Bones + shape).Get<Mesh>("Body");
        var edges = new Dictionary<(Vec3, Vec3), int>();
        float volume = 0;
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (Corner(i), Corner(i + 1), Corner(i + 2));
            volume += Vec3.Dot(a, Vec3.Cross(b, c)) / 6;
            foreach (var edge in ((Vec3, Vec3)[])[(a, b), (b, c), (c, a)])
                if (edge.Item1 != edge.Item2 && !edges.Remove((edge.Item2, edge.Item1))) edges[edge] = i;
        }
        Assert.True(volume > 1e-5f, $"volume {volume}");
        Assert.Empty(edges);

        Vec3 Corner(int i) => mesh.Points[mesh.Triangles[i]];
    }

    [Fact]
    public void Stripes_colour_every_other_side_and_no_lid()
    {
        var mesh = new ModelText(Bones + "loft sides 6 colour 0000FF Trunk 0 0 0 0.1 0.1  0 0.4 0 0 0\nstripes FF0000").Get<Mesh>("Body");
        var red = mesh.Triangles.Chunk(3).Where(face => Array.TrueForAll(face, corner => mesh.Colours[corner].R > 0.9f)).ToList();
        Assert.Equal(3, red.Count);
        Assert.All(red, face => Assert.Contains(face, corner => mesh.Points[corner].Y > face.Min(other => mesh.Points[other].Y)));
    }

    [Fact]
    public void What_hangs_on_the_left_is_made_once_more_on_the_right()
    {
        var text = new ModelText(Bones + """
            box "L Hand" size 0.1 0.1 0.1 at -0.1 0 0
            hit "L Hand" ball radius 0.2 name "Collider L Hand" layer 19
            """);
        var mesh = text.Get<Mesh>("Body");
        Assert.Equal(["L Hand", "R Hand"], mesh.BoneNames);
        Assert.Equal(0, mesh.Bounds.Centre.X, 5);
        Assert.Equal(2 * (0.2f + 0.5f + 0.15f), mesh.Bounds.Size.X, 5);

        var body = text.Get<Template>("Body").Copy();
        var other = body.Below<SphereCollider>()!.Owner.Name == "Collider L Hand"
            ? body.AllBelow<SphereCollider>()[1]
            : body.Below<SphereCollider>()!;
        Assert.Equal("Collider R Hand", other.Owner.Name);
        Assert.InRange(Vec3.Distance(new Vec3(0.7f, 1.4f), other.Transform.Position), 0, 1e-5f);
        Assert.Equal(19, other.Owner.Layer);
    }

    [Fact]
    public void A_model_like_another_takes_its_shapes_to_other_bones_in_other_colours()
    {
        var text = new ModelText(Bones + """
            model Small like Body size 0.5
            model Glove on Body
            tone leather 804020
            box "L Hand" size 0.2 0.2 0.2 colour leather
            model SmallGlove on Small like Glove size 0.5
            tone leather 102030
            """);
        var (large, small) = (text.Get<Mesh>("Glove"), text.Get<Mesh>("SmallGlove"));
        Assert.Empty(text.Faults);
        Assert.Equal(large.Bounds.Centre * 0.5f, small.Bounds.Centre);
        Assert.Equal(large.Bounds.Size * 0.5f, small.Bounds.Size);
        Assert.Equal(Colour.Parse("102030"), small.Colours[0]);
    }

    [Fact]
    public void A_model_that_is_put_can_wear_other_colours_and_a_round_leaves_its_gap_free()
    {
        var text = new ModelText("""
            model Post
            tone wood 804020
            box size 1 1 1 colour wood
            model Fence
            tone paint 2040FF
            put Post tone wood paint
            put Post at 5 0 0
            model Ring
            round Post times 12 radius 20 open 70
            model Fronts
            round Post times 12 radius 20 open 70 seen 15
            """);
        Assert.Empty(text.Faults);
        Assert.Equal([Colour.Parse("2040FF"), Colour.Parse("804020")], text.Get<Mesh>("Fence").Colours.Distinct());
        var ring = text.Get<Mesh>("Ring");
        Assert.Equal(9 * 12 * 3, ring.Triangles.Length);
        Assert.True(ring.Points.Max(point => point.Z) < 11);
        // Without their backs and undersides.
        Assert.Equal(9 * 8 * 3, text.Get<Mesh>("Fronts").Triangles.Length);
    }

    [Theory]
    [InlineData("""box "Leg" size 1 1 1""", "there is no bone 'Leg'")]
    [InlineData("""box "Trunk" size 1 1""", "size is missing")]
    [InlineData("""loft sides 6 "Trunk" 0 0 0 1 1""", "two rings")]
    [InlineData("""plate "Trunk" points 0 0 1 1 1 0 0 1""", "crosses itself")]
    [InlineData("""cone "Trunk" 1""", "there is no shape 'cone'")]
    [InlineData("""ball "Trunk" radius 1 colour red""", "'red' is no colour")]
    [InlineData("""material shader=Glass""", "there is no shader 'Glass'")]
    public void Faults_name_file_and_line(string line, string fault)
    {
        var text = new ModelText(Bones + line + "\nmodel Whole\nbox size 1 1 1");
        Assert.StartsWith("test.model(6): ", Assert.Single(text.Faults));
        Assert.Contains(fault, text.Faults[0]);
        Assert.NotNull(text.Get<Mesh>("Whole"));
    }
}

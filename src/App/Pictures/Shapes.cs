/*
 * Draws geometric figures and base-ten blocks whose measures follow from their texts or counts.
 * Each figure reports its Size and then draws from (0, 0) at the upper left, with y growing
 * downwards. Size and Draw repeat the same widths, gaps and strips, so a change to one needs the
 * same change in the other, or parts will overlap or leave the picture.
 */
namespace Vantoq.App;

/// <summary>A rectangle, a "long" one or a "square", with its measures.</summary>
sealed class RectangleFigure(string width, string height, string shape, string inside) : Figure
{
    const double Measures = 90;
    /// <summary>
    /// A height text up to 60 wide keeps the strip at 90; beyond that the strip is the text and 30
    /// more, so 100 gives 130.
    /// </summary>
    double Side => Measures + Math.Max(0, WidthOf(height) - Measures + 30);
    Vec Body => shape switch { "square" => (330, 330), "long" => (525, 210), _ => (520, 300) };

    public override Vec Size => (Body.X + (height == "" ? 0 : Side + 10), Body.Y + (width == "" ? 0 : Measures));
    public override void Draw(ICanvas canvas)
    {
        // The inset of 4 on each side keeps the outer half of the thick outline within Body.
        canvas.Rectangle((4, 4), Body - (8, 8), "#CFE6F2", Colours.Blue, 7, 4);
        Write(canvas, inside, Body * .5, 56, bold: true, room: Body.X - 40);
        if (width != "") Write(canvas, width, (Body.X / 2, Body.Y + Measures / 2), bold: true);
        if (height != "") Write(canvas, height, (Body.X + Side / 2, Body.Y / 2), bold: true);
    }
}

/// <summary>A square without one of its corners, with a text at each of the six sides: clockwise, beginning at the top.</summary>
sealed class CornerFigure(List<string> sides) : Figure
{
    const double Side = 420, Arm = 150, Height = 84;
    /// <summary>Beside the figure, for the texts of its left and right sides.</summary>
    double Margin => 30 + Math.Max(WidthOf(sides[3]), WidthOf(sides[5]));

    public override Vec Size => (Side + 2 * Margin, Side + 2 * Height);
    public override void Draw(ICanvas canvas)
    {
        Vec corner = (Margin, Height);
        // Clockwise from the upper left, with the upper right corner cut out. The side of text i
        // runs from point i to the next one.
        Vec[] points = [(0, 0), (Arm, 0), (Arm, Side - Arm), (Side, Side - Arm), (Side, Side), (0, Side)];
        canvas.Polygon([.. points.Select(point => corner + point)], "#CFE6F2", Colours.Blue, 7);
        // In the order of the sides, so there must be six texts. The second begins 20 to the right
        // of the inner upright side, in the space of the missing corner; the fourth and sixth are
        // centred in the margins.
        Vec[] places =
        [
            (Arm / 2, -Height / 2), (Arm + 20 + WidthOf(sides[1]) / 2, 60), ((Arm + Side) / 2, Side - Arm - Height / 2),
            (Side + Margin / 2, Side - Arm / 2), (Side / 2, Side + Height / 2), (-Margin / 2, Side / 2),
        ];
        for (int i = 0; i < places.Length; i++) Write(canvas, sides[i], corner + places[i], bold: true);
    }
}

/// <summary>A regular figure with a text at each side, beginning at the top or the upper right.</summary>
sealed class PolygonFigure(List<string> sides) : Figure
{
    const double Radius = 210;
    /// <summary>
    /// Taken on both sides for the widest text, which keeps the polygon in the middle.
    /// </summary>
    double Room => 40 + sides.Max(side => WidthOf(side));

    public override Vec Size => (2 * (Radius + Room), 2 * Radius + 170);
    public override void Draw(ICanvas canvas)
    {
        var centre = Size * .5;
        var points = Enumerable.Range(0, sides.Count).Select(i => Corner(i, Radius) + centre).ToArray();
        canvas.Polygon(points, "#CFE6F2", Colours.Blue, 7);
        for (int i = 0; i < sides.Count; i++)
        {
            // The middle of the side on a circle of radius 1. Corner needs no wrapping for i + 1,
            // as a full turn leads back to the first corner.
            var middle = (Corner(i, 1) + Corner(i + 1, 1)) * .5;
            var outward = middle * (1 / middle.Length);
            // Moves the text out by 34 and by as much of its half width as the side faces
            // sideways: a text 100 wide moves 84 at a side facing right, but only 34 at the top.
            Write(canvas, sides[i], centre + middle * Radius + outward * (34 + Math.Abs(outward.X) * WidthOf(sides[i]) / 2), bold: true);
        }
    }
    /// <summary>An even number of sides stands on a flat one.</summary>
    Vec Corner(int i, double radius)
    {
        // Angles run clockwise from the top. Three sides begin with a corner at 0°; four begin at
        // -45°, so their first side lies flat at the top.
        var (sin, cos) = Math.SinCos((i + (sides.Count % 2 == 0 ? -.5 : 0)) * 2 * Math.PI / sides.Count);
        return (sin * radius, -cos * radius);
    }
}

/// <summary>Shapes cut into equal parts, some of them shaded, each with a text below if it has one.</summary>
sealed class FractionFigures(PictureEntry entry) : Figure
{
    const double Side = 300, Gap = 60, TextHeight = 120;
    /// <summary>
    /// Read while the figure is built, so a wrong entry fails before Size or Draw is asked for. An
    /// entry without "shapes" is itself the only shape.
    /// </summary>
    readonly List<Shape> shapes = [.. entry.Has("shapes") ? entry.Parts("shapes").Select(Read) : [Read(entry)]];
    sealed record Shape(string Kind, int Parts, int Shaded, int Across, string Text);

    static Shape Read(PictureEntry e)
    {
        var across = e.Whole("columns", 0, 20);
        // Columns take precedence over "parts": 3 columns and 2 rows make 6 parts. Across stays 0
        // without columns, which lets Cells choose.
        int parts = across > 0 ? across * e.Whole("rows", 1, 20) : e.Whole("parts", most: 100), shaded = e.Whole("shaded", e.Values.Choice.Count ?? 0, 100);
        // Cells divides by a number that comes from the parts, so there must be at least one.
        if (parts < 1 || shaded > parts) throw new FormatException($"{shaded} of {parts} parts can't be shaded");
        return new(e.Text("shape", "circle"), parts, shaded, across, e.Text("text", ""));
    }
    static double Width(Shape shape) => shape.Kind == "bar" ? 2 * Side : Side;

    /// <summary>
    /// One shape with a text is enough to reserve the strip below for all.
    /// </summary>
    public override Vec Size => (shapes.Sum(Width) + Gap * (shapes.Count - 1), Side + (shapes.Any(shape => shape.Text != "") ? TextHeight : 0));
    public override void Draw(ICanvas canvas)
    {
        var x = 0.0;
        foreach (var shape in shapes)
        {
            if (shape.Kind == "circle") Circle(canvas, shape, (x + Side / 2, Side / 2)); else Cells(canvas, shape, (x, 0));
            Write(canvas, shape.Text, (x + Width(shape) / 2, Side + TextHeight / 2), 56, bold: true);
            x += Width(shape) + Gap;
        }
    }
    static void Circle(ICanvas canvas, Shape shape, Vec centre)
    {
        Vec radii = (Side / 2 - 5, Side / 2 - 5);
        for (int i = 0; i < shape.Parts; i++) canvas.Slice(centre, radii, 360.0 * i / shape.Parts, 360.0 / shape.Parts, Ground(shape, i), Colours.Text, Line);
    }
    static void Cells(ICanvas canvas, Shape shape, Vec corner)
    {
        // A bar has all its parts in one row. Other shapes without columns come close to a square:
        // 7 parts give 3 across and, rounded up, 3 down, with the last row unfinished.
        var across = shape.Kind == "bar" ? shape.Parts : shape.Across > 0 ? shape.Across : (int)Math.Ceiling(Math.Sqrt(shape.Parts));
        var down = (shape.Parts + across - 1) / across;
        Vec room = shape.Kind == "bar" ? (2 * Side, Side * .45) : (Side, Side), cell = ((room.X - 8) / across, (room.Y - 8) / down);
        // A bar is only 135 high, so it starts 82.5 lower to stand in the middle of the 300 that
        // other shapes fill.
        var top = shape.Kind == "bar" ? (Side - room.Y) / 2 : 0;
        for (int i = 0; i < shape.Parts; i++) canvas.Rectangle(corner + (4 + i % across * cell.X, 4 + top + i / across * cell.Y), cell, Ground(shape, i), Colours.Text, Line);
    }
    /// <summary>
    /// The shaded parts are the first ones in drawing order, so they lie together.
    /// </summary>
    static string Ground(Shape shape, int part) => part < shape.Shaded ? Colours.Orange : Colours.Card;
}

/// <summary>Base-ten blocks: cubes of a thousand, squares of a hundred, rods of ten, single ones.</summary>
sealed class BlocksFigure(int thousands, int hundreds, int tens, int ones) : Figure
{
    const double Unit = 20, Gap = 22, Depth = 46;
    /// <summary>
    /// The place in this list is the kind that Across, Down, RowHeight and Draw go by: 0 for
    /// thousands to 3 for ones. A new order must be carried into all of them.
    /// </summary>
    readonly List<(int Count, double Width, Action<ICanvas, Vec> Draw)> blocks =
    [
        (thousands, 10 * Unit + Depth, Cube), (hundreds, 10 * Unit, (canvas, at) => Cells(canvas, at, 10, 10, "#BFE3CD")),
        (tens, Unit, (canvas, at) => Cells(canvas, at, 1, 10, "#FBD9A8")), (ones, Unit * 1.2, (canvas, at) => Cells(canvas, at, 1, 1, "#F6B8C9")),
    ];

    /// <summary>Five blocks of a kind stand side by side, then a new row begins; ones stand in columns of five.</summary>
    static int Across(int kind, int count) => kind == 3 ? (count + 4) / 5 : kind == 2 ? count : Math.Min(count, 3);
    /// <summary>
    /// Four hundreds stand three across and so two down; tens stay in one row. The test for 0 comes
    /// before the division, as Across is 0 then too.
    /// </summary>
    static int Down(int kind, int count) => kind == 3 ? Math.Min(5, count) : count == 0 ? 0 : (count + Across(kind, count) - 1) / Across(kind, count);
    /// <summary>
    /// Five ones take 5 * 38 = 190, so a full column is no higher than a rod of 200.
    /// </summary>
    static double RowHeight(int kind) => kind == 3 ? Unit * 1.9 : 10 * Unit + (kind == 0 ? Depth : 0) + Gap;

    /// <summary>
    /// Adds up the same steps as x in Draw: a gap after each block and another after each kind.
    /// Kinds without blocks take no room.
    /// </summary>
    public override Vec Size => (Enumerable.Range(0, 4).Where(k => blocks[k].Count > 0).Sum(k => Across(k, blocks[k].Count) * (blocks[k].Width + Gap) + Gap),
        Math.Max(10 * Unit, Enumerable.Range(0, 4).Max(k => Down(k, blocks[k].Count) * RowHeight(k))) + 10);
    public override void Draw(ICanvas canvas)
    {
        var x = 0.0;
        for (int kind = 0; kind < 4; kind++)
        {
            var (count, width, draw) = blocks[kind];
            if (count == 0) continue;
            var across = Across(kind, count);
            // Ones fill a column before the next begins: the eighth, with i = 7, stands in column
            // 1 and row 2. Other kinds fill rows first.
            for (int i = 0; i < count; i++)
                draw(canvas, kind == 3 ? (x + i / 5 * (width + Gap), 5 + i % 5 * RowHeight(3)) : (x + i % across * (width + Gap), 5 + i / across * RowHeight(kind)));
            x += across * (width + Gap) + Gap;
        }
    }

    static void Cells(ICanvas canvas, Vec at, int across, int down, string colour)
    {
        canvas.Rectangle(at, (across * Unit, down * Unit), colour, Colours.Text, 3);
        // Starts at 1, as the rectangle has already drawn the outer edges.
        for (int i = 1; i < across; i++) canvas.Line(at + (i * Unit, 0), at + (i * Unit, down * Unit), Colours.Text, 1.5);
        for (int i = 1; i < down; i++) canvas.Line(at + (0, i * Unit), at + (across * Unit, i * Unit), Colours.Text, 1.5);
    }
    static void Cube(ICanvas canvas, Vec at)
    {
        const double side = 10 * Unit;
        // The position is the upper left of the whole drawing; the front face lies 46 lower to
        // leave room for the top face, and the right face leans 46 beyond it.
        Vec front = at + (0, Depth);
        canvas.Polygon([front, at + (Depth, 0), at + (side + Depth, 0), front + (side, 0)], "#DCEBF6", Colours.Text, 3);
        canvas.Polygon([front + (side, 0), at + (side + Depth, 0), at + (side + Depth, side), front + (side, side)], "#A9CBE2", Colours.Text, 3);
        Cells(canvas, front, 10, 10, "#C4DDEE");
    }
}

/*
 * Turns a picture entry into shapes cut into equal parts, set side by side. Of reads either a list
 * of shapes or the entry itself as the only one, and Read checks the counts before a Shape is
 * made. Draw moves along by the widths that Size adds up, and sends a circle to slices and any
 * other kind to cells; Ground shades the first parts in order.
 */
namespace Vantoq.App;

/// <summary>Shapes cut into equal parts, some of them shaded, each with a text below if it has one.</summary>
sealed class FractionFigures(List<FractionFigures.Shape> shapes) : Figure
{
    const double Side = 300, Gap = 60, TextHeight = 120;
    /// <summary>A circle, a bar, or a grid, which may have a number of columns.</summary>
    public sealed record Shape(string Kind, int Parts, int Shaded, int Across = 0, string Text = "");

    public static FractionFigures Of(PictureEntry entry) => new([.. entry.Has("shapes") ? entry.Parts("shapes").Select(Read) : [Read(entry)]]);

    static Shape Read(PictureEntry e)
    {
        var across = e.Whole("columns", 0, 20);
        // A number of columns overrules "parts": 3 columns and 4 rows make 12.
        int parts = across > 0 ? across * e.Whole("rows", 1, 20) : e.Whole("parts", most: 100), shaded = e.Whole("shaded", e.Values.Choice.Count ?? 0, 100);
        if (parts < 1 || shaded > parts) throw new FormatException($"{shaded} of {parts} parts can't be shaded");
        return new(e.Text("shape", "circle"), parts, shaded, across, e.Text("text", ""));
    }
    static double Width(Shape shape) => shape.Kind == "bar" ? 2 * Side : Side;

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
        // A grid without columns is made nearly square: 10 parts give 4 across and 3 down, the
        // last row holding 2.
        var across = shape.Kind == "bar" ? shape.Parts : shape.Across > 0 ? shape.Across : (int)Math.Ceiling(Math.Sqrt(shape.Parts));
        var down = (shape.Parts + across - 1) / across;
        // Taking 8 off leaves 4 free at each edge for the outline.
        Vec room = shape.Kind == "bar" ? (2 * Side, Side * .45) : (Side, Side), cell = ((room.X - 8) / across, (room.Y - 8) / down);
        // A bar is 135 high, so 82.5 above it puts it level with the middle of the circles.
        var top = shape.Kind == "bar" ? (Side - room.Y) / 2 : 0;
        for (int i = 0; i < shape.Parts; i++)
            canvas.Rectangle(corner + (4 + i % across * cell.X, 4 + top + i / across * cell.Y), cell, Ground(shape, i), Colours.Text, Line);
    }
    static string Ground(Shape shape, int part) => part < shape.Shaded ? Colours.Orange : Colours.Card;
}

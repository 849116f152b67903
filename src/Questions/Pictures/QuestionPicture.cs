using System.Text.Json;

namespace Vantoq.Questions;

/// <summary>A picture that shows the values of its question.</summary>
public interface IQuestionFigure
{
    void Show(PictureValues values);
}

/// <summary>
/// The pictures of questions, "qImg_" and a number: each is an entry of the content files, a kind with its parameters,
/// drawn with the values of the question that it stands in.
/// </summary>
public sealed class QuestionPicture : Component, IQuestionFigure
{
    const string Family = "qImg_";

    static readonly Dictionary<string, Func<PictureEntry, Figure>> kinds = new()
    {
        ["scene"] = e => new SceneFigure(e.Texts("things")),
        ["card"] = e => new CardFigure(e.Texts("lines", [.. e.Values.ShownLabels])),
        ["equation"] = e => new EquationFigure(e.Text("text")),
        ["digit"] = e => new DigitFigure(e.Texts("numbers"), e.Numbers("places")),
        ["tagged"] = e => new TaggedFigure(e.Texts("things"), e.Texts("tags", [.. e.Values.ShownLabels]), e.Texts("names", [])),
        ["count"] = e => Sorts(e, [e.Text("thing")], [e.Whole("number", e.Values.Choice.Count, 120)], e.Values.Choice.Row ?? 0),
        ["groups"] = e => new GroupsFigure(
            e.Text("thing"),
            e.Whole("groups", e.Values.Choice.Count, 20),
            e.Whole("each", most: 20),
            e.Text("holder", "")
        ),
        ["sorts"] = e => Sorts(e, e.Texts("things"), e.Wholes("numbers", 60, e.Counts)),
        ["sorted"] = e => new SortedFigure(e.Texts("columns"), e.Texts("rows", []), e.Rows("cells"), e.Whole("missing")),
        ["spinner"] = e => new SpinnerFigure(
            e.Wholes("numbers", e.Has("degrees") ? 360 : 24, e.Counts),
            e.Texts("colours", e.Colours),
            e.Has("sectors") ? e.Wholes("sectors", 99) : null
        )
        {
            InDegrees = e.Has("degrees"),
        },
        ["pictograph"] = e => new PictographFigure(
            e.Text("title", ""),
            e.Texts("names"),
            e.Texts("things"),
            e.Wholes("numbers", 13, e.Counts),
            e.Text("worth", ""),
            e.Colours
        ),
        ["growing"] = e => new GrowingFigure(
            e.Wholes("numbers", 60),
            e.Text("thing", "square"),
            e.Text("name", Terms.Get("figureNumber")),
            e.Whole("row", 0, 20)
        ),
        ["own"] = e => e.Values.Choice.Figures?[e.Whole("number")] ?? throw new FormatException("its question has no figures of its own"),
        ["cubes"] = e => new CubesFigure(Solid(e)),
        ["view"] = e => new CubeViewFigure(Solid(e), SideOf(e, "side"), e.Text("name", "")),
        ["solid"] = SolidOf,
        ["net"] = e =>
            e.Has("squares") ? NetFigure.Squares(e.Texts("squares"))
            : e.Text("shape") == "pyramid" ? NetFigure.Pyramid(e.Whole("sides", most: 10), e.Number("high", 1))
            : NetFigure.Prism(e.Whole("sides", most: 10), e.Number("high", 2)),
        ["paper"] = e => new PaperFigure(
            e.Numbers("x", [0, 10]).ConvertAll(Convert.ToInt32),
            e.Numbers("y", [0, 10]).ConvertAll(Convert.ToInt32),
            e.Text("axes", "no") == "yes",
            e.Parts("shapes").ConvertAll(ShapeOnPaper),
            e.Parts("points").ConvertAll(PointOnPaper)
        )
        {
            Curves = e.Texts("curves", []),
        },
        ["triangle"] = e => AnglesFigure.Of(e.Number("left"), e.Number("right"), e.Texts("angles")),
        ["outline"] = e => new OutlineFigure(
            Places(e, "corners"),
            [.. e.Texts("sides", []).Select((text, i) => new SideText(i, text)).Where(side => side.Text != "")]
        ),
        ["circle"] = e => new CircleFigure(
            e.Parts("lines").ConvertAll(LineInCircle),
            e.Parts("points").ConvertAll(point => (point.Number("at"), point.Text("text"))),
            e.Text("centre", ""),
            [.. e.Numbers("arc", [])],
            [.. e.Numbers("sector", [])]
        ),
        ["venn"] = e => new VennFigure(e.Texts("names"), RowsOf(e, "parts")) { Shaded = e.Texts("shaded", []) },
        ["lines"] = e => new LinesFigure(
            e.Named("points", (list, name) => Places(list, name)[0]),
            [.. e.Texts("lines", []), .. e.Texts("dashed", [])],
            [.. e.Texts("shapes", []), .. e.Texts("holes", [])]
        )
        {
            Dashed = e.Texts("dashed", []),
            Holes = e.Texts("holes", []),
            Angles = TextsByName(e, "angles"),
            Sides = TextsByName(e, "sides"),
            Names = TextsByName(e, "names"),
            Equal = e.Texts("equal", []),
            Parallel = e.Texts("parallel", []),
            EqualAngles = e.Texts("equalAngles", []),
        },
        ["path"] = e => new PathFigure(
            e.Text("path"),
            e.Text("open", "no") == "yes",
            e.Has("coloured") ? NamedColours.Of(e.Colours[0]) : Figure.Plain
        )
        {
            Turn = e.Number("turn", 0),
            Room = e.Has("size") ? Places(e, "size")[0] : (400, 400),
            Texts = e.Parts("texts").ConvertAll(text => (Places(text, "at")[0], text.Text("text"))),
        },
        ["stems"] = e => StemLeafFigure.Of(e.Wholes("values", 99, e.Counts)),
        ["placed"] = e => new PlacedFigure(
            Places(e, "size")[0],
            e.Parts("things").ConvertAll(thing => new PlacedThing(thing.Text("thing"), Places(thing, "at")[0], thing.Number("size")))
        ),
        ["money"] = e => new MoneyFigure(e.Has("coins") ? Coins(e) : e.Wholes("values", 5000), e.Whole("row", 4, 4)),
        ["measured"] = e =>
            e.Has("unit")
                ? new MeasuredFigure(e.Text("thing"), e.Text("unit"), e.Whole("length", most: 20))
                : new StripFigure(e.Text("name", ""), e.Text("thing", ""), e.Whole("length", most: StripFigure.Longest)),
        ["table"] = e => new TableFigure(e.Rows("rows"), e.Text("head", "row"), leftToRight: e.Text("first", "") == "left"),
        ["compare"] = e => new CompareFigure(e.Text("left"), e.Text("right")),
        ["column"] = e => new ColumnFigure(e.Texts("rows"), e.Text("sign"), e.Text("result", "")),
        ["whole"] = e => new WholeFigure(e.Text("total"), e.Texts("parts"), e.Has("sizes") ? e.Numbers("sizes") : null),
        ["pupils"] = e => new PupilsFigure(e.Texts("who"), e.Texts("say"), e.Texts("names", [])),
        ["rectangle"] = e => new RectangleFigure(
            e.Text("width", ""),
            e.Text("height", ""),
            e.Text("shape", "rectangle"),
            e.Text("inside", "")
        )
        {
            Sides = e.Has("sides") && e.Numbers("sides") is [var width, var height] ? (width, height) : null,
        },
        ["polygon"] = e => new PolygonFigure(e.Texts("sides")),
        ["corner"] = e => new CornerFigure(e.Texts("sides")),
        ["fraction"] = e => FractionFigures.Of(e),
        ["line"] = e => new LineFigure(e),
        ["places"] = e => new TableFigure([e.Texts("heads"), e.Texts("digits")], "row", leftToRight: true)
        {
            Above = e.Texts("periods", []),
        },
        ["blocks"] = e => new BlocksFigure(
            e.Whole("thousands", 0, 9),
            e.Whole("hundreds", 0, 9),
            e.Whole("tens", 0, 19),
            e.Whole("ones", 0, 19)
        )
        {
            Crossed = e.Whole("crossed", 0, 19),
        },
        ["clock"] = e => new ClockFigure(e.Number("hour"), e.Number("minute", 0)),
        ["calendar"] = e => new CalendarFigure(e.Whole("month", most: 12) - 1, []),
        ["thermometer"] = e => new ThermometerFigure(e.Number("from"), e.Number("to"), e.Number("value")),
        ["machine"] = e => new MachineFigure(e.Text("in"), e.Text("rule"), e.Text("out")),
        ["steps"] = e => new StepsFigure(e.Texts("texts")),
        ["dials"] = e => new DialFigure(e.Numbers("values", e.Counts), e.Number("step", 1), e.Text("unit", "")),
        ["bars"] = e => new BarsFigure(e.Texts("names"), e.Numbers("values", e.Values.Variables)),
    };

    /// <summary>Points, written as a list of numbers: x and y in turn.</summary>
    static List<Vec> Places(PictureEntry e, string name) => [.. e.Numbers(name).Chunk(2).Select(pair => new Vec(pair[0], pair[1]))];

    static PaperShape ShapeOnPaper(PictureEntry shape) =>
        new(Places(shape, "corners"), NamedColours.Of(shape.Text("colour", "blue")), shape.Texts("letters", []), shape.Text("name", ""));

    static PaperPoint PointOnPaper(PictureEntry point) => new(Places(point, "at")[0], point.Text("text", ""), point.Text("thing", ""));

    static CircleLine LineInCircle(PictureEntry line) =>
        new(
            line.Number("from"),
            line.Has("to") ? line.Number("to") : null,
            line.Text("text", ""),
            NamedColours.Of(line.Text("colour", "#0779AC"))
        );

    static List<List<string>> RowsOf(PictureEntry e, string name) => e.Has(name) ? e.Rows(name) : [];

    /// <summary>The value of every single coin: the question says how many there are of each kind.</summary>
    static List<int> Coins(PictureEntry e) =>
        [.. e.Wholes("coins", 5000).Zip(e.Counts).SelectMany(coin => Enumerable.Repeat(coin.First, (int)coin.Second))];

    static SortsFigure Sorts(PictureEntry e, List<string> things, List<int> numbers, int row = 0) =>
        new(things, numbers, e.Texts("colours", e.Colours), e.Whole("row", row, 20))
        {
            Cells = e.Whole("cells", 0, 120),
            Crossed = e.Whole("crossed", 0, 120),
            Piled = e.Has("piled"),
        };

    static Dictionary<string, string> TextsByName(PictureEntry e, string name) => e.Named(name, (texts, key) => texts.Text(key));

    static Figure SolidOf(PictureEntry e)
    {
        var shape = e.Text("shape");
        var size = e.Numbers("size", [3, 3, 3]).ConvertAll(number => (float)number);
        var measures = e.Texts("measures", []);
        var (wide, high) = e.Has("size") ? (size[0], size[2]) : RoundFigure.Proportions(shape, measures);
        return shape switch
        {
            "prism" => SolidFigure.Prism(e.Whole("sides", 4, 12), new(size[0], size[1], size[2]), e.Text("lies", "no") == "yes", measures),
            "rightPrism" => SolidFigure.RightPrism(new(size[0], size[1], size[2]), measures),
            "pyramid" => SolidFigure.Pyramid(e.Whole("sides", 4, 12), new(size[0], size[1], size[2]), measures),
            "cylinder" or "cone" or "sphere" or "hemisphere" => new RoundFigure(shape, wide, high, measures),
            _ => throw new FormatException($"there is no solid \"{shape}\""),
        };
    }

    /// <summary>Piled up as "heights" says, or a block without its first cubes.</summary>
    static CubeSolid Solid(PictureEntry e)
    {
        if (e.Has("heights"))
            return CubeSolid.Piled(e.Texts("heights"));
        return e.Wholes("size", 6) is [var wide, var deep, var high]
            ? CubeSolid.Block(wide, deep, high, e.Whole("removed", 0, wide * deep * high - 1), SideOf(e, "from"))
            : throw new FormatException("its \"size\" has three numbers");
    }

    static CubeView SideOf(PictureEntry e, string name) =>
        Enum.TryParse<CubeView>(e.Text(name, "top"), ignoreCase: true, out var side)
            ? side
            : throw new FormatException($"its \"{name}\" is front, top or side");

    int number;

    public static SceneObject? Template(string name)
    {
        if (!name.StartsWith(Family, StringComparison.Ordinal) || !int.TryParse(name.AsSpan(Family.Length), out var number))
            return null;
        if (Terms.Picture(number) is not { } written)
            return null;
        if (written.TryGetProperty("kind", out var kind) && kind.GetString() == "counters")
            return ColorImgMgr.Make();
        return new Picture
        {
            Colour = "",
            TakesClicks = false,
            Size = (0, 0),
            Components = [new QuestionPicture { number = number }],
            Children = [new SceneObject("labels")],
        };
    }

    /// <summary>The figure for an instance; null for entries of the kind "none", which only leave their room to the text.</summary>
    public static Figure? Draw(int number, PictureValues values)
    {
        try
        {
            var figure = Draw(Terms.Picture(number) ?? throw new FormatException("it isn't written yet"), values);
            if (figure is SortsFigure things)
                things.IsAlone = true;
            return figure;
        }
        catch (Exception e) when (e is FormatException or InvalidOperationException or KeyNotFoundException)
        {
            throw new FormatException($"Picture {number}: {e.Message}.", e);
        }
    }

    public static Figure? Draw(JsonElement written, PictureValues values)
    {
        var entry = new PictureEntry(written, values);
        if (entry.Kind is "none" or "counters")
            return null; // counters are objects and no figure, because pupils colour them
        return entry.Has("tool") ? new FigureWithTool(Draw(entry), entry.Text("tool")) : Draw(entry);
    }

    /// <summary>A widget can bring a picture along: what its boxes ask about.</summary>
    public static Figure? OfWidget(int number, PictureValues values) => EntryOfWidget(number) is { } picture ? Draw(picture, values) : null;

    public static JsonElement? EntryOfWidget(int number) =>
        Terms.Widget(number) is { ValueKind: JsonValueKind.Object } widget && widget.TryGetProperty("picture", out var picture)
            ? picture
            : null;

    static Figure Draw(PictureEntry entry) =>
        entry.Kind switch
        {
            "switch" => Draw(entry.Parts("pictures")[entry.Whole("by", entry.Values.Choice.Variant)]),
            "stack" => new StackFigure([.. entry.Parts("pictures").Select(Draw)]),
            "row" => new RowFigure([.. entry.Parts("pictures").Select(Draw)]),
            "balance" => new WeighingFigure(
                Draw(entry.Parts("pictures")[0]),
                Draw(entry.Parts("pictures")[1]),
                entry.Text("heavier", "none")
            ),
            "sum" => new SumFigure([.. entry.Parts("pictures").Select(Draw)], entry.Texts("signs")),
            var kind => kinds.TryGetValue(kind, out var draw) ? draw(entry) : throw new FormatException($"there is no kind \"{kind}\""),
        };

    public void Show(PictureValues values)
    {
        var figure = Draw(number, values);
        var picture = Object.Need<Picture>();
        picture.Drawing = figure;
        picture.Size = figure?.Size ?? (0, 0);
        if (figure is FigureWithTool tool)
            picture.Add(tool.MakeTool());
    }
}

/*
 * Turns the JSON entry of a picture and the values of a question's instance into a figure.
 * CreateTemplate builds a Picture widget with a QuestionPicture that knows only its number; Show
 * later looks up the entry by that number, creates the figure and hands it to the widget. On the
 * way, CreateFigure wraps the JSON in a PictureEntry, builds kinds that contain other pictures by
 * calling itself, and leaves the other kinds to the functions in figureFactories. These read their
 * parts by name, so placeholders are filled and limits checked while reading, and bad content
 * surfaces as a FormatException.
 */
using System.Text.Json;

namespace Vantoq.Questions;

/// <summary>A component that draws a picture with the values of the question.</summary>
public interface IQuestionFigure
{
    /// <summary>
    /// Takes all values at once, so an implementation can build its drawing from this argument
    /// alone; QuestionPicture creates a new figure on each call.
    /// </summary>
    void Show(PictureValues values);
}

/// <summary>
/// Draws the pictures of questions. A picture is called "qImg_" with a number, and has an entry in the content files: a kind of figure with its
/// parameters, which is drawn with the values of the question.
/// </summary>
public sealed class QuestionPicture : Component, IQuestionFigure
{
    /// <summary>
    /// Compared ordinally in CreateTemplate, so upper and lower case matter: "qimg_12" is not taken
    /// for a picture.
    /// </summary>
    const string NamePrefix = "qImg_";

    /// <summary>The functions that create figures, by the "kind" in a picture's entry.</summary>
    static readonly Dictionary<string, Func<PictureEntry, Figure>> figureFactories = new()
    {
        ["scene"] = entry => new IllustrationRowFigure(entry.GetTexts("things")),
        ["card"] = entry => new CardFigure(entry.GetTexts("lines", [.. entry.InstanceValues.VisibleLabels])),
        ["equation"] = entry => new EquationFigure(entry.GetText("text")),
        ["digit"] = entry => new UnderlinedDigitFigure(entry.GetTexts("numbers"), entry.GetNumbers("places")),
        ["tagged"] = entry => new TaggedThingsFigure(
            entry.GetTexts("things"),
            entry.GetTexts("tags", [.. entry.InstanceValues.VisibleLabels]),
            entry.GetTexts("names", [])
        ),
        ["count"] = entry =>
            CreateCountableThings(
                entry,
                [entry.GetText("thing")],
                [entry.GetInteger("number", entry.InstanceValues.ChosenOptions.ThingCount, 120)],
                entry.InstanceValues.ChosenOptions.RowLength ?? 0
            ),
        ["groups"] = entry => new EqualGroupsFigure(
            entry.GetText("thing"),
            entry.GetInteger("groups", entry.InstanceValues.ChosenOptions.ThingCount, 20),
            entry.GetInteger("each", maximum: 20),
            entry.GetText("holder", "")
        ),
        ["sorts"] = entry => CreateCountableThings(entry, entry.GetTexts("things"), entry.GetIntegers("numbers", 60, entry.ChosenCounts)),
        ["sorted"] = entry => new SortingTableFigure(
            entry.GetTexts("columns"),
            entry.GetTexts("rows", []),
            entry.GetRows("cells"),
            entry.GetInteger("missing")
        ),
        ["spinner"] = entry => new SpinnerFigure(
            entry.GetIntegers("numbers", entry.Has("degrees") ? 360 : 24, entry.ChosenCounts),
            entry.GetTexts("colours", entry.ChosenColours),
            entry.Has("sectors") ? entry.GetIntegers("sectors", 99) : null
        )
        {
            // The mere presence of "degrees" counts, whatever its value. It also raises the limit
            // for each number from 24 to 360, so the two must stay in step: a sector of 90 is
            // accepted with "degrees" and throws without it.
            CountsAreDegrees = entry.Has("degrees"),
        },
        ["pictograph"] = entry => new PictographFigure(
            entry.GetText("title", ""),
            entry.GetTexts("names"),
            entry.GetTexts("things"),
            entry.GetIntegers("numbers", 13, entry.ChosenCounts),
            entry.GetText("worth", ""),
            entry.ChosenColours
        ),
        ["growing"] = entry => new GrowingPatternFigure(
            entry.GetIntegers("numbers", 60),
            entry.GetText("thing", "square"),
            entry.GetText("name", Terms.Get("figureNumber")),
            entry.GetInteger("row", 0, 20)
        ),
        ["own"] = entry =>
            entry.InstanceValues.ChosenOptions.OwnFigures?[entry.GetInteger("number")]
            ?? throw new FormatException("its question has no figures of its own"),
        ["cubes"] = entry => new CubesFigure(ReadCubes(entry)),
        ["view"] = entry => new CubeViewFigure(ReadCubes(entry), ReadView(entry, "side"), entry.GetText("name", "")),
        ["solid"] = CreateSolid,
        ["net"] = entry =>
            entry.Has("squares") ? NetFigure.CreateFromSquares(entry.GetTexts("squares"))
            : entry.GetText("shape") == "pyramid"
                ? NetFigure.CreatePyramid(entry.GetInteger("sides", maximum: 10), entry.GetNumber("high", 1))
            : NetFigure.CreatePrism(entry.GetInteger("sides", maximum: 10), entry.GetNumber("high", 2)),
        ["paper"] = entry => new GridPaperFigure(
            entry.GetNumbers("x", [0, 10]).ConvertAll(Convert.ToInt32),
            entry.GetNumbers("y", [0, 10]).ConvertAll(Convert.ToInt32),
            entry.GetText("axes", "no") == "yes",
            entry.GetParts("shapes").ConvertAll(ReadPaperShape),
            entry.GetParts("points").ConvertAll(ReadPaperPoint)
        )
        {
            Curves = entry.GetTexts("curves", []),
        },
        ["triangle"] = entry => TriangleFromAngles.Create(entry.GetNumber("left"), entry.GetNumber("right"), entry.GetTexts("angles")),
        ["outline"] = entry => new PolygonFromCornersFigure(
            ReadPoints(entry, "corners"),
            [.. entry.GetTexts("sides", []).Select((text, i) => new SideText(i, text)).Where(side => side.Text != "")]
        ),
        ["circle"] = entry => new CircleFigure(
            entry.GetParts("lines").ConvertAll(ReadCircleLine),
            entry.GetParts("points").ConvertAll(point => (point.GetNumber("at"), point.GetText("text"))),
            entry.GetText("centre", ""),
            [.. entry.GetNumbers("arc", [])],
            [.. entry.GetNumbers("sector", [])]
        ),
        ["venn"] = entry => new VennFigure(entry.GetTexts("names"), ReadRows(entry, "parts"))
        {
            ShadedRegions = entry.GetTexts("shaded", []),
        },
        ["lines"] = entry => new LabelledGeometryFigure(
            entry.GetPartsByName("points", (list, name) => ReadPoints(list, name)[0]),
            [.. entry.GetTexts("lines", []), .. entry.GetTexts("dashed", [])],
            [.. entry.GetTexts("shapes", []), .. entry.GetTexts("holes", [])]
        )
        {
            // The names in "dashed" and "holes" were also appended to the lines and shapes passed
            // to the constructor, so an entry lists each of them once. With "lines": ["AB"] and
            // "dashed": ["CD"], the constructor gets AB and CD, and this property marks CD.
            DashedLines = entry.GetTexts("dashed", []),
            Holes = entry.GetTexts("holes", []),
            AngleTexts = ReadTextsByName(entry, "angles"),
            SideTexts = ReadTextsByName(entry, "sides"),
            PointNames = ReadTextsByName(entry, "names"),
            EqualSides = entry.GetTexts("equal", []),
            ParallelSides = entry.GetTexts("parallel", []),
            EqualAngles = entry.GetTexts("equalAngles", []),
        },
        ["path"] = entry => new SvgPathFigure(
            entry.GetText("path"),
            entry.GetText("open", "no") == "yes",
            entry.Has("coloured") ? NamedColours.CodeOf(entry.ChosenColours[0]) : Figure.ShapeFill
        )
        {
            Rotation = entry.GetNumber("turn", 0),
            CanvasSize = entry.Has("size") ? ReadPoints(entry, "size")[0] : (400, 400),
            Texts = entry.GetParts("texts").ConvertAll(text => (ReadPoints(text, "at")[0], text.GetText("text"))),
        },
        ["stems"] = entry => StemLeafFigure.Create(entry.GetIntegers("values", 99, entry.ChosenCounts)),
        ["placed"] = entry => new ArrangedThingsFigure(
            ReadPoints(entry, "size")[0],
            entry
                .GetParts("things")
                .ConvertAll(thing => new PlacedThing(thing.GetText("thing"), ReadPoints(thing, "at")[0], thing.GetNumber("size")))
        ),
        ["money"] = entry => new MoneyFigure(
            entry.Has("coins") ? ReadCoins(entry) : entry.GetIntegers("values", 5000),
            entry.GetInteger("row", 4, 4)
        ),
        ["measured"] = entry =>
            entry.Has("unit")
                ? new LengthInUnitsFigure(entry.GetText("thing"), entry.GetText("unit"), entry.GetInteger("length", maximum: 20))
                : new CentimetreStripFigure(
                    entry.GetText("name", ""),
                    entry.GetText("thing", ""),
                    entry.GetInteger("length", maximum: CentimetreStripFigure.MaxCentimetres)
                ),
        ["table"] = entry => new TableFigure(
            entry.GetRows("rows"),
            entry.GetText("head", "row"),
            isAlwaysLeftToRight: entry.GetText("first", "") == "left"
        ),
        ["compare"] = entry => new ComparisonFigure(entry.GetText("left"), entry.GetText("right")),
        ["column"] = entry => new ColumnArithmeticFigure(entry.GetTexts("rows"), entry.GetText("sign"), entry.GetText("result", "")),
        ["whole"] = entry => new BarModelFigure(
            entry.GetText("total"),
            entry.GetTexts("parts"),
            entry.Has("sizes") ? entry.GetNumbers("sizes") : null
        ),
        ["pupils"] = entry => new SpeechBubblesFigure(entry.GetTexts("who"), entry.GetTexts("say"), entry.GetTexts("names", [])),
        ["rectangle"] = entry => new RectangleFigure(
            entry.GetText("width", ""),
            entry.GetText("height", ""),
            entry.GetText("shape", "rectangle"),
            entry.GetText("inside", "")
        )
        {
            GivenSize = entry.Has("sides") && entry.GetNumbers("sides") is [var width, var height] ? (width, height) : null,
        },
        ["polygon"] = entry => new PolygonFromSidesFigure(entry.GetTexts("sides")),
        ["corner"] = entry => new LShapeFigure(entry.GetTexts("sides")),
        ["fraction"] = entry => FractionShapesFigure.Create(entry),
        ["line"] = entry => new NumberLineFigure(entry),
        ["places"] = entry => new TableFigure([entry.GetTexts("heads"), entry.GetTexts("digits")], "row", isAlwaysLeftToRight: true)
        {
            GroupHeadings = entry.GetTexts("periods", []),
        },
        ["blocks"] = entry => new BaseTenBlocksFigure(
            entry.GetInteger("thousands", 0, 9),
            entry.GetInteger("hundreds", 0, 9),
            entry.GetInteger("tens", 0, 19),
            entry.GetInteger("ones", 0, 19)
        )
        {
            CrossedOutTens = entry.GetInteger("crossed", 0, 19),
        },
        ["clock"] = entry => new ClockFigure(entry.GetNumber("hour"), entry.GetNumber("minute", 0)),
        ["calendar"] = entry => new CalendarFigure(entry.GetInteger("month", maximum: 12) - 1, []),
        ["thermometer"] = entry => new ThermometerFigure(entry.GetNumber("from"), entry.GetNumber("to"), entry.GetNumber("value")),
        ["machine"] = entry => new FunctionMachineFigure(entry.GetText("in"), entry.GetText("rule"), entry.GetText("out")),
        ["steps"] = entry => new SequenceFigure(entry.GetTexts("texts")),
        ["dials"] = entry => new ScaleDialsFigure(
            entry.GetNumbers("values", entry.ChosenCounts),
            entry.GetNumber("step", 1),
            entry.GetText("unit", "")
        ),
        ["bars"] = entry => new BarChartFigure(entry.GetTexts("names"), entry.GetNumbers("values", entry.InstanceValues.Variables)),
    };

    /// <summary>Reads points from a list of numbers: x and y in turn.</summary>
    static List<Vec> ReadPoints(PictureEntry entry, string name) =>
        [.. entry.GetNumbers(name).Chunk(2).Select(pair => new Vec(pair[0], pair[1]))];

    /// <summary>
    /// Only "corners" is required. It is a flat list that ReadPoints cuts into pairs, so [0, 0, 4,
    /// 0, 4, 3] gives the three corners (0, 0), (4, 0) and (4, 3), and the count of numbers must be
    /// even.
    /// </summary>
    static PaperShape ReadPaperShape(PictureEntry shape) =>
        new(
            ReadPoints(shape, "corners"),
            NamedColours.CodeOf(shape.GetText("colour", "blue")),
            shape.GetTexts("letters", []),
            shape.GetText("name", "")
        );

    /// <summary>
    /// "at" is required and only its first pair is used. The text and the thing fall back to empty
    /// texts, so a point may have either, both or neither.
    /// </summary>
    static PaperPoint ReadPaperPoint(PictureEntry point) =>
        new(ReadPoints(point, "at")[0], point.GetText("text", ""), point.GetText("thing", ""));

    /// <summary>
    /// A missing "to" is passed on as null and not as 0, because 0 is a value that an entry can
    /// give. The default colour is a code and goes through NamedColours.CodeOf like a name, so that
    /// method has to accept both.
    /// </summary>
    static CircleLine ReadCircleLine(PictureEntry line) =>
        new(
            line.GetNumber("from"),
            line.Has("to") ? line.GetNumber("to") : null,
            line.GetText("text", ""),
            NamedColours.CodeOf(line.GetText("colour", "#0779AC"))
        );

    /// <summary>
    /// Makes a list of rows optional: PictureEntry.GetRows has no fallback and throws if the part
    /// is missing, whereas this gives an empty list.
    /// </summary>
    static List<List<string>> ReadRows(PictureEntry entry, string name) => entry.Has(name) ? entry.GetRows(name) : [];

    /// <summary>The value of each single coin. The entry lists the kinds of coin, and the question says how many there are of each kind.</summary>
    static List<int> ReadCoins(PictureEntry entry) =>
        [.. entry.GetIntegers("coins", 5000).Zip(entry.ChosenCounts).SelectMany(coin => Enumerable.Repeat(coin.First, (int)coin.Second))];

    /// <summary>
    /// Shared by the kinds "count", which passes one thing with one count, and "sorts", which
    /// passes lists. A "row" in the entry wins over defaultRowLength: with a default of 5, "row": 4
    /// gives 4, and no "row" gives 5. The default passes the same check as a written number, so a
    /// question's row length above 20 throws too. "piled" works by its presence, whatever its
    /// value.
    /// </summary>
    static CountableThingsFigure CreateCountableThings(
        PictureEntry entry,
        List<string> things,
        List<int> counts,
        int defaultRowLength = 0
    ) =>
        new(things, counts, entry.GetTexts("colours", entry.ChosenColours), entry.GetInteger("row", defaultRowLength, 20))
        {
            CellCount = entry.GetInteger("cells", 0, 120),
            CrossedOutCount = entry.GetInteger("crossed", 0, 120),
            IsPiled = entry.Has("piled"),
        };

    /// <summary>
    /// Reads an object such as {"AB": "{0}"}. The inner object becomes an entry with the same
    /// values, so GetText fills the placeholder and the result maps "AB" to the text of label 0;
    /// the keys themselves are not filled. A missing part gives an empty dictionary.
    /// </summary>
    static Dictionary<string, string> ReadTextsByName(PictureEntry entry, string name) =>
        entry.GetPartsByName(name, (texts, key) => texts.GetText(key));

    /// <summary>
    /// Polyhedra use all three numbers of "size", round solids only the first as width and the
    /// third as height. "shape" has no fallback, so an entry without it throws.
    /// </summary>
    static Figure CreateSolid(PictureEntry entry)
    {
        var shape = entry.GetText("shape");
        // The fallback guarantees three numbers when "size" is missing. A written "size" must have
        // three as well, because the code below reads them by index up to 2.
        var size = entry.GetNumbers("size", [3, 3, 3]).ConvertAll(number => (float)number);
        var measures = entry.GetTexts("measures", []);
        // Without a "size", the default 3, 3, 3 is not used for round solids; their proportions
        // come from the measures instead. This runs before the shape is examined, so CalculateSize
        // is also called for a prism or pyramid without a size and must cope with those names.
        var (width, height) = entry.Has("size") ? (size[0], size[2]) : RoundSolidFigure.CalculateSize(shape, measures);
        // Shape names are matched exactly, including case. Prisms and pyramids have 4 sides unless
        // the entry says otherwise, and at most 12. An unknown name throws, and CreateFigure puts
        // the picture's number before the message.
        return shape switch
        {
            "prism" => PolyhedronFigure.CreatePrism(
                entry.GetInteger("sides", 4, 12),
                new(size[0], size[1], size[2]),
                entry.GetText("lies", "no") == "yes",
                measures
            ),
            "rightPrism" => PolyhedronFigure.CreateRightAngledPrism(new(size[0], size[1], size[2]), measures),
            "pyramid" => PolyhedronFigure.CreatePyramid(entry.GetInteger("sides", 4, 12), new(size[0], size[1], size[2]), measures),
            "cylinder" or "cone" or "sphere" or "hemisphere" => new RoundSolidFigure(shape, width, height, measures),
            _ => throw new FormatException($"there is no solid \"{shape}\""),
        };
    }

    /// <summary>
    /// Creates a solid made of cubes: from "heights", the heights of its piles, or from "size", as a block without the "removed" cubes.
    /// </summary>
    static CubeSolid ReadCubes(PictureEntry entry)
    {
        // "heights" takes precedence: if both are given, "size", "removed" and "from" are never
        // read and stay among the entry's UnreadParts.
        if (entry.Has("heights"))
            return CubeSolid.FromHeights(entry.GetTexts("heights"));
        // The list pattern matches exactly three numbers, each from 0 to 6; two or four lead to
        // the exception. The limit for "removed" leaves at least one cube: a 3 by 2 by 2 block has
        // 12, so up to 11 can go. If a dimension is 0, the limit is -1 and even the default of 0
        // is rejected.
        return entry.GetIntegers("size", 6) is [var width, var depth, var height]
            ? CubeSolid.FromBlock(width, depth, height, entry.GetInteger("removed", 0, width * depth * height - 1), ReadView(entry, "from"))
            : throw new FormatException("its \"size\" has three numbers");
    }

    /// <summary>
    /// The part's name is a parameter because "view" reads its direction from "side" and a block
    /// reads it from "from"; the name also appears in the error message. A missing part means top,
    /// and case is ignored, so "Front" and "front" are the same.
    /// </summary>
    static CubeView ReadView(PictureEntry entry, string name) =>
        Enum.TryParse<CubeView>(entry.GetText(name, "top"), ignoreCase: true, out var view)
            ? view
            : throw new FormatException($"its \"{name}\" is front, top or side");

    /// <summary>
    /// Set by CreateTemplate. Show finds the entry through it each time, so the component holds
    /// neither JSON nor a figure between calls.
    /// </summary>
    int pictureNumber;

    /// <summary>Creates the widget for a picture by its name, such as "qImg_12"; null if there is no such picture.</summary>
    public static SceneObject? CreateTemplate(string name)
    {
        // The whole rest of the name must be an integer: "qImg_12" gives 12, while "qImg_" and
        // "qImg_12b" give null.
        if (!name.StartsWith(NamePrefix, StringComparison.Ordinal) || !int.TryParse(name.AsSpan(NamePrefix.Length), out var number))
            return null;
        // A number without an entry is no error here, unlike in CreateFigure, which throws for it.
        if (Terms.FindPicture(number) is not { } json)
            return null;
        // Reads the kind directly and not through PictureEntry.Kind, which throws if there is
        // none. An entry without a kind therefore still gets a widget, and the error comes when
        // Show creates the figure.
        if (json.TryGetProperty("kind", out var kind) && kind.GetString() == "counters")
            return ColorImgMgr.Create();
        // The picture starts without a drawing and with no size, because both depend on values
        // that only Show receives. The component must sit on a Picture, since Show requires one on
        // its owner.
        return new Picture
        {
            Colour = "",
            AcceptsClicks = false,
            Size = (0, 0),
            Components = [new QuestionPicture { pictureNumber = number }],
            Children = [new SceneObject("labels")],
        };
    }

    /// <summary>
    /// Creates the figure of a picture with the values of a question's instance; null for the kinds "none" and "counters", which have no figure.
    /// </summary>
    public static Figure? CreateFigure(int number, PictureValues values)
    {
        try
        {
            var figure = CreateFigure(Terms.FindPicture(number) ?? throw new FormatException("it isn't written yet"), values);
            // Only a figure that is the whole picture is marked. One inside a "row" or "stack", or
            // wrapped because of a "tool", is not, but one chosen by a "switch" is, because the
            // switch returns that figure itself.
            if (figure is CountableThingsFigure countableThings)
                countableThings.IsAlone = true;
            return figure;
        }
        catch (Exception e) when (e is FormatException or InvalidOperationException or KeyNotFoundException)
        {
            // Gathers what bad content can cause: FormatException from the reading methods,
            // InvalidOperationException from JSON values of the wrong type, and
            // KeyNotFoundException from a text without the current language. The inner messages
            // are fragments without a full stop, so that they read on from the prefix: "Picture
            // 12: it has no "text"." Other exceptions pass through unchanged.
            throw new FormatException($"Picture {number}: {e.Message}.", e);
        }
    }

    /// <summary>
    /// For an entry that is already at hand, such as a widget's picture. Errors from here carry no
    /// picture number; the overload with a number adds it.
    /// </summary>
    public static Figure? CreateFigure(JsonElement json, PictureValues values)
    {
        var entry = new PictureEntry(json, values);
        // This check must come before the private overload, which has no such kinds and would
        // throw. For the same reason, neither kind can be used for a picture inside a "stack" or
        // "row".
        if (entry.Kind is "none" or "counters")
            return null; // the counters are widgets and no drawing, because pupils can colour them
        // Only the outermost entry can have a tool. Nested pictures go straight to the private
        // overload, which doesn't read "tool".
        return entry.Has("tool") ? new FigureWithTool(CreateFigure(entry), entry.GetText("tool")) : CreateFigure(entry);
    }

    /// <summary>Creates the figure of an answer widget, which shows what the widget's boxes ask about; null if the widget has no picture.</summary>
    public static Figure? CreateFigureForWidget(int number, PictureValues values) =>
        FindWidgetPicture(number) is { } picture ? CreateFigure(picture, values) : null;

    /// <summary>
    /// TryGetProperty throws on anything but a JSON object, so the kind of value is checked first.
    /// A missing widget, a widget that is no object and one without a "picture" all give null.
    /// </summary>
    public static JsonElement? FindWidgetPicture(int number) =>
        Terms.FindWidget(number) is { ValueKind: JsonValueKind.Object } widget && widget.TryGetProperty("picture", out var picture)
            ? picture
            : null;

    /// <summary>
    /// Creates one figure, and for kinds with "pictures" calls itself for the inner entries, which
    /// get the same values through GetParts. The kinds named in the switch are tried before the
    /// table, so a function added to figureFactories under one of these names would never be
    /// reached.
    /// </summary>
    static Figure CreateFigure(PictureEntry entry)
    {
        // For "switch", a "by" in the entry wins over the question's PictureIndex, and without
        // either the missing "by" throws. The index counts from 0, so 1 selects the second
        // picture, and only that one is created. A "balance" needs two pictures and uses the first
        // two.
        var figure = entry.Kind switch
        {
            "switch" => CreateFigure(entry.GetParts("pictures")[entry.GetInteger("by", entry.InstanceValues.ChosenOptions.PictureIndex)]),
            "stack" => new StackFigure([.. entry.GetParts("pictures").Select(CreateFigure)]),
            "row" => new RowFigure([.. entry.GetParts("pictures").Select(CreateFigure)]),
            "balance" => new PictureBalanceFigure(
                CreateFigure(entry.GetParts("pictures")[0]),
                CreateFigure(entry.GetParts("pictures")[1]),
                entry.GetText("heavier", "none")
            ),
            "sum" => new PictureSumFigure([.. entry.GetParts("pictures").Select(CreateFigure)], entry.GetTexts("signs")),
            var kind => figureFactories.TryGetValue(kind, out var createFigure)
                ? createFigure(entry)
                : throw new FormatException($"there is no kind \"{kind}\""),
        };
        // Inner calls finish first, so each inner figure already has its own entry here. The
        // stored entry is a copy of the struct, but the copies share one set of read names, so
        // parts read through any of them are missing from UnreadParts in all.
        figure.Entry ??= entry; // a "switch" returns the figure of another entry, which stays
        return figure;
    }

    public void Show(PictureValues values)
    {
        // Creating the figure comes first, so if the content is faulty, the exception leaves the
        // widget's previous drawing and size untouched.
        var figure = CreateFigure(pictureNumber, values);
        var picture = Owner.GetRequired<Picture>();
        picture.Drawing = figure;
        // Without a figure, as for the kind "none", the drawing is cleared and the picture takes
        // up no space.
        picture.Size = figure?.Size ?? (0, 0);
        if (figure is FigureWithTool figureWithTool)
            picture.Add(figureWithTool.CreateTool());
    }
}

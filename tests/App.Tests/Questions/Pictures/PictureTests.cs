/*
 * Tests the figures that QuestionPicture creates from JSON entries. CreateFigure parses an entry
 * and fills in the shared values, unless a test passes its own. One test draws all sample entries
 * into a sheet and saves it, in Arabic and in English. Others draw on a RecordingCanvas and check
 * the recorded texts, text boxes and polygons, or only look at a figure's size or the message of
 * an exception. The language is set through a static call, so Dispose resets the preferences after
 * each test.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class PictureTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test case and disposes it afterwards, so a case that
    /// switches to Arabic doesn't leave its language to the next one.
    /// </summary>
    public void Dispose() => Preferences.Reset();

    /// <summary>Pictures of many kinds. They are drawn with the variables x0 = 3, x1 = 4, x2 = 7 and the labels 25, 40 and 65.</summary>
    static readonly string[] entries =
    [
        """{"kind":"scene","things":["bus","girl"]}""",
        """{"kind":"card"}""",
        """{"kind":"card","lines":["{0} × {1}","\\frac{3}{4} + \\frac{1}{2}"]}""",
        """{"kind":"equation","text":"{0} + ? = {2}"}""",
        """{"kind":"digit","numbers":["{0}7","538296"],"places":[10,10000]}""",
        """{"kind":"tagged","things":["book","pencil","ball"],"tags":["{0} JD","{1} JD","7 JD"]}""",
        """{"kind":"count","thing":"apple","number":"x0*x1","row":5}""",
        """{"kind":"groups","thing":"egg","groups":"x0","each":"x1","holder":"basket"}""",
        """{"kind":"table","head":"both","rows":[[{"ar":"الاسم","en":"Name"},{"ar":"النقاط","en":"Points"}],[{"ar":"سلمى","en":"Salma"},"{0}"],[{"ar":"عمر","en":"Omar"},"?"]]}""",
        """{"kind":"compare","left":"{0}","right":"{1}"}""",
        """{"kind":"column","sign":"+","rows":["{0}","1{1}"]}""",
        """{"kind":"column","sign":"−","rows":["12.5","3.25"]}""",
        """{"kind":"whole","total":"{2}","parts":["{0}","?"]}""",
        """{"kind":"pupils","who":["boy","girl"],"say":["{0} + {1}","{2}"],"names":[{"ar":"عمر","en":"Omar"},{"ar":"سلمى","en":"Salma"}]}""",
        """{"kind":"rectangle","width":"{0} m","height":"{x1} m"}""",
        """{"kind":"rectangle","width":"{0} cm","shape":"square","inside":"?"}""",
        """{"kind":"polygon","sides":["{0} m","{1} m","{2} m"]}""",
        """{"kind":"polygon","sides":["5 cm","5 cm","5 cm","5 cm","5 cm","5 cm"]}""",
        """{"kind":"fraction","shape":"circle","parts":8,"shaded":"x0"}""",
        """{"kind":"fraction","shapes":[{"shape":"bar","parts":5,"shaded":2,"text":"\\frac{2}{5}"},{"shape":"grid","rows":3,"columns":4,"shaded":"x2"}]}""",
        """{"kind":"line","from":0,"to":10,"step":1,"points":[{"at":"x0","text":"?"}]}""",
        """{"kind":"line","from":0,"to":100,"step":10,"labels":"ends","jumps":[{"from":20,"to":50,"text":"+30"}]}""",
        """{"kind":"places","heads":[{"ar":"مئات","en":"hundreds"},{"ar":"عشرات","en":"tens"},{"ar":"آحاد","en":"ones"}],"digits":["3","?","7"]}""",
        """{"kind":"blocks","thousands":1,"hundreds":2,"tens":"x1","ones":"x2"}""",
        """{"kind":"clock","hour":"x0","minute":40}""",
        """{"kind":"thermometer","from":-20,"to":40,"value":"x2*2"}""",
        """{"kind":"machine","in":"{0}","rule":"× 10","out":"?"}""",
        """{"kind":"steps","texts":["{0}","{1}","55","?"]}""",
        """{"kind":"bars","names":[{"ar":"الأحد","en":"Sun"},{"ar":"الاثنين","en":"Mon"},{"ar":"الثلاثاء","en":"Tue"}],"values":["x0*10","x1*10","x2*10"]}""",
        """{"kind":"sorts","things":["circle"],"numbers":["x0","x2"]}""",
        """{"kind":"sorts","things":["apple","square"],"numbers":["x0",2],"colours":["green"]}""",
        """{"kind":"spinner","numbers":["x0",2,1],"colours":["red","blue","yellow"]}""",
        """{"kind":"pictograph","title":{"ar":"الفواكه المفضلة","en":"Favourite fruit"},"names":[{"ar":"تفاح","en":"Apple"},{"ar":"موز","en":"Banana"}],"things":["star"],"numbers":["x0","x1"],"worth":{"ar":"طالبان","en":"2 pupils"}}""",
        """{"kind":"cubes","heights":["321","210","100"]}""",
        """{"kind":"cubes","size":[3,3,3],"removed":"x1","from":"side"}""",
        """{"kind":"view","heights":["321","210","100"],"side":"front","name":{"ar":"من الأمام","en":"Front view"}}""",
    ];
    /// <summary>
    /// In an entry, x0 is the first number and {0} the first label, so "x0*x1" is 12 but "{0}" is
    /// 25. The last argument is the set of hidden labels, which is empty here.
    /// </summary>
    static readonly PictureValues values = new([3, 4, 7], ["25", "40", "65"], new HashSet<int>());

    /// <summary>
    /// The result can be null, so tests that need a figure use the ! operator. The values are only
    /// replaced as a whole: a test that passes its own gets none of the shared numbers or labels.
    /// </summary>
    static Figure? CreateFigure(string entry, PictureValues? pictureValues = null) =>
        QuestionPicture.CreateFigure(JsonDocument.Parse(entry).RootElement, pictureValues ?? values);

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pictures_of_every_kind_can_be_drawn(bool isArabic)
    {
        // The language is set before the first figure is created, so that both creating and
        // drawing happen in it.
        Language.SetLanguage(isArabic);
        var sheet = new Picture
        {
            Colour = "#FFFFFF",
            Placement = Placement.Fill(),
            Components =
            [
                new Grid
                {
                    // Five columns are 5 * 215 + 4 * 8 + 2 * 10 = 1127 wide. The 36 entries take
                    // eight rows, which are 8 * 240 + 7 * 20 + 2 * 10 = 2080 high, and four more
                    // entries would fit without a new row.
                    CellSize = (215, 240),
                    Columns = 5,
                    Spacing = (8, 20),
                    Padding = (10, 10, 10, 10),
                },
            ],
        };
        foreach (var entry in entries)
        {
            var figure = CreateFigure(entry)!;
            // The limits are exclusive and catch figures that collapse or grow out of proportion.
            // The message names the entry, because one test case goes through all of them.
            Assert.True(figure.Size is { X: > 100 and < 1400, Y: > 80 and < 900 }, $"{entry} is {figure.Size} large.");
            sheet.Add(new Picture { Colour = "", Drawing = figure });
        }
        var window = TestWindow.Show(sheet);
        // Each language has its own file name, so the second case doesn't overwrite the picture of
        // the first.
        window.SavePicture($"pictures-{(isArabic ? "ar" : "en")}");
    }

    [AvaloniaFact]
    public void Cards_dont_show_labels_that_give_the_answer_away()
    {
        // A card without lines shows the labels themselves. With labels 1 and 2 hidden, only label
        // 0 is left, so the card must be as large as one whose single line is {0}. The with
        // expression makes a copy, and the shared values stay as they are.
        var card = CreateFigure(
            """{"kind":"card"}""",
            values with
            {
                HiddenLabelIndices = new HashSet<int> { 1, 2 },
            }
        )!;
        Assert.Equal(CreateFigure("""{"kind":"card","lines":["{0}"]}""")!.Size, card.Size);
    }

    /// <summary>
    /// Angles are in degrees, and l0 is the number in label 0. All three formulas give 4: 4 * tan
    /// 45°, 8 * sin 30° and 8 * cos 60°.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("4*tan x0", 4)]
    [InlineData("8*sin x1", 4)]
    [InlineData("8*cos l0", 4)]
    public void Coordinates_can_be_calculated_from_angles(string height, double expectedHeight)
    {
        // The parameter is an object so that a formula is written as a JSON string and a number as
        // a JSON number. With two dollar signs, only double braces insert a value, and the single
        // braces stay part of the JSON.
        Vec SizeWith(object y) =>
            CreateFigure(
                $$"""{"kind":"lines","points":{"a":[0,0],"b":[8,0],"c":[0,{{JsonSerializer.Serialize(y)}}]},"shapes":["abc"]}""",
                new([45, 30], ["60"], new HashSet<int>())
            )!.Size;
        // The figure made from the formula is compared with one made from the plain number, to two
        // decimals, because sines and tangents aren't exact in floating point.
        Assert.Equal(SizeWith(expectedHeight).Y, SizeWith(height).Y, 2);
    }

    /// <summary>
    /// The step must divide the length of each bar: 20 fits both 80 and 20, but 40 and 15 need
    /// steps of 5, since steps of 10 would miss 15.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("[80,20]", "0 20 40 60 80")]
    [InlineData("[40,15]", "0 5 10 15 20 25 30 35 40")]
    public void The_axis_of_a_bar_chart_has_a_mark_for_the_length_of_each_bar(string lengths, string axisLabels)
    {
        var canvas = new RecordingCanvas();
        // The names are empty so that the recorded texts are just the labels of the axis.
        CreateFigure($$"""{"kind":"bars","names":["",""],"values":{{lengths}}}""")!.Draw(canvas);
        Assert.Equal(axisLabels, string.Join(' ', canvas.Texts));
    }

    /// <summary>In Arabic, the circles of a Venn diagram change sides together with their names, but number lines run from left to right.</summary>
    [AvaloniaTheory]
    [InlineData("""{"kind":"venn","names":["A","B"],"parts":[["1"],["2"],["3"]]}""", "3 B 2 A 1")]
    [InlineData("""{"kind":"table","first":"left","rows":[["4","5","6"]]}""", "4 5 6")]
    [InlineData("""{"kind":"line","from":20,"to":50,"step":10}""", "20 30 40 50")]
    public void Texts_in_pictures_stand_in_the_right_order_in_Arabic(string entry, string fromLeft)
    {
        Language.SetLanguage(isArabic: true);
        var canvas = new RecordingCanvas();
        CreateFigure(entry)!.Draw(canvas);
        // Texts and boxes are paired by their position in the two lists, so the canvas has to
        // record both in the same order. They are then sorted by x, because the order of drawing
        // says nothing about where a text stands.
        var texts = canvas.Texts.Zip(canvas.TextBoxes, (text, textBox) => (text, textBox.Middle.X));
        Assert.Equal(fromLeft, string.Join(' ', texts.OrderBy(card => card.X).Select(card => card.text)));
    }

    /// <summary>Pictures that are hard to label: a diagonal in a narrow rectangle, a point where lines cross, a text wider than its angle.</summary>
    [AvaloniaTheory]
    [InlineData(
        """{"kind":"lines","points":{"a":[0,0],"b":[0,9],"c":[4,9],"d":[4,0]},"lines":["ac"],"shapes":["abcd"],"sides":{"ac":"30 cm"}}"""
    )]
    [InlineData(
        """{"kind":"lines","points":{"a":[0,0],"b":[0,5],"c":[5,5],"d":[5,0],"K":[2.5,2.5]},"lines":["aKc","bKd"],"shapes":["abcd"]}"""
    )]
    [InlineData("""{"kind":"lines","points":{"a":[0,0],"b":[9,0],"c":[8,4]},"lines":["bac"],"angles":{"bac":"(12x + 34)°"}}""")]
    public void Labels_never_overlap_lines(string entry)
    {
        var (canvas, labelPlacer) = (new RecordingCanvas(), new LabelPlacer());
        CreateFigure(entry)!.Draw(canvas);
        // The label placer starts empty and only knows the lines it is given, so all recorded
        // polygons are entered before it is asked whether the place of the label is free.
        canvas.Polygons.ForEach(labelPlacer.OccupyLine);
        // Each entry must produce exactly one text: the length, the angle or the K. The points
        // named a to d must therefore stay without a label.
        var (middle, size) = Assert.Single(canvas.TextBoxes);
        Assert.True(labelPlacer.IsFree(middle, -size.Y / 2, size, (0, 1)));
    }

    /// <summary>
    /// The errors must come from creating the figure, as nothing is drawn here. The shared values
    /// explain two messages: there are only labels 0 to 2, and x0 * 100 is 300. ThrowsAny also
    /// accepts subclasses of FormatException.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("""{"kind":"riddle"}""", "no kind \"riddle\"")]
    [InlineData("""{"kind":"compare","left":"{0}"}""", "no \"right\"")]
    [InlineData("""{"kind":"card","lines":["{9}"]}""", "no label 9")]
    [InlineData("""{"kind":"count","thing":"apple","number":"x0*100"}""", "can't be 300")]
    [InlineData("""{"kind":"fraction","parts":3,"shaded":4}""", "4 of 3 parts")]
    public void Errors_about_a_picture_say_what_is_wrong(string entry, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<FormatException>(() => CreateFigure(entry)).Message);
}

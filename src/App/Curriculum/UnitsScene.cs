using static Vantoq.App.Parts;

namespace Vantoq.App;

public static class UnitsScene
{
    public static SceneObject Make() => CurriculumScreen.Make(new UnitsViewer(), "Units", "Nounits");
}

static class UnitItem
{
    static readonly string[] icons = [
        "abacus", "pizza", "ruler", "clock", "chart", "set-square", "scales", "coin", "dice", "puzzle", "thermometer", "rocket",
        "cake-slice", "cookie", "brick", "grapes", "chocolate"];
    static readonly string[] grounds = ["#F7D9D9", "#FDEBC3", "#FDEBC3", "#CDEBDD"];

    /// <param name="download">Gets the newer drawings of its lessons, if there are some.</param>
    public static SceneObject Make(UnitRow unit, Action<UnitRow> open, Action? download)
    {
        var banner = unit.State == PublishState.Hidden ? "HiddenLesson" : unit.IsComing ? "soon" : "";
        var row = new SpecialButton("Unit" + unit.Id) { Size = (0, 270), Colour = Colours.Card, Border = Colours.CardEdge, BorderWidth = 3, Radius = Sizes.Radius, DelayNextClick = true, Interactable = banner == "" || SignedIn.IsStaff, OnPress = () => open(unit) };
        row.Add(new Picture("Icon") { At = Side.Start(30, 190, 206), Colour = grounds[(unit.Place - 1 + grounds.Length) % grounds.Length], Radius = 40, TakesClicks = false, Children = [Thing(icons[unit.Icon % icons.Length]).Placed(Place.Fill(30, 30, 30, 30))] });
        row.Add(Label(Terms.Filled("UnitNumber", NumberText.Of(unit.Place)), 34, Colours.Faint, align: Side.AtStart).Placed(Line(24, 46)));
        if (download != null) row.Add(IconButton("export", download).Placed(Side.End(30, Sizes.Touch, Sizes.Touch, 66))).Name = "Download";
        row.Add(Label(Terms.Get(unit.NameKey), 48, bold: true, align: Side.AtStart).Placed(Line(68, 64, download == null ? 40 : 140)).With(t => t.LargestSize = 48));
        row.Add(Label(Terms.Get(unit.DescriptionKey), 34, Colours.Faint, align: Side.AtStart).Placed(Line(132, 52)).With(t => t.LargestSize = 34));
        if (banner != "") row.Add(Words(banner, 36, Colours.Orange, bold: true, align: Side.AtStart).Placed(Line(194, 56)));
        else AddProgress(row, unit);
        return row;
    }
    /// <summary>A line of the row, beside its picture.</summary>
    static Place Line(double below, double height, double end = 40) => Side.Fill(250, 270 - below - height, end, below);

    static void AddProgress(SceneObject row, UnitRow unit)
    {
        row.Add(new ProgressBar { Value = (double)unit.Done / unit.Lessons }.Placed(Side.Fill(250, 36, 330, 206)));
        row.Add(Label($"{unit.Done}/{unit.Lessons}", 36, Colours.Blue, bold: true).Placed(Side.End(210, 110, 60, -81)));
        if (unit.Average is { } average) row.Add(Label($"{average}%", 40, Colours.Green, bold: true).Placed(Side.End(40, 150, 60, -81)));
    }
}

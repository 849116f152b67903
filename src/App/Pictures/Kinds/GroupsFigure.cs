namespace Vantoq.App;

/// <summary>Equal groups, each in a frame, above its holder if it has one. Of an empty group only the holder is shown.</summary>
sealed class GroupsFigure(string thing, int groups, int each, string holder) : Figure
{
    const double Gap = 26, Air = 18;
    readonly int across = groups <= 3 ? Math.Max(1, groups) : groups <= 8 ? (groups + 1) / 2 : 5;
    readonly int row = each <= 2 ? Math.Max(1, each) : (int)Math.Ceiling(Math.Sqrt(each));
    double Frame => Math.Min(300, (940 - Gap * (across - 1)) / across);
    double Cell => Math.Min(190, (Frame - 2 * Air) / row);
    double Things => (each + row - 1) / row * Cell;
    double Holder => holder == "" ? 0 : Frame * (each == 0 ? .8 : .5);
    double High => Things + Holder + 2 * Air;

    public override Vec Size => (across * (Frame + Gap) - Gap, (groups + across - 1) / across * (High + Gap) - Gap);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < groups; i++)
        {
            Vec corner = (Column(i, across) * (Frame + Gap), i / across * (High + Gap));
            if (each > 0) Card(canvas, corner, (Frame, High), Colours.Card, Colours.Blue);
            for (int k = 0; k < each; k++)
                Thing(canvas, thing, corner + ((Frame - row * Cell) / 2 + (Column(k, row) + .05) * Cell, Air + (k / row + .05) * Cell), (Cell * .9, Cell * .9));
            if (holder != "") Thing(canvas, holder, corner + (0, Air + Things), (Frame, Holder));
        }
    }
    /// <summary>In Arabic rows begin on the right, which shows where the last one isn't full.</summary>
    static int Column(int place, int inARow) => Language.IsArabic ? inARow - 1 - place % inARow : place % inARow;
}

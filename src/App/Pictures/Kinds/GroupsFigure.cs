namespace Vantoq.App;

/// <summary>Equal groups, each in a frame or in a holder.</summary>
sealed class GroupsFigure(string thing, int groups, int each, string holder) : Figure
{
    const double Gap = 26;
    readonly int across = groups <= 3 ? Math.Max(1, groups) : groups <= 8 ? (groups + 1) / 2 : 5;
    readonly int row = each <= 3 ? Math.Max(1, each) : (int)Math.Ceiling(Math.Sqrt(each));
    double Frame => Math.Min(300, (940 - Gap * (across - 1)) / across);
    double Holder => holder == "" ? 0 : Frame * .45;

    public override Vec Size => (across * (Frame + Gap) - Gap, (groups + across - 1) / across * (Frame + Holder + Gap) - Gap);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < groups; i++)
        {
            Vec corner = (i % across * (Frame + Gap), i / across * (Frame + Holder + Gap));
            Card(canvas, corner, (Frame, Frame + Holder), Colours.Card, Colours.Blue);
            var cell = (Frame - 30) / row;
            var top = (Frame - (each + row - 1) / row * cell) / 2;
            for (int k = 0; k < each; k++)
                Thing(canvas, thing, corner + (15 + k % row * cell + cell * .05, top + k / row * cell + cell * .05), (cell * .9, cell * .9));
            if (holder != "") Thing(canvas, holder, corner + (0, Frame - 10), (Frame, Holder));
        }
    }
}

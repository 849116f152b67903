using Ratio = Vantoq.Questions.Topics.Ratio;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>Grade 6, units with few questions.</summary>
    static readonly Section Grade6More = new()
    {
        // Ratios
        [3265, Fill] = () => new Ratio("q3265", 488, ["q3265_bule", "q3265_green", "q3265_yellow"],
            ["q3265_bule", "q3265_green", "q3265_yellow"], 1, 3, 30, "q3265_1", L(1, 6)),
        [3266, Fill] = () => new Ratio("q3266", 487, ["q3265_bule", "q3265_green", "q3265_yellow"],
            ["q3265_bule", "q3265_green", "q3265_yellow"], 2, 4, 30, "q3265_1", L(1, 6)),
        [3267, Fill] = () => new Ratio("q3267", 488, ["square", "triangle", "octagon", "circle"],
            ["q3267_square", "q3267_triangle", "q3267_octagon", "q3267_circle"], 1, 3, 30, "q3267_1", L(1, 6)),
        [3268, Fill] = () => new Ratio("q3268", 487, ["square", "triangle", "octagon", "circle"],
            ["q3267_square", "q3267_triangle", "q3267_octagon", "q3267_circle"], 2, 4, 30, "q3267_1", null),
        [3269, Fill] = () => new Ratio("q3269", 487, ["square", "triangle", "octagon", "circle"],
            ["q3267_square", "q3267_triangle", "q3267_octagon", "q3267_circle"], 3, 4, 30, "q3267_1", null),
        [3270, Fill] = () => new Ratio("q3270", 488, ["q3270_dishes", "q3270_tables", "q3270_spoons"],
            ["q3270_dishes", "q3270_tables", "q3270_spoons"], 1, 3, 30, "q3270_1", L(1, 6)),
        [3271, Fill] = () => new Ratio("q3271", 487, ["q3270_dishes", "q3270_tables", "q3270_spoons"],
            ["q3270_dishes", "q3270_tables", "q3270_spoons"], 2, 4, 30, "q3270_1", L(1, 6)),
        [3272, Fill] = () => new Ratio("q3272", 487, ["q3270_dishes", "q3270_tables", "q3270_spoons"],
            ["q3270_dishes", "q3270_tables", "q3270_spoons"], 3, 4, 30, "q3270_1", L(1, 6)),
    };
}

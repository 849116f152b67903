namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 1, units with few questions.</summary>
    static readonly Section Grade1More = new()
    {
        // Where is it?
        [4349, Either] = () => Variants(
            Simple("q4349_1", [L(1)], correct: Word("q4349_11"), wrong: [Word("q4349_12")], picture: 2046),
            Simple("q4349_2", [L(1)], correct: Word("q4349_12"), wrong: [Word("q4349_11")], picture: 2047),
            Simple("q4349_3", [L(1)], correct: Word("q4349_12"), wrong: [Word("q4349_11")], picture: 2046),
            Simple("q4349_4", [L(1)], correct: Word("q4349_11"), wrong: [Word("q4349_12")], picture: 2047)),
        [4350, Either] = () => Variants(
            Simple("q4350_1", [L(1)], correct: Word("q4350_11"), wrong: [Word("q4350_12")], picture: 2048),
            Simple("q4350_2", [L(1)], correct: Word("q4350_12"), wrong: [Word("q4350_11")], picture: 2049)),
        [4351, Either] = () => Variants(
            Simple("q4351_1", [L(1)], correct: Word("q4351_11"), wrong: [Word("q4351_12")], picture: 2050),
            Simple("q4351_2", [L(1)], correct: Word("q4351_12"), wrong: [Word("q4351_11")], picture: 2051)),
        [4352, Either] = () => Variants(
            Simple("q4352_1", [L(1)], correct: Word("q4352_11"), wrong: [Word("q4352_12")], picture: 2052),
            Simple("q4352_2", [L(1)], correct: Word("q4352_12"), wrong: [Word("q4352_11")], picture: 2053)),
        [4353, Either] = () => Variants(
            Simple("q4353_1", [L(1)], correct: Word("q4353_11"), wrong: [Word("q4353_12")], picture: 2054),
            Simple("q4353_2", [L(1)], correct: Word("q4353_12"), wrong: [Word("q4353_11")], picture: 2055)),
        [4354, Choose] = () => Variants(
            Simple("q4354_1", [L(1)], correct: Word("AboveBox"), wrong: [Word("UnderBox"), Word("LeftBox"), Word("BehindBox")], picture: 2056),
            Simple("q4354_2", [L(1)], correct: Word("UnderBox"), wrong: [Word("AboveBox"), Word("BehindBox"), Word("LeftBox")], picture: 2057),
            Simple("q4354_3", [L(1)], correct: Word("BehindBox"), wrong: [Word("UnderBox"), Word("RightBox"), Word("LeftBox")], picture: 2058)),
        [4355, Choose] = () => Variants(
            Simple("q4355_1", [L(1)], correct: Word("left"), wrong: [Word("right"), Word("Forward"), Word("backwards")], picture: 2059),
            Simple("q4355_2", [L(1)], correct: Word("Forward"), wrong: [Word("left"), Word("right"), Word("backwards")], picture: 2060),
            Simple("q4355_3", [L(1)], correct: Word("right"), wrong: [Word("left"), Word("Forward"), Word("backwards")], picture: 2061)),
        [4356, Either] = () => Variants(
            Simple("q4356_1", [L(1)], correct: Word("left"), wrong: [Word("right")], picture: 2062),
            Simple("q4356_2", [L(1)], correct: Word("right"), wrong: [Word("left")], picture: 2063),
            Simple("q4356_3", [L(1)], correct: Word("left"), wrong: [Word("right")], picture: 2064),
            Simple("q4356_4", [L(1)], correct: Word("right"), wrong: [Word("left")], picture: 2065)),
    };
}

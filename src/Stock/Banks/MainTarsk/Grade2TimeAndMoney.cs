namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>Grade 2, time and money.</summary>
    static readonly Section Grade2TimeAndMoney = new()
    {
        // Months and the calendar
        [4302, Choose] = () => Variants(
            Simple("q4302_1", [], correct: Word("January"), wrong: [Word("February"), Word("March"), Word("December")], picture: 1979),
            Simple("q4302_2", [], correct: "##31", wrong: ["##30", "##29", "##28"], picture: 1979),
            Simple("q4302_3", [], correct: Word("December"), wrong: [Word("February"), Word("March"), Word("November")], picture: 1979),
            Simple("q4302_4", [], correct: Word("February"), wrong: [Word("December"), Word("March"), Word("November")], picture: 1979),
            Simple("q4302_5", [], correct: "##5", wrong: ["##4", "##3", "##6"], picture: 1979),
            Simple("q4302_6", [], correct: Word("wednesday"), wrong: [Word("tuesday"), Word("thursday"), Word("monday")], picture: 1979)),
        [4303, Choose] = () => Variants(
            Simple("q4303_1", [], correct: Word("February"), wrong: [Word("January"), Word("March"), Word("December")], picture: 1980),
            Simple("q4303_2", [], correct: "##29", wrong: ["##30", "##31", "##28"], picture: 1980),
            Simple("q4303_3", [], correct: Word("January"), wrong: [Word("December"), Word("March"), Word("November")], picture: 1980),
            Simple("q4303_4", [], correct: Word("March"), wrong: [Word("December"), Word("January"), Word("November")], picture: 1980),
            Simple("q4303_5", [], correct: "##4", wrong: ["##5", "##3", "##6"], picture: 1980),
            Simple("q4303_6", [], correct: Word("sunday"), wrong: [Word("tuesday"), Word("saturday"), Word("monday")], picture: 1980)),
        [4304, Choose] = () => Variants(
            Simple("q4304_1", [], correct: Word("March"), wrong: [Word("January"), Word("February"), Word("April")], picture: 1981),
            Simple("q4304_2", [], correct: "##31", wrong: ["##30", "##29", "##28"], picture: 1981),
            Simple("q4304_3", [], correct: Word("February"), wrong: [Word("Mayo"), Word("January"), Word("April")], picture: 1981),
            Simple("q4304_4", [], correct: Word("April"), wrong: [Word("February"), Word("January"), Word("Mayo")], picture: 1981),
            Simple("q4304_5", [], correct: "##4", wrong: ["##5", "##3", "##6"], picture: 1981),
            Simple("q4304_6", [], correct: Word("tuesday"), wrong: [Word("wednesday"), Word("sunday"), Word("monday")], picture: 1981)),
        [4305, Choose] = () => Variants(
            Simple("q4305_1", [], correct: Word("April"), wrong: [Word("March"), Word("February"), Word("Mayo")], picture: 1982),
            Simple("q4305_2", [], correct: "##30", wrong: ["##31", "##29", "##28"], picture: 1982),
            Simple("q4305_3", [], correct: Word("March"), wrong: [Word("February"), Word("Mayo"), Word("June")], picture: 1982),
            Simple("q4305_4", [], correct: Word("Mayo"), wrong: [Word("February"), Word("March"), Word("June")], picture: 1982),
            Simple("q4305_5", [], correct: "##5", wrong: ["##4", "##3", "##6"], picture: 1982),
            Simple("q4305_6", [], correct: Word("wednesday"), wrong: [Word("tuesday"), Word("thursday"), Word("monday")], picture: 1982)),
        [4306, Choose] = () => Variants(
            Simple("q4306_1", [], correct: Word("Mayo"), wrong: [Word("March"), Word("April"), Word("June")], picture: 1983),
            Simple("q4306_2", [], correct: "##31", wrong: ["##30", "##29", "##28"], picture: 1983),
            Simple("q4306_3", [], correct: Word("April"), wrong: [Word("March"), Word("June"), Word("July")], picture: 1983),
            Simple("q4306_4", [], correct: Word("June"), wrong: [Word("April"), Word("March"), Word("July")], picture: 1983),
            Simple("q4306_5", [], correct: "##4", wrong: ["##5", "##3", "##6"], picture: 1983),
            Simple("q4306_6", [], correct: Word("tuesday"), wrong: [Word("wednesday"), Word("thursday"), Word("monday")], picture: 1983)),
        [4307, Choose] = () => Variants(
            Simple("q4307_1", [], correct: Word("June"), wrong: [Word("Mayo"), Word("April"), Word("July")], picture: 1984),
            Simple("q4307_2", [], correct: "##30", wrong: ["##31", "##29", "##28"], picture: 1984),
            Simple("q4307_3", [], correct: Word("Mayo"), wrong: [Word("April"), Word("August"), Word("July")], picture: 1984),
            Simple("q4307_4", [], correct: Word("July"), wrong: [Word("April"), Word("Mayo"), Word("August")], picture: 1984),
            Simple("q4307_5", [], correct: "##4", wrong: ["##5", "##3", "##6"], picture: 1984),
            Simple("q4307_6", [], correct: Word("sunday"), wrong: [Word("saturday"), Word("friday"), Word("monday")], picture: 1984)),
        [4308, Choose] = () => Variants(
            Simple("q4308_1", [], correct: Word("August"), wrong: [Word("July"), Word("June"), Word("September")], picture: 1985),
            Simple("q4308_2", [], correct: "##31", wrong: ["##30", "##29", "##28"], picture: 1985),
            Simple("q4308_3", [], correct: Word("July"), wrong: [Word("June"), Word("September"), Word("October")], picture: 1985),
            Simple("q4308_4", [], correct: Word("September"), wrong: [Word("October"), Word("July"), Word("June")], picture: 1985),
            Simple("q4308_5", [], correct: "##5", wrong: ["##4", "##3", "##6"], picture: 1985),
            Simple("q4308_6", [], correct: Word("thursday"), wrong: [Word("saturday"), Word("friday"), Word("wednesday")], picture: 1985)),
        [4309, Choose] = () => Variants(
            Simple("q4309_1", [], correct: Word("September"), wrong: [Word("July"), Word("August"), Word("October")], picture: 1986),
            Simple("q4309_2", [], correct: "##30", wrong: ["##31", "##29", "##28"], picture: 1986),
            Simple("q4309_3", [], correct: Word("August"), wrong: [Word("July"), Word("November"), Word("October")], picture: 1986),
            Simple("q4309_4", [], correct: Word("October"), wrong: [Word("November"), Word("July"), Word("August")], picture: 1986),
            Simple("q4309_5", [], correct: "##4", wrong: ["##5", "##3", "##6"], picture: 1986),
            Simple("q4309_6", [], correct: Word("friday"), wrong: [Word("saturday"), Word("thursday"), Word("wednesday")], picture: 1986)),
        [4310, Choose] = () => Variants(
            Simple("q4310_1", [], correct: Word("October"), wrong: [Word("September"), Word("August"), Word("November")], picture: 1987),
            Simple("q4310_2", [], correct: "##31", wrong: ["##30", "##29", "##28"], picture: 1987),
            Simple("q4310_3", [], correct: Word("September"), wrong: [Word("August"), Word("November"), Word("December")], picture: 1987),
            Simple("q4310_4", [], correct: Word("November"), wrong: [Word("September"), Word("December"), Word("August")], picture: 1987),
            Simple("q4310_5", [], correct: "##4", wrong: ["##5", "##3", "##6"], picture: 1987),
            Simple("q4310_6", [], correct: Word("saturday"), wrong: [Word("friday"), Word("thursday"), Word("sunday")], picture: 1987)),
        [4311, Choose] = () => Variants(
            Simple("q4311_1", [], correct: Word("November"), wrong: [Word("September"), Word("October"), Word("December")], picture: 1988),
            Simple("q4311_2", [], correct: "##30", wrong: ["##31", "##29", "##28"], picture: 1988),
            Simple("q4311_3", [], correct: Word("October"), wrong: [Word("September"), Word("January"), Word("December")], picture: 1988),
            Simple("q4311_4", [], correct: Word("December"), wrong: [Word("September"), Word("October"), Word("January")], picture: 1988),
            Simple("q4311_5", [], correct: "##5", wrong: ["##4", "##3", "##6"], picture: 1988),
            Simple("q4311_6", [], correct: Word("sunday"), wrong: [Word("friday"), Word("saturday"), Word("monday")], picture: 1988)),
        [4312, Choose] = () => Variants(
            Simple("q4312_1", [], correct: Word("December"), wrong: [Word("November"), Word("October"), Word("January")], picture: 1989),
            Simple("q4312_2", [], correct: "##31", wrong: ["##30", "##29", "##28"], picture: 1989),
            Simple("q4312_3", [], correct: Word("November"), wrong: [Word("October"), Word("January"), Word("February")], picture: 1989),
            Simple("q4312_4", [], correct: Word("January"), wrong: [Word("February"), Word("October"), Word("November")], picture: 1989),
            Simple("q4312_5", [], correct: "##4", wrong: ["##5", "##3", "##6"], picture: 1989),
            Simple("q4312_6", [], correct: Word("wednesday"), wrong: [Word("friday"), Word("thursday"), Word("tuesday")], picture: 1989)),

        // Quarter hours
        [4313, Choose] = () => Simple("q4313", [L(15, 26, 5), L(40, 60, 5)], correct: Term("Min_One") + " #@x1@-@x0@#",
            wrong: [Term("Min_One") + " #@x1@-@x0@+5#", Term("Min_One") + " #@x1@-@x0@+10#", Term("Min_One") + " #@x1@-@x0@+15#"]),
        [4316, Choose] = () => Variants(
            Simple("q4316_1", [], correct: Term("Min_One") + " ##30", wrong: [Term("Min_One") + " ##45", Term("Min_One") + " ##15",
                Term("Min_One") + " ##25"], picture: 725),
            Simple("q4316_2", [], correct: Term("Min_One") + " ##45", wrong: [Term("Min_One") + " ##30", Term("Min_One") + " ##15",
                Term("Min_One") + " ##25"], picture: 725),
            Simple("q4316_3", [], correct: Term("Min_One") + " ##15", wrong: [Term("Min_One") + " ##30", Term("Min_One") + " ##45",
                Term("Min_One") + " ##25"], picture: 725),
            Simple("q4316_4", [], correct: Term("Min_One") + " ##15", wrong: [Term("Min_One") + " ##30", Term("Min_One") + " ##45",
                Term("Min_One") + " ##25"], picture: 725),
            Simple("q4316_5", [], correct: Term("Min_One") + " ##30", wrong: [Term("Min_One") + " ##15", Term("Min_One") + " ##45",
                Term("Min_One") + " ##25"], picture: 725)),

        // Coins
        [4315, Choose, Write] = () => Simple("q4315", [L(4, 9, 2)], correct: "#(100-(@x0@*5))/10#", wrong: ["#(100-(@x0@*5))/10+1#", "#(100-(@x0@*5))/10-1#",
            "#(100-(@x0@*5))/10-2#"], picture: 1846),

        // Dinars
        [4314, Fill] = () => Variants(
            Boxes("q4314_1", 738, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x0@+@x1@#"], picture: 1990, labels: ["JD #@x0@#", "JD #@x1@#",
                "JD #@x2@#", "JD #@x3@#"]),
            Boxes("q4314_2", 739, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x0@+@x2@#"], picture: 1990, labels: ["JD #@x0@#", "JD #@x1@#",
                "JD #@x2@#", "JD #@x3@#"]),
            Boxes("q4314_3", 740, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x0@+@x3@#"], picture: 1990, labels: ["JD #@x0@#", "JD #@x1@#",
                "JD #@x2@#", "JD #@x3@#"]),
            Boxes("q4314_4", 741, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x1@+@x2@#"], picture: 1990, labels: ["JD #@x0@#", "JD #@x1@#",
                "JD #@x2@#", "JD #@x3@#"]),
            Boxes("q4314_5", 742, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x1@+@x3@#"], picture: 1990, labels: ["JD #@x0@#", "JD #@x1@#",
                "JD #@x2@#", "JD #@x3@#"]),
            Boxes("q4314_6", 743, [L(7, 21), L(1, 4), L(10, 21), L(15, 31)], answers: ["#@x2@+@x3@#"], picture: 1990, labels: ["JD #@x0@#", "JD #@x1@#",
                "JD #@x2@#", "JD #@x3@#"])),
    };
}

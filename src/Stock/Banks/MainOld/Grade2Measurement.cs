/*
 * Registers two-way questions on units of mass and capacity, each built by Simple when its lambda
 * is called. The correct and the wrong answer differ only in the unit, so the picture is what
 * decides between them.
 */
namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Where an entry has a variable, such as L(0, 4) in 167, no answer refers to it, so the
    /// correct unit must hold for every value it can take. When a picture is replaced, check the
    /// answer too: 178 and 179 both use q176 with the number 5, yet one expects L and the other mL.
    /// </summary>
    static readonly Section Grade2Measurement = new()
    {
        // Mass
        [167, Either] = () => Simple("q167", [L(0, 4)], correct: "##g", wrong: ["##kg"], picture: 6550),
        [168, Either] = () => Simple("q167", [L(0, 4)], correct: "##g", wrong: ["##kg"], picture: 6917),
        [169, Either] = () => Simple("q169", [L(0, 3)], correct: "##2 kg", wrong: ["##2 g"], picture: 6975),
        [170, Either] = () => Simple("q169", [], correct: "##3 kg", wrong: ["##3 g"], picture: 75),
        [171, Either] = () => Simple("q169", [L(0, 3)], correct: "##10 g", wrong: ["##10 kg"], picture: 6976),
        [172, Either] = () => Simple("q169", [], correct: "##20 g", wrong: ["##20 kg"], picture: 77),

        // Capacity
        [173, Either] = () => Simple("q173", [], correct: "##L", wrong: ["##mL"], picture: 78),
        [174, Either] = () => Simple("q173", [L(0, 4)], correct: "##mL", wrong: ["##L"], picture: 6977),
        [175, Either] = () => Simple("q173", [L(0, 2)], correct: "##mL", wrong: ["##L"], picture: 6978),
        [176, Either] = () => Simple("q176", [], correct: "##1 L", wrong: ["##1 mL"], picture: 81),
        [177, Either] = () => Simple("q176", [], correct: "##2 L", wrong: ["##2 mL"], picture: 82),
        [178, Either] = () => Simple("q176", [], correct: "##5 L", wrong: ["##5 mL"], picture: 83),
        [179, Either] = () => Simple("q176", [], correct: "##5 mL", wrong: ["##5 L"], picture: 84),
    };
}

/*
 * Registers geometry questions on points, lines and rays, on angles and on pairs of lines, in a
 * static Section. Each lambda calls Simple with a text key, a picture and fixed words for the
 * answers. Many entries also pass Turned, a variable for the angle of the figure, so one picture
 * can be shown in many positions. The lambdas read Turned when they are called, so the Section
 * does not depend on it while static fields are being initialised.
 */
namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// The correct word can stay fixed while Turned varies, because turning a figure changes
    /// neither the size of an angle nor how two lines meet. Use Turned only where the answer does
    /// not rest on direction. Entries 613 to 615 show the same picture 185 under three texts, and
    /// only 615 expects Yes, so a new picture there means checking all three answers. Perpendicular
    /// lines also intersect, yet 616 and 617 count intersectingline as wrong: the more exact word
    /// is the one accepted. The pairs of lines all use the text q622, whatever their number.
    /// </summary>
    static readonly Section Grade3Geometry = new()
    {
        // Points, lines and rays
        [597, Choose] = () => Simple("q597", [Turned], correct: Word("ray"), wrong: [Word("point"), Word("line"), Word("linesegment")], picture: 170),
        [598, Choose] = () => Simple("q597", [Turned], correct: Word("ray"), wrong: [Word("point"), Word("line"), Word("linesegment")], picture: 171),
        [599, Choose] = () => Simple("q597", [], correct: Neither, wrong: [Word("ray"), Word("point"), Word("linesegment")], picture: 172),
        [600, Choose] = () => Simple("q597", [Turned], correct: Word("line"), wrong: [Word("point"), Word("ray"), Word("linesegment")], picture: 173),
        [601, Choose] = () => Simple("q597", [], correct: Word("point"), wrong: [Word("line"), Word("ray"), Word("linesegment")], picture: 174),
        [602, Choose] = () => Simple("q597", [], correct: Neither, wrong: [Word("linesegment"), Word("ray"), Word("point")], picture: 175),
        [603, Choose] = () => Simple("q597", [Turned], correct: Word("linesegment"), wrong: [Word("point"), Word("ray"), Word("line")], picture: 176),
        [604, Choose] = () => Simple("q597", [L(1, 6), L(1, 4)], correct: Word("point"), wrong: [Word("linesegment"), Word("ray"), Word("line")], picture: 177),
        [605, Choose] = () => Simple("q605", [], correct: Word("ray"), wrong: [Word("point"), Word("line"), Word("linesegment")], picture: 169),

        // Angles
        [606, Choose] = () => Simple("q606", [], correct: Word("rightangle"), wrong: [Word("acuteangle"), Word("obtuseangle"), Neither], picture: 178),
        [607, Choose] = () => Simple("q607", [Turned], correct: Word("rightangle"), wrong: [Word("acuteangle"), Word("obtuseangle"), Neither], picture: 179),
        [608, Choose] = () => Simple("q607", [Turned], correct: Word("rightangle"), wrong: [Word("acuteangle"), Word("obtuseangle"), Neither], picture: 180),
        [609, Choose] = () => Simple("q607", [Turned], correct: Word("acuteangle"), wrong: [Word("rightangle"), Word("obtuseangle"), Neither], picture: 181),
        [610, Choose] = () => Simple("q607", [Turned], correct: Word("acuteangle"), wrong: [Word("rightangle"), Word("obtuseangle"), Neither], picture: 182),
        [611, Choose] = () => Simple("q607", [Turned], correct: Word("obtuseangle"), wrong: [Word("acuteangle"), Word("rightangle"), Neither], picture: 183),
        [612, Choose] = () => Simple("q607", [Turned], correct: Word("obtuseangle"), wrong: [Word("acuteangle"), Word("rightangle"), Neither], picture: 184),
        [613, Either] = () => Simple("q613", [Turned], correct: No, wrong: [Yes], picture: 185),
        [614, Either] = () => Simple("q614", [Turned], correct: No, wrong: [Yes], picture: 185),
        [615, Either] = () => Simple("q615", [Turned], correct: Yes, wrong: [No], picture: 185),

        // Pairs of lines
        [616, Choose] = () => Simple("q622", [Turned],
            correct: Word("perpendicularline"), wrong: [Word("parallelline"), Word("intersectingline"), Neither], picture: 186),
        [617, Choose] = () => Simple("q622", [Turned],
            correct: Word("perpendicularline"), wrong: [Word("parallelline"), Word("intersectingline"), Neither], picture: 187),
        [618, Choose] = () => Simple("q622", [Turned],
            correct: Word("parallelline"), wrong: [Word("perpendicularline"), Word("intersectingline"), Neither], picture: 188),
        [619, Choose] = () => Simple("q622", [Turned],
            correct: Word("parallelline"), wrong: [Word("perpendicularline"), Word("intersectingline"), Neither], picture: 189),
        [620, Choose] = () => Simple("q622", [Turned],
            correct: Word("intersectingline"), wrong: [Word("perpendicularline"), Word("parallelline"), Neither], picture: 190),
        [621, Choose] = () => Simple("q622", [Turned],
            correct: Word("intersectingline"), wrong: [Word("perpendicularline"), Word("parallelline"), Neither], picture: 191),
        [622, Choose] = () => Simple("q622", [Turned],
            correct: Word("intersectingline"), wrong: [Word("perpendicularline"), Word("parallelline"), Neither], picture: 192),
    };

    /// <summary>The number of degrees by which the figure is turned.</summary>
    static Limitation Turned => L(0, 360, 15);
}

/*
 * Checks in tables how the text that a pupil types is read. IsRight compares it with the correct
 * answer, Stored gives the form that is kept, IsTask recognises a mere copy of the task, and
 * AskedThing.Without takes off a unit or name that the question asks for. They work on plain
 * strings, so no stage or server is needed. Many rows stand in pairs that differ in one detail,
 * which marks the border of a rule.
 */
namespace Vantoq.App.Tests;

public class AnswerTextTests
{
    /// <summary>
    /// A comma is read by what follows it: "1,5" is 1.5, "67,000" is 67000, and "5,565" may be
    /// either 5.565 or 5565, so it is stored with its comma. If the correct answer is itself a list
    /// such as "2,4", the comma separates. A fraction equals its exact decimal (3/4 and 0.75, but
    /// not 1/3 and 0.33), while 10/2 isn't accepted for 5. Exponents don't count as numbers. Signs
    /// such as "!" are dropped; AnswerTest.Replay splits stored answers at that sign.
    /// </summary>
    [Theory]
    [InlineData("7", "7.0", true, "7")]
    [InlineData("05", "5", true, "5")]
    [InlineData(" 12 ", "12", true, "12")]
    [InlineData("1,000", "1000", true, "1000")]
    [InlineData("1,5", "1.5", true, "1.5")]
    [InlineData("1,5", "15", false, "1.5")]
    [InlineData("5,565", "5.565", true, "5,565")]
    [InlineData("5,565", "5565", true, "5,565")]
    [InlineData("5,565", "55.65", false, "5,565")]
    [InlineData("67,000", "67", false, "67000")]
    [InlineData("4.62e6", "4620000.0", false, "4.62e6")]
    [InlineData("0,125", "0.125", true, "0.125")]
    [InlineData("٣٫٥", "3.5", true, "3.5")]
    [InlineData("۳٫۵", "3.5", true, "3.5")]
    [InlineData("−4", "-4", true, "-4")]
    [InlineData("—4", "-4", true, "-4")]
    [InlineData("- 4", "-4", true, "-4")]
    [InlineData("\u200F-4\u200E", "-4", true, "-4")]
    [InlineData("9\u034F6\uFE00", "96", true, "96")]
    [InlineData("-", "-4", false, "-")]
    [InlineData("12 500", "12500", true, "12500")]
    [InlineData("5.", "5", true, "5")]
    [InlineData("-0", "0", true, "0")]
    [InlineData("3/4", "3/4", true, "3/4")]
    [InlineData("3/4", "0.75", true, "3/4")]
    [InlineData("11 1/2", "11.5", true, "11 1/2")]
    [InlineData(@"٣\٤", "0.75", true, "3/4")]
    [InlineData("-٣/٢", "-1.5", true, "-3/2")]
    [InlineData("0.75", "3/4", true, "0.75")]
    [InlineData("1/3", "0.33", false, "1/3")]
    [InlineData("10/2", "5", false, "10/2")]
    [InlineData("2,4", "2,4", true, "2,4")]
    [InlineData("٢ ، ٤", "2,4", true, "2 , 4")]
    [InlineData("24", "2,4", false, "24")]
    [InlineData("2.4", "2,4", false, "2.4")]
    [InlineData("1,2,3", "123", false, "1,2,3")]
    [InlineData("abc", "0", false, "abc")]
    [InlineData("5", "even", false, "5")]
    [InlineData("NaN", "0", false, "NaN")]
    [InlineData("4.62e6", "4620000", false, "4.62e6")]
    [InlineData("71E-2", "0.71", false, "71E-2")]
    [InlineData("0.000006", "0.000006", true, "0.000006")]
    [InlineData("4!5?^$|\n", "45", true, "45")]
    [InlineData("   ", "", false, "")]
    public void Typed_answers(string typed, string correct, bool right, string stored)
        => Assert.Equal((right, stored), (AnswerText.IsRight(typed, correct), AnswerText.Stored(typed, correct)));

    /// <summary>
    /// With asDecimal, 3/4 is refused although its value is right. The value still decides among
    /// decimals, so ".750" passes without its leading zero and with one too many at the end.
    /// </summary>
    [Fact]
    public void A_decimal_that_is_asked_for_is_no_fraction()
        => Assert.Equal((false, true), (AnswerText.IsRight("3/4", "0.75", asDecimal: true), AnswerText.IsRight(".750", "0.75", asDecimal: true)));

    /// <summary>
    /// The task is 46 ÷ 4. Multiplying both numbers by 2 gives 92/8, which is still the task, but
    /// the reduced 23/2 is an answer. 6/4 shows that whole numbers are compared, not the end of
    /// "46".
    /// </summary>
    [Theory]
    [InlineData("46/4", true)]
    [InlineData("046/4", true)]
    [InlineData("92/8", true)]
    [InlineData("23/2", false)]
    [InlineData("6/4", false)]
    public void The_task_itself_is_no_answer(string typed, bool isTask) => Assert.Equal(isTask, AnswerText.IsTask(typed, "ما الناتج؟\n46 ÷ 4"));

    /// <summary>
    /// With mostOff 1, everything from 39 to 41 is right for 40; 41.5 is 1.5 away. An empty text
    /// stays wrong whatever the tolerance.
    /// </summary>
    [Theory]
    [InlineData("٤١", true)]
    [InlineData("39", true)]
    [InlineData("41.5", false)]
    [InlineData("", false)]
    public void A_measured_angle_may_be_a_degree_off(string typed, bool right) => Assert.Equal(right, AnswerText.IsRight(typed, "40", mostOff: 1));

    /// <summary>
    /// A unit goes only if the question asks for it: "5000 km" keeps its unit when metres are
    /// wanted, and "60 cm" when cm² are. "5 آلاف" stays whole because the word changes the number
    /// to 5000. "x =" goes when x is asked for, "y=" doesn't. "46/4 m" becomes "46/4", a form that
    /// IsTask recognises.
    /// </summary>
    [Theory]
    [InlineData("80 رغيفًا", "باع الخبّاز 4 صناديق. كم رغيفًا باع؟", "80")]
    [InlineData("٨٠ رغيفا", "باع الخبّاز 4 صناديق. كم رغيفًا باع؟", "80")]
    [InlineData("12.5litres", "How many litres are in 5 bottles?", "12.5")]
    [InlineData("5000 km", "A road is 5 km long. How many metres is that?", "5000 km")]
    [InlineData("9.50 JD", "10 tickets cost 95 JD. How many dinars does one ticket cost?", "9.50")]
    [InlineData("9.7cm", "How long is the side in centimetres?", "9.7")]
    [InlineData("٤ امتار", "حجم الصندوق 468 m³. كم مترًا طول x؟", "4")]
    [InlineData("5 كتب", "كم كتابًا قرأت؟", "5")]
    [InlineData("5 آلاف", "كم كتابًا في المكتبة؟", "5 آلاف")]
    [InlineData("60 سم2", "كم سنتيمترًا مربّعًا مساحته؟", "60")]
    [InlineData("60 m²", "ما مساحة الأرض بالأمتار المربّعة؟", "60")]
    [InlineData("60 cm", "What is its area in cm²?", "60 cm")]
    [InlineData("46/4 m", "46 ÷ 4 = ? How many metres is that?", "46/4")]
    [InlineData("10.2 m", "A rope is 10.17 m long. Round this to the nearest tenth.", "10.2")]
    [InlineData("5 m", "A pen of 12 cm costs 3 JD. How many pens cost 15 JD?", "5 m")]
    [InlineData("90 degrees", "What is the measure of an exterior angle?", "90")]
    [InlineData("x = -4", "ما قيمة x؟", "-4")]
    [InlineData("y=-4", "ما قيمة x؟", "y=-4")]
    [InlineData("3a", "What is a + a + a?", "3a")]
    public void What_is_asked_for_may_stand_behind_the_number(string typed, string question, string number) => Assert.Equal(number, AskedThing.Without(typed, question));

    /// <summary>Otherwise whoever only copies the number, with a comma in it, has divided by 1000.</summary>
    [Theory]
    [InlineData("How many kilometres are in 5565 m?", "5565")]
    [InlineData("How many kilometres are in 55650 dm? (1.5565)", "5,565")]
    public void A_comma_groups_the_number_of_the_question(string question, string meant) => Assert.Equal(meant, AnswerText.WithoutComma("5,565", question));
}

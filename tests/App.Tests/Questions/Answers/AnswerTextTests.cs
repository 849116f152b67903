/*
 * Checks how a pupil's typed text becomes a number, a verdict and a stored text.
 * AnswerText.IsRight compares the text with the right answer, and AnswerText.ToStored gives the
 * form that is kept. TypedNumber takes words and units away, with the question's wording deciding
 * which of them are acceptable, and returns a text that is still to be compared.
 * AnswerText.RepeatsQuestion recognises a fraction that only restates the task, and
 * AnswerText.WithoutGroupingComma settles an ambiguous comma with the help of the question. The
 * tests share no state: each row calls these methods with its own texts.
 */
namespace Vantoq.App.Tests;

/// <summary>
/// The same typed words can give different numbers, because the question counts too. "7 tenths" is
/// 7/10 if the value of a digit is asked for, but 7 if the question asks how many tenths there are.
/// "24 cm" is accepted for a perimeter because the texts shown beside the question use cm, while
/// "60 cm" is refused for an area in cm². A refused text comes back as typed, so a change that
/// returns just its digits would turn a wrong unit into a right answer. For the comma, 5565 must
/// stand in the question as a whole number: 55650 and 1.5565 don't count.
/// </summary>
public class AnswerTextTests
{
    /// <summary>
    /// A comma before three digits can mean thousands or decimals, so 5,565 matches both 5565 and
    /// 5.565 and is stored with its comma. With one digit after it, as in 1,5, it is a decimal
    /// comma, and 0,125 is 0.125. Fractions are compared exactly: 3/4 equals 0.75, but 1/3 isn't
    /// 0.33. Some forms are refused although their value fits: 10/2 for 5, 1 64/5 for 13.8 and
    /// 4.62e6 for 4620000. The stored text tidies digits, signs and spaces but keeps the form, so
    /// 3/4 doesn't become 0.75, and text that is no number, such as abc, stays.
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
    [InlineData("9,420", "9.42", true, "9,420")]
    [InlineData("67,000", "67", false, "67000")]
    [InlineData("4.62e6", "4620000.0", false, "4.62e6")]
    [InlineData("0,125", "0.125", true, "0.125")]
    [InlineData("٣٫٥", "3.5", true, "3.5")]
    [InlineData("٣٬٥٠٠", "3500", true, "3500")]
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
    [InlineData("1/2", "0.75", false, "1/2")]
    [InlineData("0.75", "3/4", true, "0.75")]
    [InlineData("1/3", "0.33", false, "1/3")]
    [InlineData("10/2", "5", false, "10/2")]
    [InlineData("٪٧٠", "0.7", true, "%70")]
    [InlineData("13 4/5", "13.8", true, "13 4/5")]
    [InlineData("1 64/5", "13.8", false, "1 64/5")]
    [InlineData("1,2,3", "123", false, "1,2,3")]
    [InlineData("abc", "0", false, "abc")]
    [InlineData("5", "even", false, "5")]
    [InlineData("NaN", "0", false, "NaN")]
    [InlineData("4.62e6", "4620000", false, "4.62e6")]
    [InlineData("71E-2", "0.71", false, "71E-2")]
    [InlineData("0.000006", "0.000006", true, "0.000006")]
    [InlineData("4!5?^$|\n", "45", true, "45")]
    [InlineData("   ", "", false, "")]
    public void Typed_answers_are_marked_and_stored(string typedAnswer, string rightAnswer, bool isRight, string storedAnswer) =>
        Assert.Equal((isRight, storedAnswer), (AnswerText.IsRight(typedAnswer, rightAnswer), AnswerText.ToStored(typedAnswer)));

    /// <summary>
    /// Without requiresDecimal, 3/4 is right for 0.75, as a row above shows, so the flag alone
    /// makes the difference here. It rules out the fraction form but not other ways to write the
    /// decimal: .750 lacks the leading zero, has an extra one at the end, and is still right.
    /// </summary>
    [Fact]
    public void Fractions_are_wrong_if_a_decimal_is_required() =>
        Assert.Equal(
            (false, true),
            (AnswerText.IsRight("3/4", "0.75", requiresDecimal: true), AnswerText.IsRight(".750", "0.75", requiresDecimal: true))
        );

    /// <summary>
    /// An answer repeats the task if it has the same two numbers, in digits or from a sentence such
    /// as "Divide 69 by 5.", or both multiplied alike: 92/8 doubles 46 ÷ 4, and 216/8000 is 0.216 ÷
    /// 8 times 1000. Results of real work don't count: 23/2 is reduced, and 115/10 is 11.5 in
    /// tenths. 21/400 for 0.21 ÷ 4 is accepted as well, although both numbers are multiplied by
    /// 100; it can't be reduced further. Numbers must match whole, so the 6 in 6/4 isn't found in
    /// 46.
    /// </summary>
    [Theory]
    [InlineData("46/4", "46 ÷ 4", true)]
    [InlineData("046/4", "46 ÷ 4", true)]
    [InlineData("92/8", "46 ÷ 4", true)]
    [InlineData("23/2", "46 ÷ 4", false)]
    [InlineData("115/10", "46 ÷ 4", false)]
    [InlineData("6/4", "46 ÷ 4", false)]
    [InlineData("69/5", "Divide 69 by 5.", true)]
    [InlineData("69/5", "أقسم 69 على 5.", true)]
    [InlineData("216/8000", "0.216 ÷ 8", true)]
    [InlineData("21/400", "0.21 ÷ 4", false)]
    [InlineData("27/1000", "0.216 ÷ 8", false)]
    [InlineData("35/50", "5 notebooks cost 3.5 JD.", false)]
    public void Repeating_the_calculation_of_the_question_is_no_answer(string typedAnswer, string question, bool isTask) =>
        Assert.Equal(isTask, AnswerText.RepeatsQuestion(typedAnswer, question));

    /// <summary>An answer that isn't accepted as a number stays as it was typed.</summary>
    [Theory]
    // names of things are ignored
    [InlineData("80 رغيفًا", "كم رغيفًا باع؟", "80")]
    [InlineData("٥ كرات حمراء", "كم كرة حمراء في الكيس؟", "5")]
    [InlineData("12 حرفًا", "ما عدد أحرف هذا المجسّم؟", "12")]
    [InlineData("12 (edges)", "How many edges?", "12")]
    [InlineData("(3)", "Write the number of its division.", "3")]
    [InlineData("x = {-5}", "Solve the equation.", "-5")]
    [InlineData("= 5", "2 + 3", "5")]
    [InlineData("الجواب 5", "ما الناتج؟", "5")]
    // units are ignored under all their names, also if they are squared or cubed, before or after the number
    [InlineData("12.5litres", "How many litres are in 5 bottles?", "12.5")]
    [InlineData("٤ امتار", "حجم الصندوق 468 m³. كم مترًا طول x؟", "4")]
    [InlineData("٦٠ سم٢", "كم سنتيمترًا مربّعًا مساحته؟", "60")]
    [InlineData("سم٢ ٦٠", "كم سنتيمترًا مربّعًا مساحته؟", "60")]
    [InlineData("60 cm 2", "What is its area in cm²?", "60")]
    [InlineData("60 sq cm", "What is its area in cm²?", "60")]
    [InlineData("60 م²", "ما مساحة الأرض بالأمتار المربّعة؟", "60")]
    [InlineData("JD 2100", "How many dinars is that?", "2100")]
    [InlineData("36 د.أ", "كم دينارًا دفع؟", "36")]
    [InlineData("36 د", "كم دقيقة لعب؟", "36")]
    [InlineData("36 دينارًا أردنيًّا", "كم دينارًا دفع؟", "36")]
    [InlineData("110°", "ما قياس الزاوية بالدرجات؟", "110")]
    [InlineData("110°", @"a = 70^\circ, b = ?", "110")]
    [InlineData("زاوية 110", "ما قياس الزاوية بالدرجات؟", "110")]
    [InlineData("-4 °س", "كانت درجة الحرارة -2 °C، ثم انخفضت 2 °C. كم أصبحت؟", "-4")]
    [InlineData("9 C", "كانت درجة الحرارة -4 °C، ثم ارتفعت 13 °C. كم أصبحت؟", "9")]
    [InlineData("10.2 m", "A rope is 10.17 m long. Round this to the nearest tenth.", "10.2")]
    [InlineData("Week 3", "In which week did 30 mm of rain fall?", "3")]
    [InlineData("24 cm", "What is its perimeter?", "24", "5 cm, 7 cm")]
    // numbers with a unit that the question doesn't ask for aren't accepted
    [InlineData("5000 km", "A road is 5 km long. How many metres is that?", "5000 km")]
    [InlineData("60 cm", "What is its area in cm²?", "60 cm")]
    [InlineData("40000 t", "40 t = ◻ kg\nWhat is the missing number?", "40000 t")]
    [InlineData("1 g", "This is its mass in grams after 3 weeks. What is it in kilograms?", "1 g")]
    [InlineData("4 m", "A ribbon is 12 m long. How many pieces of 3 m are that?", "4 m")]
    [InlineData("21 degrees", "What is the area of the rectangle in squares?", "21 degrees")]
    // other words and signs are ignored or change the number, or the answer isn't accepted
    [InlineData("5 آلاف", "كم كتابًا في المكتبة؟", "5000")]
    [InlineData("2.5 million people", "How many people live there?", "2500000")]
    [InlineData("5 thousands", "How many thousands are in 5000?", "5")]
    [InlineData("7 tenths", "What is the value of the underlined digit?", "7/10")]
    [InlineData("minus 7 tenths", "What is the value of the underlined digit?", "-7/10")]
    [InlineData("7 tenths", "How many tenths are in 0.7?", "7")]
    [InlineData("5 أجزاء من مئة", "ما قيمة الرقم الذي تحته خط؟", "5/100")]
    [InlineData("9 عشرات", "ما العدد الذي يتكوّن من 9 عشرات؟", "9 عشرات")]
    [InlineData("3 أمتار ونصف", "كم مترًا طوله؟", "3.5")]
    [InlineData("٣ و ١/٢ متر", "كم مترًا طوله؟", "3 1/2")]
    [InlineData("4 degrees below zero", "What is the temperature in °C?", "-4")]
    [InlineData("4- درجات", "كم درجة الحرارة؟", "-4")]
    [InlineData("50%", "What is half of 100?", "50%")]
    [InlineData("35x", "What is 5 × 7?", "35x")]
    [InlineData("x = -4", "ما قيمة x؟", "-4")]
    [InlineData("س = ٤", "ما قيمة x؟", "4")]
    [InlineData("4 = x", "ما قيمة x؟", "4")]
    [InlineData("f(-2) = 11", "f(x) = 5 − 3x\nf(−2)", "11")]
    [InlineData("88 − 3 = 85", "أطرح. ما الناتج؟", "85")]
    [InlineData("≈ 2400 كعكة", "كم كعكة يبيع تقريبًا؟", "2400")]
    [InlineData("x = 45°", "What is x? (x + 20)°", "45")]
    [InlineData("403 dollars", "What is the lowest price, to the nearest dinar?", "403 dollars")]
    [InlineData("46/4 m", "46 ÷ 4 = ? How many metres is that?", "46/4")]
    public void Numbers_are_read_from_answers_with_words_and_units(
        string typedAnswer,
        string question,
        string number,
        string shownTexts = ""
    ) => Assert.Equal(number, TypedNumber.ReadNumber(typedAnswer, question, shownTexts));

    /// <summary>The program tells pupils if only the unit of their answer is wrong, and compares the number without its unit for this.</summary>
    [Theory]
    [InlineData("14 cm", "14")]
    [InlineData("سم ١٤٫٥", "14.5")]
    [InlineData("minus 14 °C", "-14")]
    [InlineData("14 balls", "14 balls")]
    [InlineData("14", "14")]
    public void Units_of_measurement_are_removed_from_answers(string typedAnswer, string number) =>
        Assert.Equal(number, TypedNumber.WithoutUnit(typedAnswer));

    /// <summary>Pupils who only copy the question's number as "5,565" must not get it marked as 5.565, which is the right answer.</summary>
    [Theory]
    [InlineData("How many kilometres are in 5565 m?", "5565")]
    [InlineData("How many kilometres are in 55650 dm? (1.5565)", "5,565")]
    public void Commas_separate_thousands_in_a_number_that_the_question_contains(string question, string expected) =>
        Assert.Equal(expected, AnswerText.WithoutGroupingComma("5,565", question));
}

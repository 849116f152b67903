/*
 * Checks which numbers the Limitation classes can draw, and how rules and shuffles act on
 * limitations before a draw. getNo receives the numbers drawn so far, which only formulas in
 * LimitationLabel need here, so other tests pass an empty list. Rules and shuffles change the
 * limitations they are given, so they have to run before getNo. As draws are random, the tests
 * repeat them and compare the set of outcomes.
 */
namespace Vantoq.App.Tests;

public class LimitationTests
{
    /// <summary>
    /// The result is compared with the complete list of allowed numbers, so both a forbidden and a
    /// missing number fail. The longest list has nine values, and missing one of them in 400 even
    /// draws is practically impossible.
    /// </summary>
    static double[] DrawDistinctNumbers(Limitation limitation, int drawCount = 400) =>
        [.. Enumerable.Range(0, drawCount).Select(_ => limitation.getNo([])).Distinct().Order()];

    /// <summary>
    /// The upper bound is excluded, so multiples of 2 from 1 to 10 end at 8, but equal bounds allow
    /// that one number. LimitationDecimal leaves out whole numbers: 38 to 41 with one decimal place
    /// gives 3.8 and 3.9, not 4. A copy of the fixed 3.14 draws 3.
    /// </summary>
    public static TheoryData<Limitation, double[]> Ranges =>
        new()
        {
            { new(1, 10, multiPlayer: 2), [2, 4, 6, 8] },
            { new(-10, 11, multiPlayer: 10), [-10, 0, 10] },
            { new(5, 5), [5] },
            { new(5, 5, multiPlayer: 5), [5] },
            { new(0, 1), [0] },
            { new(37, 38, 2, 2), [.37] },
            { new LimitationDecimal(30, 40, 1, 1, 1, false), [3.1, 3.2, 3.3, 3.4, 3.5, 3.6, 3.7, 3.8, 3.9] },
            { new LimitationDecimal(38, 41, 1, 1, 1, false), [3.8, 3.9] },
            { new LimitationDecimal(350, 351, 2, 2, 1, false), [3.5] },
            { new LimitationPrime(8, 18, 0, 0, 1, false), [11, 13, 17] },
            { new LimitationPrime(-4, 3, 0, 0, 1, false), [-3, -2, 2] },
            { new LimitationPrime(5, 8, 0, 0, 2, false), [5, 7] },
            { new LimitationFilled(180, 230, 10), [180, 190, 210, 220] },
            { new LimitationFixed(3.14), [3.14] },
            { new LimitationFixed(3.14).getCopy(), [3] },
        };

    /// <summary>
    /// Discovery doesn't enumerate the rows, so the limitations are created when the test runs.
    /// </summary>
    [Theory, MemberData(nameof(Ranges), DisableDiscoveryEnumeration = true)]
    public void Only_allowed_numbers_are_drawn(Limitation limitation, double[] values) =>
        Assert.Equal(values, DrawDistinctNumbers(limitation));

    [Fact]
    public void Limitations_without_an_allowed_number_cause_an_error_at_once()
    {
        // None of these ranges contains an allowed number: 1 is no multiple of 3, and 24 to 28
        // contain no prime. A draw that simply tried again until a number fits would never end.
        Limitation[] impossible =
        [
            new(1, 2, multiPlayer: 3),
            new(1, 9, multiPlayer: 0),
            new LimitationPrime(24, 29, 0, 0, 1, false),
            new LimitationFilled(100, 110, 1),
        ];
        Assert.All(impossible, limitation => Assert.Throws<NoValidValueException>(() => limitation.getNo([])));
    }

    /// <summary>
    /// The first draw picks one or two decimal places, so its result lies between 1/100 and 9/10.
    /// The count then serves as the limit for the next draw, which leaves only one place.
    /// </summary>
    [Fact]
    public void The_random_number_of_decimal_places_never_grows()
    {
        var limitation = new Limitation(1, 10, 1, 3, 1, domin: true);
        Assert.InRange(limitation.getNo([]), .01, .9);
        Assert.InRange(limitation.maxFracCount, 1, 2);
        limitation.getNo([]);
        Assert.Equal(1, limitation.maxFracCount);
    }

    /// <summary>
    /// The numbers drawn before are x0 = 7, x1 = 30 and x2 = 1. In the last row, 7 / 4 = 1.75 is
    /// rounded to 1.8, and 1/3 * 3 adds exactly 1, which makes 2.8.
    /// </summary>
    [Theory]
    [InlineData("", .02468)]
    [InlineData("@x0@+@x1@", 37)]
    [InlineData("@x1@ * -1", -30)]
    [InlineData("#@x0@^2#", 49)]
    [InlineData("#@x0@/2##Round", 4)]
    [InlineData("#@x2@/3##Round(0.01)", .33)]
    [InlineData("#@x1@##SIN", .5)]
    [InlineData("#@x0@/2##Ceiling", 4)]
    [InlineData("#@x0@*@x2@#00#DT", 700)]
    [InlineData("digit(@x0@ * @x1@, 100)", 2)]
    [InlineData("round(@x0@ / 4, 0.1) + 1/3 * 3", 2.8)]
    public void Formulas_can_use_numbers_that_were_drawn_before(string formula, double value) =>
        Assert.Equal(value, new LimitationLabel(formula).getNo([7, 30, 1]));

    /// <summary>
    /// A number below the rounding step is kept, so 7 stays 7 with Round(10). The midpoint 2.25
    /// goes to the even digit.
    /// </summary>
    [Theory]
    [InlineData("Round(10)", 7, 7)]
    [InlineData("Round(10)", 347, 350)]
    [InlineData("Round(0.1)", 2.25, 2.2)]
    public void Numbers_are_rounded_as_their_tag_says(string tag, double number, double rounded) =>
        Assert.Equal(rounded, new LimitationLabel("").RoundNumber(tag, number));

    [Fact]
    public void A_rule_between_two_limitations_always_holds()
    {
        for (int i = 0; i < 200; i++)
        {
            Limitation greater = new(2, 10),
                smaller = new(1, 9);
            // The rule adjusts the limits of both limitations before anything is drawn. Fresh
            // limitations are needed in each round because the previous ones are already narrowed.
            new Rules("0,2", "0,1", Rules.VarRules.Greater).doRule(greater, smaller);
            Assert.True(greater.getNo([]) > smaller.getNo([]));

            List<Limitation> greaterFraction = [new(0, 2), new(1, 9), new(8, 8)],
                smallerFraction = [new(0, 2), new(1, 9), new(6, 6)];
            new Rules(Rules.VarRules.Subtract).doRule(greaterFraction, smallerFraction, mustBeSimplified: true);
            double[] greaterParts = [.. greaterFraction.Select(limitation => limitation.getNo([]))],
                smallerParts = [.. smallerFraction.Select(limitation => limitation.getNo([]))];
            // The denominators are fixed at 8 and 6. A simplified fraction then needs an odd
            // numerator over 8, and 1 or 5 over 6.
            Assert.True(
                greaterParts[0] + greaterParts[1] / greaterParts[2] >= smallerParts[0] + smallerParts[1] / smallerParts[2]
                    && greaterParts[1] < greaterParts[2]
                    && smallerParts[1] < smallerParts[2]
                    && greaterParts[1] % 2 == 1
                    && smallerParts[1] is 1 or 5
            );
        }
    }

    [Fact]
    public void Shuffling_moves_only_the_given_positions()
    {
        // Each limitation has its own starting index as its minimum, so the joined minimums show
        // the current order as a string of digits.
        List<Limitation> limitations = [.. Enumerable.Range(0, 8).Select(i => new Limitation(i, i))];
        string CurrentOrder() => string.Concat(limitations.Select(limitation => limitation.minInt));
        HashSet<string> OrdersAfter(Action shuffle) =>
            [
                .. Enumerable
                    .Range(0, 200)
                    .Select(_ =>
                    {
                        shuffle();
                        return CurrentOrder();
                    }),
            ];

        // Three positions have 3! = 6 orders, and 200 shuffles should produce all of them. Each
        // shuffle continues from the order the last one left, which is why the list is sorted
        // again before the next kind is tested.
        Assert.Equal(6, OrdersAfter(new Scattering(limitations, [0, 1, 2]).doScattaring).Count);
        limitations.Sort((a, b) => a.minInt - b.minInt);
        Assert.Equal(["01234567", "01634527"], OrdersAfter(new KeyScattering(limitations, [2, 6]).doScattaring).Order());
        limitations.Sort((a, b) => a.minInt - b.minInt);
        // Couples move as units: when "1 5" and "3 7" change places, 1 swaps with 3 and 5 swaps
        // with 7, which gives 03214765.
        Assert.Equal(["01234567", "03214765"], OrdersAfter(new CouplesScattering(limitations, ["1 5", "3 7"]).doScattaring).Order());
    }
}

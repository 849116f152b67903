namespace Vantoq.Stock;

/// <summary>Numbers 886 to 1583, 3304 to 3311 and 3640: grades 2 to 6, a file for each field.</summary>
public sealed partial class MainOld2() : Bank(() =>
[
    HundredsAndTens, ComparingThreeDigits, FourDigitNumbers, AddingFourDigits, Multiplying, LargeNumbers, EstimatingAndDividing,
    Millions, SumsAndWordProblems, EstimatingProducts, LongMultiplication, Divisibility, Integers, Fractions, DividingFractions,
]);

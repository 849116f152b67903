namespace Vantoq.Stock;

/// <summary>Questions 886 to 1583, 3304 to 3311 and 3640, for grades 2 to 6. One file for each topic.</summary>
public sealed partial class MainOld2() : Bank(() =>
[
    HundredsAndTens, ComparingThreeDigits, FourDigitNumbers, AddingFourDigits, Multiplying, LargeNumbers, EstimatingAndDividing,
    Millions, SumsAndWordProblems, EstimatingProducts, LongMultiplication, Divisibility, Integers, Fractions, DividingFractions,
]);

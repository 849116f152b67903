namespace Vantoq.Questions;

/// <summary>
/// Shuffles some of a question's limitations before each draw, so that the variables exchange their ranges. The question's own list is changed.
/// </summary>
public class Scattering
{
    /// <summary>The indices of the numbers or limitations that are shuffled.</summary>
    public int[] indexOfNums = [];
    public List<double> nums = [];
    public List<Limitation> Lims = [];

    /// <summary>Whether the limitations in "Lims" are shuffled. Otherwise, the numbers in "nums" are shuffled.</summary>
    public bool useLims = true;

    public Scattering() { }

    public Scattering(List<double> nums, int[] indexOfNums) => (this.nums, this.indexOfNums, useLims) = (nums, indexOfNums, false);

    public Scattering(List<Limitation> Lims, int[] indexOfNums) => (this.Lims, this.indexOfNums) = (Lims, indexOfNums);

    public virtual void doScattaring()
    {
        if (useLims)
            Shuffle(indexOfNums, (i, j) => (Lims[i], Lims[j]) = (Lims[j], Lims[i]));
        else
            Shuffle(indexOfNums, (i, j) => (nums[i], nums[j]) = (nums[j], nums[i]));
    }

    /// <summary>Swaps two random positions, up to ten times. The callback swaps the elements at these positions.</summary>
    internal static void Shuffle<T>(T[] positions, Action<T, T> swap)
    {
        for (int round = 0; round < 10; round++)
        {
            int firstIndex = RandomSource.NextInteger(0, positions.Length),
                secondIndex = RandomSource.NextInteger(0, positions.Length);
            if (firstIndex == secondIndex)
                continue;
            (positions[firstIndex], positions[secondIndex]) = (positions[secondIndex], positions[firstIndex]);
            swap(positions[firstIndex], positions[secondIndex]);
        }
    }
}

/// <summary>Shuffles the limitations at the given indices, so that these variables exchange their ranges.</summary>
public class KeyScattering(List<Limitation> Lims, int[] indexes)
{
    public int[] indexes = indexes;
    public List<Limitation> Lims = Lims;

    public virtual void doScattaring() => Scattering.Shuffle(indexes, (i, j) => (Lims[i], Lims[j]) = (Lims[j], Lims[i]));
}

/// <summary>Shuffles pairs of limitations. A pair is given by two indices, such as "1 11".</summary>
public class CouplesScattering : Scattering
{
    public string[] couplesIndexes;

    public CouplesScattering(List<Limitation> Lims, string[] couplesIndexes) => (this.Lims, this.couplesIndexes) = (Lims, couplesIndexes);

    public override void doScattaring() => Shuffle(couplesIndexes, (a, b) =>
        {
            var (firstPair, secondPair) = (ParsePair(a), ParsePair(b));
            for (int k = 0; k < 2; k++)
                (Lims[firstPair[k]], Lims[secondPair[k]]) = (Lims[secondPair[k]], Lims[firstPair[k]]);
        });

    static int[] ParsePair(string pair) => [.. pair.Split(' ').Select(int.Parse)];
}

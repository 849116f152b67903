namespace Vantoq.Questions;

/// <summary>Shuffles, before each draw, which limitation draws which variable. Works on the question's own list.</summary>
public class Scattering
{
    public int[] indexOfNums = [];
    public List<double> nums = [];
    public List<Limitation> Lims = [];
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

    /// <summary>Swaps ten times two of the places, and what stands there.</summary>
    internal static void Shuffle<T>(T[] places, Action<T, T> swap)
    {
        for (int round = 0; round < 10; round++)
        {
            int i = Chance.Integer(0, places.Length),
                j = Chance.Integer(0, places.Length);
            if (i == j)
                continue;
            (places[i], places[j]) = (places[j], places[i]);
            swap(places[i], places[j]);
        }
    }
}

/// <summary>Shuffles single limitations among the given places.</summary>
public class KeyScattering(List<Limitation> Lims, int[] indexes)
{
    public int[] indexes = indexes;
    public List<Limitation> Lims = Lims;

    public virtual void doScattaring() => Scattering.Shuffle(indexes, (i, j) => (Lims[i], Lims[j]) = (Lims[j], Lims[i]));
}

/// <summary>Shuffles pairs of limitations; a pair's places are written "1 11".</summary>
public class CouplesScattering : Scattering
{
    public string[] couplesIndexes;

    public CouplesScattering(List<Limitation> Lims, string[] couplesIndexes) => (this.Lims, this.couplesIndexes) = (Lims, couplesIndexes);

    public override void doScattaring() => Shuffle(couplesIndexes, (a, b) =>
        {
            var (p, q) = (Places(a), Places(b));
            for (int k = 0; k < 2; k++)
                (Lims[p[k]], Lims[q[k]]) = (Lims[q[k]], Lims[p[k]]);
        });

    static int[] Places(string couple) => [.. couple.Split(' ').Select(int.Parse)];
}

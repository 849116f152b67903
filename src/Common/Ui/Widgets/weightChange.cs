namespace Vantoq.Common;

/// <summary>Two hands of a pair of scales, each drawn in every position; one of each is shown.</summary>
public sealed class weightChange : Component
{
    public List<SceneObject> Clock_hand1 = [],
        Clock_hand2 = [];

    public void gethand(int num_hand1, int num_hand2)
    {
        for (int i = 0; i < Clock_hand1.Count; i++)
            (Clock_hand1[i].Active, Clock_hand2[i].Active) = (i == num_hand1, i == num_hand2);
    }
}

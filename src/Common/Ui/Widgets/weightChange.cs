namespace Vantoq.Common;

/// <summary>The two hands of a pair of scales. Each hand has an object for each of its positions, of which only the current one is visible.</summary>
public sealed class weightChange : Component
{
    public List<SceneObject> Clock_hand1 = [],
        Clock_hand2 = [];

    /// <summary>Moves each hand to the position with the given index.</summary>
    public void gethand(int num_hand1, int num_hand2)
    {
        for (int i = 0; i < Clock_hand1.Count; i++)
            (Clock_hand1[i].Active, Clock_hand2[i].Active) = (i == num_hand1, i == num_hand2);
    }
}

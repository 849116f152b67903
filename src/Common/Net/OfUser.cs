namespace Vantoq.Common;

/// <summary>
/// What screens keep for whoever uses the program: where somebody was in a list, or what one scene hands to the next. The next user finds it as it was at
/// first. Static fields of screens are of this kind.
/// </summary>
public sealed class OfUser<T>(Func<T> atFirst)
{
    T value = atFirst();
    int turn = SignedIn.Turn;

    public T Value
    {
        get
        {
            if (turn != SignedIn.Turn)
                Value = atFirst();
            return value;
        }
        set => (this.value, turn) = (value, SignedIn.Turn);
    }
}

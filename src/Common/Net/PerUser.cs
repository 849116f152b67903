namespace Vantoq.Common;

/// <summary>
/// A value that lasts as long as the same user is signed in, such as a place in a list or what one scene hands to the next. For the next user it begins
/// anew, so screens use it for their static state.
/// </summary>
public sealed class PerUser<T>(Func<T> atFirst)
{
    T value = atFirst();
    int switchCount = SignedIn.SwitchCount;

    public T Value
    {
        get
        {
            if (switchCount != SignedIn.SwitchCount)
                Value = atFirst();
            return value;
        }
        set => (this.value, switchCount) = (value, SignedIn.SwitchCount);
    }
}

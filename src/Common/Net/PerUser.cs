namespace Vantoq.Common;

/// <summary>
/// A value that is reset when another user signs in. Screens use it in static fields, for example for a list's scroll position, which the next user
/// shouldn't get.
/// </summary>
public sealed class PerUser<T>(Func<T> createInitialValue)
{
    T value = createInitialValue();
    int switchCount = CurrentUser.SwitchCount;

    public T Value
    {
        get
        {
            if (switchCount != CurrentUser.SwitchCount)
                Value = createInitialValue();
            return value;
        }
        set => (this.value, switchCount) = (value, CurrentUser.SwitchCount);
    }
}

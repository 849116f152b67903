using System.ComponentModel;
using System.Runtime.InteropServices;

namespace Vantoq.Desktop;

/// <summary>Shows messages in the notification area of Windows, beside the clock. The first message also adds the program's icon there.</summary>
sealed class WindowsNotifications(nint windowHandle)
{
    // constants of the Windows function Shell_NotifyIcon: three commands, three flags for the fields that are set, and the icon in the message
    const uint AddIcon = 0,
        ChangeIcon = 1,
        DeleteIcon = 2,
        IconFlag = 2,
        TooltipFlag = 4,
        MessageFlag = 16,
        InformationIcon = 1;

    // IDI_APPLICATION, the system's icon for programs
    const nint DefaultProgramIcon = 32512;
    bool isIconShown;

    public Task Show(string title, string text)
    {
        var message = NewIconData with
        {
            Flags = IconFlag | TooltipFlag | MessageFlag,
            Icon = LoadIcon(0, DefaultProgramIcon),
            Tooltip = "Vantoq",
            // the fields for title and text hold 63 and 255 characters, and a zero at the end
            Title = Truncate(title, 63),
            Text = Truncate(text, 255),
            MessageIcon = InformationIcon,
        };
        if (!Notify(isIconShown ? ChangeIcon : AddIcon, ref message))
            return Task.FromException(new Win32Exception("There is no notification area."));
        isIconShown = true;
        return Task.CompletedTask;
    }

    public void RemoveIcon()
    {
        var data = NewIconData;
        if (isIconShown)
            Notify(DeleteIcon, ref data);
    }

    IconData NewIconData =>
        new()
        {
            Size = Marshal.SizeOf<IconData>(),
            WindowHandle = windowHandle,
            Id = 1,
        };

    static string Truncate(string text, int maxLength) => text.Length <= maxLength ? text : text[..(maxLength - 1)] + "…";

    [DllImport("shell32", EntryPoint = "Shell_NotifyIconW", CharSet = CharSet.Unicode)]
    static extern bool Notify(uint command, ref IconData data);

    [DllImport("user32", EntryPoint = "LoadIconW")]
    static extern nint LoadIcon(nint module, nint name);

    /// <summary>The Windows structure NOTIFYICONDATA. The order and the sizes of its fields are fixed.</summary>
    [StructLayout(LayoutKind.Sequential, CharSet = CharSet.Unicode)]
    record struct IconData
    {
        public int Size;
        public nint WindowHandle;
        public uint Id,
            Flags,
            CallbackMessage;
        public nint Icon;

        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 128)]
        public string Tooltip;
        public uint State,
            StateMask;

        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 256)]
        public string Text;
        public uint Version;

        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 64)]
        public string Title;
        public uint MessageIcon;
        public Guid ItemId;
        public nint LargeIcon;
    }
}

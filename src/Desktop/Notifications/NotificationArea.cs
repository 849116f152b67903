/*
 * Shows messages through one icon that Windows identifies by the window's handle and the number 1.
 * Show adds this icon or, once isThere is set, changes it; Leave deletes it. Both start from Data,
 * which holds that identity.
 */
using System.ComponentModel;
using System.Runtime.InteropServices;

namespace Vantoq.Desktop;

/// <summary>Shows messages in the notification area of Windows, beside the clock. The program's icon appears there with the first message.</summary>
sealed class NotificationArea(nint window)
{
    /// <summary>
    /// Add, Change and Delete are commands for Notify; the Has values are bits that say which
    /// fields of IconData are filled, together 22. So Delete and HasIcon can both be 2.
    /// </summary>
    const uint Add = 0,
        Change = 1,
        Delete = 2,
        HasIcon = 2,
        HasTip = 4,
        HasMessage = 16,
        Information = 1;
    const nint ProgramIcon = 32512;
    bool isThere;

    public Task Show(string title, string text)
    {
        var message = Data with
        {
            Flags = HasIcon | HasTip | HasMessage,
            Icon = LoadIcon(0, ProgramIcon),
            Tip = "Vantoq",
            Title = Cut(title, 63),
            Text = Cut(text, 255),
            Kind = Information,
        };
        // A refusal comes back as a failed task and leaves isThere unchanged, so after a failed
        // first message the next one tries Add again.
        if (!Notify(isThere ? Change : Add, ref message))
            return Task.FromException(new Win32Exception("There is no notification area."));
        isThere = true;
        return Task.CompletedTask;
    }

    public void Leave()
    {
        var nothing = Data;
        if (isThere)
            Notify(Delete, ref nothing);
    }

    IconData Data =>
        new()
        {
            Size = Marshal.SizeOf<IconData>(),
            Window = window,
            Id = 1,
        };

    /// <summary>
    /// The result never exceeds the limit, as the ellipsis replaces the last character kept: with
    /// 63, a text of 64 becomes 62 characters and "…". This leaves room for the closing zero in
    /// fields of 64 and 256.
    /// </summary>
    static string Cut(string text, int most) => text.Length <= most ? text : text[..(most - 1)] + "…";

    [DllImport("shell32", EntryPoint = "Shell_NotifyIconW", CharSet = CharSet.Unicode)]
    static extern bool Notify(uint what, ref IconData data);

    [DllImport("user32", EntryPoint = "LoadIconW")]
    static extern nint LoadIcon(nint from, nint name);

    /// <summary>
    /// Windows reads this memory by position, so unused fields must stay, too, and order, types and
    /// SizeConst must not change.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, CharSet = CharSet.Unicode)]
    record struct IconData
    {
        public int Size;
        public nint Window;
        public uint Id,
            Flags,
            Answers;
        public nint Icon;

        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 128)]
        public string Tip;
        public uint State,
            StateMask;

        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 256)]
        public string Text;
        public uint Version;

        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 64)]
        public string Title;
        public uint Kind;
        public Guid Own;
        public nint LargeIcon;
    }
}

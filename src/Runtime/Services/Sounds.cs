using System.Diagnostics;
using SoundFlow.Abstracts;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Backends.MiniAudio.Devices;
using SoundFlow.Backends.MiniAudio.Enums;
using SoundFlow.Enums;
using SoundFlow.Structs;

namespace Vantoq.Runtime;

/// <summary>Plays "content/sounds/NAME.wav". A new sound cuts off the one that is playing. Nothing is heard without speakers, or before they are open.</summary>
public static class Sounds
{
    static Speakers? speakers;
    static Dictionary<string, float[]> known = [];

    public const string Key = "sound_on";

    /// <summary>On until the user switches them off.</summary>
    public static bool IsOn
    {
        get => Preferences.Number(Key, missing: 1) == 1;
        set => Preferences.Set(Key, value ? 1 : 0);
    }

    /// <summary>How long the last sound took until the speakers fetched it.</summary>
    public static TimeSpan Delay => speakers?.Delay ?? default;

    /// <summary>The system takes a moment to find its speakers, and nobody waits for that.</summary>
    public static Task Open() => Open(null);

    /// <summary>Tests choose a kind of speakers that every computer has.</summary>
    internal static Task Open(MiniAudioBackend[]? kinds) =>
        Task.Run(() =>
        {
            known = Directory.GetFiles(Content.File("sounds")).ToDictionary(file => Path.GetFileNameWithoutExtension(file), Read);
            speakers ??= Speakers.TryOpen(kinds);
        });

    public static void Close()
    {
        speakers?.Close();
        speakers = null;
    }

    public static void Play(string name)
    {
        if (speakers is { } open && IsOn)
            open.Play(known[name]);
    }

    /// <summary>Sound files have one channel with 16 bits, 48,000 times a second, and nothing but that behind their header.</summary>
    internal static float[] Read(string file)
    {
        const int head = 44;
        var bytes = File.ReadAllBytes(file);
        return [.. Enumerable.Range(0, (bytes.Length - head) / 2).Select(i => BitConverter.ToInt16(bytes, head + 2 * i) / 32768f)];
    }
}

/// <summary>The computer's speakers. They rest while there is nothing to hear.</summary>
sealed class Speakers : SoundComponent
{
    /// <summary>A sound that is being played.</summary>
    sealed class Playing(float[] sound)
    {
        public readonly long Since = Stopwatch.GetTimestamp();
        public int At;
        public int Left => sound.Length - At;

        public void Give(Span<float> to)
        {
            sound.AsSpan(At, to.Length).CopyTo(to);
            At += to.Length;
        }
    }

    static readonly AudioFormat format = new()
    {
        Format = SampleFormat.F32,
        SampleRate = 48000,
        Channels = 1,
        Layout = ChannelLayout.Mono,
    };
    static readonly TimeSpan idleTime = TimeSpan.FromSeconds(5);
    readonly AudioPlaybackDevice device;
    readonly Timer rest;
    readonly Lock guard = new();
    volatile Playing? playing;

    public TimeSpan Delay { get; private set; }

    Speakers(MiniAudioEngine engine)
        : base(engine, format)
    {
        device = engine.InitializePlaybackDevice(null, format, new MiniAudioDeviceConfig { PeriodSizeInMilliseconds = 10 });
        device.MasterMixer.AddComponent(this);
        rest = new(_ => Run(device.Stop));
    }

    public static Speakers? TryOpen(MiniAudioBackend[]? kinds)
    {
        if (kinds == null && !MayBeThere)
            return null;
        MiniAudioEngine? engine = null;
        try
        {
            return new(engine = new(kinds));
        }
        catch (Exception e) // each system has its own ways to say that there are none
        {
            engine?.Dispose();
            Log.Message("No sounds: " + e.Message);
            return null;
        }
    }

    /// <summary>Without this check, Linux fills the terminal with messages about the devices that it has looked for.</summary>
    static bool MayBeThere =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") != null;

    public void Close()
    {
        rest.Dispose();
        Run(Engine.Dispose);
    }

    public void Play(float[] sound)
    {
        playing = new(sound);
        rest.Change(idleTime, Timeout.InfiniteTimeSpan);
        if (!device.IsRunning)
            Task.Run(() => Run(device.Start));
    }

    /// <summary>Speakers can be unplugged at any time.</summary>
    void Run(Action change)
    {
        try
        {
            lock (guard)
                if (!device.IsDisposed)
                    change();
        }
        catch (InvalidOperationException e)
        {
            Log.Message("No sounds: " + e.Message);
        }
    }

    /// <summary>The speakers fetch what comes next, on a thread of their own.</summary>
    protected override void GenerateAudio(Span<float> buffer, int channels)
    {
        buffer.Clear();
        if (playing is not { Left: > 0 } sound)
            return;
        if (sound.At == 0)
            Delay = Stopwatch.GetElapsedTime(sound.Since);
        sound.Give(buffer[..Math.Min(buffer.Length, sound.Left)]);
    }
}

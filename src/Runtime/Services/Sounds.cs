using System.Diagnostics;
using SoundFlow.Abstracts;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Backends.MiniAudio.Devices;
using SoundFlow.Backends.MiniAudio.Enums;
using SoundFlow.Enums;
using SoundFlow.Structs;

namespace Vantoq.Runtime;

/// <summary>
/// Plays the sounds in content/sounds, one at a time. Does nothing if there are no speakers, or before <see cref="Open()"/> has finished.
/// </summary>
public static class Sounds
{
    static Speakers? speakers;
    static Dictionary<string, float[]> samplesByName = [];

    public const string PreferenceKey = "sound_on";

    /// <summary>Whether sounds are played. The user can switch them off.</summary>
    public static bool IsOn
    {
        get => Preferences.GetNumber(PreferenceKey, fallback: 1) == 1;
        set => Preferences.Set(PreferenceKey, value ? 1 : 0);
    }

    /// <summary>The time between the last call of <see cref="Play"/> and the moment when the audio device fetched the sound.</summary>
    public static TimeSpan PlaybackDelay => speakers?.PlaybackDelay ?? default;

    /// <summary>Reads the sound files and opens the speakers, on another thread because this takes a moment.</summary>
    public static Task Open() => Open(null);

    /// <summary>Opens the speakers with these audio backends; null for the system's own. Tests use a backend that needs no speakers.</summary>
    internal static Task Open(MiniAudioBackend[]? backends) =>
        Task.Run(() =>
        {
            samplesByName = Directory
                .GetFiles(Content.FilePath("sounds"))
                .ToDictionary(file => Path.GetFileNameWithoutExtension(file), ReadSamples);
            speakers ??= Speakers.TryOpen(backends);
        });

    public static void Close()
    {
        speakers?.Close();
        speakers = null;
    }

    public static void Play(string name)
    {
        if (speakers is { } openSpeakers && IsOn)
            openSpeakers.Play(samplesByName[name]);
    }

    /// <summary>Reads a WAV file's samples as numbers from -1 to 1. The file must be mono, with 16 bits and 48,000 samples a second.</summary>
    internal static float[] ReadSamples(string file)
    {
        const int headerLength = 44;
        var bytes = File.ReadAllBytes(file);
        return
        [
            .. Enumerable
                .Range(0, (bytes.Length - headerLength) / 2)
                .Select(i => BitConverter.ToInt16(bytes, headerLength + 2 * i) / 32768f),
        ];
    }
}

/// <summary>Plays samples on the computer's speakers. The audio device is stopped when nothing was played for a while.</summary>
sealed class Speakers : SoundComponent
{
    /// <summary>The sound that is being played, and how much of it the device has fetched.</summary>
    sealed class PlayingSound(float[] samples)
    {
        public readonly long StartTimestamp = Stopwatch.GetTimestamp();
        public int Position;
        public int RemainingCount => samples.Length - Position;

        public void CopyNext(Span<float> destination)
        {
            samples.AsSpan(Position, destination.Length).CopyTo(destination);
            Position += destination.Length;
        }
    }

    static readonly AudioFormat format = new()
    {
        Format = SampleFormat.F32,
        SampleRate = 48000,
        Channels = 1,
        Layout = ChannelLayout.Mono,
    };
    static readonly TimeSpan idleTimeout = TimeSpan.FromSeconds(5);
    readonly AudioPlaybackDevice device;
    readonly Timer idleTimer;
    readonly Lock deviceLock = new();
    volatile PlayingSound? currentSound;

    public TimeSpan PlaybackDelay { get; private set; }

    Speakers(MiniAudioEngine engine)
        : base(engine, format)
    {
        device = engine.InitializePlaybackDevice(null, format, new MiniAudioDeviceConfig { PeriodSizeInMilliseconds = 10 });
        device.MasterMixer.AddComponent(this);
        idleTimer = new(_ => ChangeDevice(device.Stop));
    }

    public static Speakers? TryOpen(MiniAudioBackend[]? backends)
    {
        if (backends == null && !MayHaveSpeakers)
            return null;
        MiniAudioEngine? engine = null;
        try
        {
            return new(engine = new(backends));
        }
        catch (Exception e) // the type of the exception for missing speakers differs between operating systems
        {
            engine?.Dispose();
            Log.Message("No sounds: " + e.Message);
            return null;
        }
    }

    /// <summary>Whether the system may have speakers. On Linux, trying to open missing ones would write many messages to the terminal.</summary>
    static bool MayHaveSpeakers =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") != null;

    public void Close()
    {
        idleTimer.Dispose();
        ChangeDevice(Engine.Dispose);
    }

    public void Play(float[] samples)
    {
        currentSound = new(samples);
        idleTimer.Change(idleTimeout, Timeout.InfiniteTimeSpan);
        if (!device.IsRunning)
            Task.Run(() => ChangeDevice(device.Start));
    }

    /// <summary>Starts, stops or closes the audio device. Errors are only logged, because speakers can be unplugged at any time.</summary>
    void ChangeDevice(Action change)
    {
        try
        {
            lock (deviceLock)
                if (!device.IsDisposed)
                    change();
        }
        catch (InvalidOperationException e)
        {
            Log.Message("No sounds: " + e.Message);
        }
    }

    /// <summary>Called by the audio device, on its own thread, to get the next samples.</summary>
    protected override void GenerateAudio(Span<float> buffer, int channels)
    {
        buffer.Clear();
        if (currentSound is not { RemainingCount: > 0 } sound)
            return;
        if (sound.Position == 0)
            PlaybackDelay = Stopwatch.GetElapsedTime(sound.StartTimestamp);
        sound.CopyNext(buffer[..Math.Min(buffer.Length, sound.RemainingCount)]);
    }
}

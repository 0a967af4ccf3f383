/*
 * Plays short sounds and looping music through SDL streams bound to one playback device, which
 * opens on first use. Play and PlayMusic get a decoded clip from Load and a bound stream from
 * Begin. After that Tend has to be called again and again, since it moves the fades, refills the
 * music and destroys drained sounds. The streams belong to this class until Tend, PlayMusic or
 * Dispose destroys them.
 */
using SDL;
using static SDL.SDL3;

namespace Varnok.Desktop;

/// <summary>
/// Plays the baked sounds. Music loops on a stream of its own; without a device everything stays silent.
/// </summary>
public sealed unsafe class Loudspeaker(bool isSilent) : ISound, IDisposable
{
    /// <summary>
    /// Gain moves by 0.8 / 90, about 0.009, on each Tend, so a full fade takes about 90 calls,
    /// however long those last.
    /// </summary>
    const float MusicGain = 0.8f, FadeSteps = 90;

    /// <summary>
    /// A null entry marks a file that was missing or couldn't be read, so Load doesn't try it
    /// again.
    /// </summary>
    readonly Dictionary<string, Clip?> clips = [];
    readonly Dictionary<string, long> lastPlayed = [];
    readonly List<nint> playing = [];
    /// <summary>
    /// 0 means no device; Lazy keeps that result too, so a failed opening isn't repeated.
    /// </summary>
    readonly Lazy<SDL_AudioDeviceID> device = new(() => isSilent ? 0 : Open());
    SDL_AudioStream* music, fading;
    float musicGain, fadingGain;
    Clip? tune;

    sealed record Clip(SDL_AudioSpec Format, byte[] Samples);

    static SDL_AudioDeviceID Open()
    {
        Quieten.Alsa();
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_AUDIO)) return Silent();
        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        return device == 0 ? Silent() : device;

        static SDL_AudioDeviceID Silent()
        {
            Journal.Write($"No sound device answers, so the game stays silent. ({SDL_GetError()})");
            return 0;
        }
    }

    public void Play(string name)
    {
        long now = Environment.TickCount64;
        // A dropped call doesn't renew the time: of calls at 0, 40 and 60 ms the second is dropped
        // and the third plays.
        if (lastPlayed.TryGetValue(name, out var last) && now - last < 50) return; // closer ones sound like a fault
        lastPlayed[name] = now;
        if (device.Value == 0 || Load(name) is not { } clip) return;
        var stream = Begin(clip);
        if (stream == null) return;
        // The remainder is 0 to 59, so the ratio lies between 0.97 and 1.029 and repeats differ
        // slightly in pitch: now = 1000 gives 40, hence 1.01.
        SDL_SetAudioStreamFrequencyRatio(stream, 0.97f + now * 7 % 60 / 1000f);
        SDL_FlushAudioStream(stream);
        playing.Add((nint)stream);
    }

    public void PlayMusic(string? name)
    {
        if (device.Value == 0) return;
        // At most two tunes sound together: one still fading is cut, and the current one fades
        // from the gain it has reached.
        if (fading != null) SDL_DestroyAudioStream(fading);
        fading = music;
        fadingGain = musicGain;
        music = null;
        tune = name == null ? null : Load(name);
        // The old tune still fades out, so a null name ends in silence.
        if (tune == null) return;
        musicGain = 0;
        music = Begin(tune);
        SDL_SetAudioStreamGain(music, 0);
    }

    /// <summary>One tune goes while the next one comes.</summary>
    void Fade()
    {
        if (fading != null)
        {
            fadingGain -= MusicGain / FadeSteps;
            if (fadingGain > 0) SDL_SetAudioStreamGain(fading, fadingGain);
            else { SDL_DestroyAudioStream(fading); fading = null; }
        }
        if (music == null || musicGain >= MusicGain) return;
        musicGain = Math.Min(MusicGain, musicGain + MusicGain / FadeSteps);
        SDL_SetAudioStreamGain(music, musicGain);
    }

    /// <summary>Called now and then: keeps the music going round and lets finished sounds go.</summary>
    public void Tend()
    {
        Fade();
        // The queue is counted in bytes of the clip's own format: a tune of 1,000,000 bytes is put
        // again once fewer than 500,000 wait.
        if (music != null && tune != null && SDL_GetAudioStreamQueued(music) < tune.Samples.Length / 2)
            Put(music, tune);
        playing.RemoveAll(stream =>
        {
            if (SDL_GetAudioStreamAvailable((SDL_AudioStream*)stream) > 0) return false;
            SDL_DestroyAudioStream((SDL_AudioStream*)stream);
            return true;
        });
    }

    SDL_AudioStream* Begin(Clip clip)
    {
        var format = clip.Format;
        var stream = SDL_CreateAudioStream(&format, null);
        if (stream == null) return null;
        SDL_BindAudioStream(device.Value, stream);
        Put(stream, clip);
        return stream;
    }

    static void Put(SDL_AudioStream* stream, Clip clip)
    {
        fixed (byte* samples = clip.Samples) SDL_PutAudioStreamData(stream, (nint)samples, clip.Samples.Length);
    }

    Clip? Load(string name)
    {
        if (clips.TryGetValue(name, out var known)) return known;
        var file = Path.Combine(AppContext.BaseDirectory, "Art", "声", name + ".wav");
        SDL_AudioSpec format;
        byte* samples;
        uint length;
        if (!File.Exists(file) || !SDL_LoadWAV(file, &format, &samples, &length)) return clips[name] = null;
        // The copy lets SDL's buffer be freed at once.
        var clip = new Clip(format, new ReadOnlySpan<byte>(samples, (int)length).ToArray());
        SDL_free(samples);
        return clips[name] = clip;
    }

    public void Dispose()
    {
        foreach (var stream in playing) SDL_DestroyAudioStream((SDL_AudioStream*)stream);
        if (music != null) SDL_DestroyAudioStream(music);
        if (fading != null) SDL_DestroyAudioStream(fading);
        // Asking IsValueCreated first keeps Dispose from opening a device merely to close it.
        if (device.IsValueCreated && device.Value != 0) SDL_CloseAudioDevice(device.Value);
        playing.Clear();
        music = fading = null;
    }
}

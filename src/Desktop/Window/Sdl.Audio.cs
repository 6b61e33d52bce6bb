/*
 * Declares the SDL calls with which Speakers opens, checks and pauses the sound output, and the
 * record that tells SDL the wanted format and whom to ask for sound.
 */
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

// The sound output.
internal static unsafe partial class Sdl
{
    public const uint SDL_INIT_AUDIO = 0x10;
    public const ushort AUDIO_F32LSB = 0x8120;

    [LibraryImport(Library)]
    public static partial uint SDL_OpenAudioDevice(nint name, int isCapture, SDL_AudioSpec* wanted, SDL_AudioSpec* obtained,
        int allowedChanges);

    /// <summary>0 once it is lost.</summary>
    [LibraryImport(Library)]
    public static partial int SDL_GetAudioDeviceStatus(uint device);

    /// <summary>
    /// An opened device starts out paused: it plays only after a call with 0.
    /// </summary>
    [LibraryImport(Library)]
    public static partial void SDL_PauseAudioDevice(uint device, int isPaused);

    [StructLayout(LayoutKind.Sequential)]
    public struct SDL_AudioSpec
    {
        public int Rate;
        public ushort SampleKind;
        public byte Channels, Silence;
        public ushort Frames, Padding;
        public uint Bytes;
        /// <summary>
        /// The int counts bytes: 1024 stereo frames of 8 bytes arrive as 8192.
        /// </summary>
        public delegate* unmanaged[Cdecl]<nint, Vector2*, int, void> Callback;
        public nint CallbackData;
    }
}

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Varnok.Desktop;

/// <summary>Without a sound device Linux's ALSA fills the console with lines that tell a player nothing.</summary>
static unsafe class Quieten
{
    public static void Alsa()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = snd_lib_error_set_handler(&Hear); }
        catch (Exception problem) when (problem is DllNotFoundException or EntryPointNotFoundException) { } // no ALSA, no lines
    }

    [DllImport("libasound.so.2")]
    [DefaultDllImportSearchPaths(DllImportSearchPath.SafeDirectories)]
    static extern int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear() { }
}

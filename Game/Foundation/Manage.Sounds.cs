namespace Varnok;

/// <summary>The sounds of buttons and windows, and the music. One setting silences both.</summary>
public sealed partial class Manage
{
    /// <summary>The music of every main screen.</summary>
    public const string HomeMusic = "家";

    const string MusicOff = "MusicUnOpen";

    internal static bool IsMusicOn => !ManageSetting.GI().IsOn(MusicOff);

    /// <summary>Plays 菜单1 (a button), 弹窗 (a window opens) or 关闭 (it closes).</summary>
    public void playerMusic(string s)
    {
        if (IsMusicOn) Session.Current.Computer.Sound.Play(s);
    }

    /// <summary>Begins some music. Whoever draws a map works without: nobody could turn it off there.</summary>
    public void StartPlayMusic(string music)
    {
        if (IsMusicOn && !KV.isEditMode) Session.Current.Computer.Sound.PlayMusic(music);
    }

    public void StopPlayMusic() => Session.Current.Computer.Sound.PlayMusic(null);

    /// <summary>Remembers whether the player wants to hear anything.</summary>
    public void SetMusic(bool isOpen) => ManageSetting.GI().SetInt(MusicOff, isOpen ? 0 : 1);
}

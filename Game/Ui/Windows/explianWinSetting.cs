namespace Varnok;

/// <summary>Another background for a <see cref="WinClickShow"/>.</summary>
public class explianWinSetting
{
    public string? sp_name;
}

namespace Varnok;

/// <summary>What a save knows about a city (SD = save data).</summary>
public sealed class City_SD
{
    public int sd_Population, sd_Prosperity;
}

namespace Varnok;

public sealed partial class Session
{
    public VK_Gen GoodsValues { get; } = new();
    public DB_Free4VK Alchemy { get; } = new();
    public DB_FreeLifeSkill PillYield { get; } = new();

    internal LingChiUI? SpiritPool { get; set; }
}

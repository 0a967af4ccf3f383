namespace Varnok;

/// <summary>How a fighter stands: 立 waiting, 击 striking, 受 hit, 倒 beaten, 胜 victorious.</summary>
public enum BattlePose { 立, 击, 受, 倒, 胜 }

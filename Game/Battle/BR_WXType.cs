namespace Varnok;

/// <summary>Elements of martial arts (五行 WuXing).</summary>
public enum BR_WXType { 金, 木, 水, 火, 土, 无, 雷, 暗 }

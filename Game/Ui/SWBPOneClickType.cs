namespace Varnok;

/// <summary>What can be done about something in a popup. A button shows the name.</summary>
public enum SWBPOneClickType { 学习, 合成, 装备, 切换, 出售, 卸下, 使用, 赠送, 种植, 分解, 升级, 融合 }

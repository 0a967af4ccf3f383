namespace Varnok;

/// <summary>
/// The messages that travel on the game's bus (NC = notification center), by number. The yearly life uses three of them:
/// <see cref="InitGameMsg"/>, a step of the start is done; <see cref="DelayCB"/>, run an action later; and
/// <see cref="runHeroUIFlush"/>, a day's end has work for the queue. The others belong to the story's days and battles.
/// </summary>
public enum NC_Msg
{
    NullEnum, ApplicationQuit, allRoleInitOver, BR_Dead4View, BattleStart, BattleEnd, BattleEnd4TimeOver, BattleEndOver,
    BattleForcedEnd, BattleReload, BattleShowPlayerAction, Click_BtnTaskSelOne, Click_Time, Click_BattleSV, Click_TimeStart,
    Click_SelRoleTask, Click_SelRoleTaskOK, Click_SelRoleTaskSell, Click_SelRoleTask4PaMenu, Click_CalendarLabel,
    Click_CalendarOneKey, Click_BtnPASelCategory, Click_PlayerLabel, DayEnd, DelayCB, Del_LabelCenter, DoubleClickPlotEvent,
    startDayBattle, endDayBattle, Event_ManageStartOver, Flush_PersonLayer, FlushPlayerBag4One, FlushPlayer4CompleteAllAction,
    FlushPlayer4TimeAction, Goto_BottomMenu, GameSaveEnd, InitGameMsg, monthEnd, MB_OneAtkLCreate, MB_OneAtkLShowEnd,
    MainSV_Event, MainMenu_Event, onEnterPage, onEnterTaskPage, onLeftPage, WorldTimeEnd, StartOneBattle, StartOneBattleRec,
    StartOneBattleRec4Save, SpringPanelBegin, SpringPanelFinish, ShowPlotEvent, UISetPositon, PlotShowEnd, PlotBtnClick,
    PlotBtnShowEnd, PlotPanelOnPress, PersonInfoFlush4OneLabel, PersonInfoShow4Table, removePsTable, runHeroUIFlush,
    runBattleActionFlush, roleActionStart, roleActionEnd, onUpdateRank, SetGamePause, SetGameStart, Show_LabelCenter,
    Show_PersonInfoWin, Show_PersonWGInfoWin, ShowNowTime4Calendar, Tutorial_Run4Tag, Tutorial_OneStartEnd, Tutorial_OneClick,
    Tutorial_OneClick_BG, Tutorial_OnePlotShowEnd, Tutorial_OneEventEnd, Win_RankTableReset, Win_RankTableClose, weekEnd,
    Ads_Show, Ads_End,
}

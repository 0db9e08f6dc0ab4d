/*
 * Holds the texts by which parts of the game address each other: keys of the board, one key of a
 * request, and events. There is no code or state here, only constants. Being static constexpr
 * members they are inline, so each has a single address throughout the program, and the board's
 * comparison by address rests on that. A copy in a std::string or another array has a different
 * address and finds nothing. The groups matter more than the prefixes, since they tell which
 * constants are keys, which events have listeners and which are unused.
 */
#pragma once

/// The names of all events, and the keys under which screens leave values for each other on the board
/// (`SharedMapManager`).
///
/// Always pass the constant itself: the board tells keys apart by address, so an equal text is another key.
class MyProtocal {
public:
    /// Keys of the board, with the type of their values.
    static constexpr char kFightData[] = "fight_data";  ///< FightInfoData*
    static constexpr char kFightType[] = "fight_type";  ///< WarInfoData::FightingType
    // The one board key here without a single type. Writer and reader must agree, from the kind of
    // fight, on what was left under it.
    static constexpr char kAttach[] = "attach";  ///< with a fight: a replay (Json::Value), float, int or text
    static constexpr char kBackCampType[] = "BackCampType";            ///< CampUI::BackCampType
    // A separate entry from kBackCampType: setting or removing one does not touch the other, so
    // code that uses both has to handle both.
    static constexpr char kBackCampExtraData[] = "BackCampExtraData";  ///< int
    // The board holds a pointer here, as it does for kFightData, so what it points to must still
    // exist when the value is read.
    static constexpr char kRecruit_UnitType[] = "pa_recruit_ut";       ///< ClassType*
    // The value is something to run, not a flag that tells of success. kCancel is its counterpart
    // for the other outcome of the purchase.
    static constexpr char kSuccess[] = "success";  ///< CallObj, run when a purchase is confirmed
    static constexpr char kCancel[] = "cancel";    ///< CallObj, run when it is cancelled
    // From here to kReplayFlip the values are bools, and from kCurMaterialID on they are ints.
    // Keep the noted type when adding a writer or a reader.
    static constexpr char kTutoCheckByServer[] = "kTutoCheckByServer";    ///< bool
    static constexpr char kPauseTuto[] = "kPauseTuto";                    ///< bool
    static constexpr char kChangeAccountFlag[] = "ChangeAccountFlag";     ///< bool
    static constexpr char kShowIconOpenEffect[] = "kShowIconOpenEffect";  ///< bool
    static constexpr char kResUISyncData[] = "ResourceUISyncData";        ///< bool
    static constexpr char kReplayFlip[] = "replay_flip";                  ///< bool
    static constexpr char kCurMaterialID[] = "CurMaterialID";             ///< int
    static constexpr char kWorldBossState[] = "WorldBossState";           ///< int
    static constexpr char kOnCalledSdk[] = "OnCalledSdk";                 ///< int
    static constexpr char kActivatedIndex[] = "activated_index";          ///< int
    // Not interchangeable with kActivatedIndex: both hold an int, but a value left under one key
    // is not found under the other.
    static constexpr char kIndex[] = "index";                             ///< int
    // An int, although the name reads like a yes or no and the flags above are bools.
    static constexpr char kToPvp[] = "to_pvp";                            ///< int

    /// Key of the layout in the request that saves the guard.
    static constexpr char kForm[] = "form";

    /// Events
    static constexpr char Msg_Back2MyCamp[] = "back2mycamp";
    // Closing is announced at the end of the fade and opening at its start, so the two events
    // enclose the whole time in which the dialog can be seen, fades included.
    static constexpr char Msg_DialogClose[] = "dialog_closed";  ///< a dialog has faded out
    static constexpr char Msg_DialogOpen[] = "dialog_opened";   ///< a dialog fades in
    // The events of this group are sorted by name, so neighbours need not follow each other in
    // time.
    static constexpr char Msg_EnterNewScene[] = "enter_new_scene";
    static constexpr char Msg_GoBuilding[] = "go_building";
    static constexpr char Msg_HeroSpell_Impact[] = "spell_impact";
    static constexpr char Msg_HeroSpell_Launch[] = "spell_launch";
    static constexpr char Msg_MsgBoxShow[] = "MsgBoxShow";
    // The text cannot be derived from the constant's name, here and in several other lines. Search
    // for the text as it is written when looking for the event in a log.
    static constexpr char Msg_MyHeroDead[] = "head_dead";
    static constexpr char Msg_OpenCrusade[] = "OpenCrusade";
    static constexpr char Msg_OpenUnion[] = "OpenUnion";
    static constexpr char Msg_PickItem[] = "pick_item";
    // Two unrelated occasions share this event, so a listener that can be alive in both must find
    // out for itself which one is meant.
    static constexpr char Msg_Quit[] =
        "quit";  ///< the player leaves a battle, or a mail has been deleted or claimed
    static constexpr char Msg_Recruit_Finished[] = "recruit_finished";
    // Shared as well: a listener cannot tell from the name alone whether a replay restarts or a
    // formation was filled.
    static constexpr char Msg_Reset[] =
        "reset";  ///< a replay starts again, or the formation was filled by itself
    static constexpr char Msg_ShowLoginBoard[] = "ShowLoginBoard";
    static constexpr char Msg_Start[] = "start";         ///< the player starts a fight or a replay
    // Comes after the sync, so a listener can read the new data at once.
    static constexpr char Msg_SyncData[] = "sync_data";  ///< the player's data has been synced
    static constexpr char Msg_Unitlab_Upgrade_Complete[] = "unitlab_upgrade_complete";
    // Tells that the battle is over, in contrast to Msg_Quit, which tells that the player leaves
    // it. Its text is a plain word like "start", "quit" and "reset", so a new event needs a text
    // that differs from these.
    static constexpr char Msg_WarEnd[] = "end";  ///< a battle has ended
    // The prefix does not tell events from board keys: these k names are events, while
    // kResUISyncData above is a key. Related events can also differ in prefix, such as
    // Msg_OpenUnion and kCloseUnion.
    static constexpr char kAttackWood[] = "AttackWood";
    static constexpr char kCloseUnion[] = "CloseUnion";
    static constexpr char kCreateUnionSucc[] = "CreateUnionSucc";
    // Its counterpart kEnterBackground stands among the events without listeners, so work that has
    // to be done on leaving cannot rely on that one.
    static constexpr char kEnterForeground[] = "EnterForeground";
    static constexpr char kGoToMap[] = "gotomap";
    static constexpr char kHeroUpgrade[] = "hero_upgrade";
    static constexpr char kHideAttrLayer[] = "HideAttrLayer";
    static constexpr char kHideAward[] = "HideAward";
    // kHideAward, kHidePvpAward and kHideUnionAward are three events with texts of their own;
    // posting one does not stand for the others.
    static constexpr char kHidePvpAward[] = "HidePvpAward";
    static constexpr char kHidePvpRules[] = "HidePvpRules";
    static constexpr char kHideRelation[] = "HideRelation";
    static constexpr char kHideUnionAward[] = "HideUnionAward";
    static constexpr char kMapFocusHero[] = "MapFocusHero";
    // Its neighbour in meaning, kOnLoginCancel, is only reserved, so a listener must not wait for
    // it.
    static constexpr char kOnLoginEnd[] = "OnLoginEnd";
    static constexpr char kOpenPvpDiag[] = "OpenPvpDiag";
    static constexpr char kResUpdateFailed[] = "ResUpdateFailed";
    static constexpr char kSelAccountOk[] = "SelAccountOk";
    static constexpr char kSelfLayoutChanged[] = "SelfLayoutChanged";
    static constexpr char kSelServerOk[] = "SelServerOk";
    // Counterpart of kAttackWood. The text is spelled differently from the constant, one more
    // reason to pass the constant and not a typed text.
    static constexpr char kStopAttackingWood[] = "StopAtackingWood";
    static constexpr char kTaskDone[] = "task_done";
    static constexpr char kTipMsg[] = "tip_msg";
    // Starts with a capital K, unlike the other constants of this group, and sorts last for that
    // reason.
    static constexpr char KStateTimeOut[] = "VipTimeOut";  ///< the VIP time is over

    /// Events that nobody waits for. Screens need none of them: they follow the data in `refresh`.
    static constexpr char Msg_AlliaAccepted[] = "allia_accpeted";
    // Posting one of these does not bring a screen up to date. A screen that shows such data has
    // to read it in its refresh; to make one of them an event that does something, a listener must
    // be added first.
    static constexpr char Msg_AlliaKicked[] = "allia_kicked";
    static constexpr char Msg_AlliaSync[] = "allia_sync";
    static constexpr char Msg_defenceMail[] = "msg_df_mail";
    static constexpr char Msg_FriendOnline[] = "friend_online";
    // Here the prefix is part of the text, unlike in the neighbouring lines; the same holds for
    // Msg_UpdateMysteryChanceCount.
    static constexpr char Msg_MysteryCurNodeChanged[] = "Msg_MysteryCurNodeChanged";
    static constexpr char Msg_ReadMail[] = "ReadMail";
    static constexpr char Msg_UpdateActivityData[] = "ActivityDataUpdated";
    static constexpr char Msg_UpdateCallingUI[] = "update_calling";
    static constexpr char Msg_UpdateCrusade[] = "UpdateCrusade";
    static constexpr char Msg_UpdateDragUIs[] = "update_draguis";
    static constexpr char Msg_UpdateHeroLook[] = "update_hero";
    static constexpr char Msg_UpdateMailData[] = "MailDataUpdated";
    static constexpr char Msg_UpdateMysteryChanceCount[] = "Msg_UpdateMysteryChanceCount";
    static constexpr char Msg_UpdateReport[] = "update_report";
    // Separate from Msg_UpdateMailData, whose text is "MailDataUpdated"; neither event covers the
    // other.
    static constexpr char Msg_UpdateSysMailData[] = "UpdateSysMail";
    static constexpr char Msg_UpgateAchieve[] = "UpdataAchieve";
    static constexpr char kChangeAvatar[] = "changeAvatar";
    static constexpr char kChatUpdata[] = "chat_updata";
    static constexpr char kDepotEquipUpdata[] = "DepotEquipUpdata";
    static constexpr char kEnterBackground[] = "EnterBackground";
    static constexpr char kkeyBoardChange[] = "keyboard";
    static constexpr char kMsg_LayoutTotemChanged[] = "layout_totem_changed";
    static constexpr char kNewLeaveWord[] = "NewLeaveWord";
    static constexpr char kSkillUpdata[] = "skill_updata";
    static constexpr char kTaskDataUpdated[] = "TaskDataUpdated";
    static constexpr char kUnionHelpUpdated[] = "UnionHelpUndated";
    static constexpr char kUpdataDonaList[] = "UpdataDonaList";
    static constexpr char kUpdateEquipForge[] = "UpdateBlackSmithEquip";
    static constexpr char kUpdateForgeList[] = "UpdateForgeList";
    static constexpr char kUpdateFriendsData[] = "updateFriendsData";
    static constexpr char kUpdateTechCount[] = "UpdateTechCount";

    /// Posted when a step of the tutorial begins: the screen that owns the widget shows where to touch.
    static constexpr char TutoMsg_Camp_AddNewSoldiers[] = "TutoMsg_Camp_AddNewSoldiers";
    // The part after TutoMsg_ groups the steps into Camp, Map and War. Within each group they are
    // sorted by name, so the list does not show the order in which the tutorial takes them.
    static constexpr char TutoMsg_Camp_AddSoldiers[] = "TutoMsg_Camp_AddSoldiers";
    static constexpr char TutoMsg_Camp_BagBtn[] = "TutoMsg_Camp_BagBtn";
    static constexpr char TutoMsg_Camp_Barrack[] = "TutoMsg_Camp_Barrack";
    static constexpr char TutoMsg_Camp_ClickChallengeBtn[] = "TutoMsg_Camp_ClickChallengeBtn";
    static constexpr char TutoMsg_Camp_ClickEquipItem[] = "TutoMsg_Camp_ClickEquipItem";
    static constexpr char TutoMsg_Camp_ClickInfuseBtn[] = "TutoMsg_Camp_ClickInfuseBtn";
    static constexpr char TutoMsg_Camp_ClickInfuseMaterial[] = "TutoMsg_Camp_ClickInfuseMaterial";
    static constexpr char TutoMsg_Camp_ClickStrengthenBtn[] = "TutoMsg_Camp_ClickStrengthenBtn";
    static constexpr char TutoMsg_Camp_ClickStrengthenTab[] = "TutoMsg_Camp_ClickStrengthenTab";
    static constexpr char TutoMsg_Camp_ClickStrengthenWeaponItem[] = "TutoMsg_Camp_ClickStrengthenWeaponItem";
    static constexpr char TutoMsg_Camp_ClickUpgSoldierBtn[] = "TutoMsg_Camp_ClickUpgSoldierBtn";
    static constexpr char TutoMsg_Camp_ClickWearEquipBtn[] = "TutoMsg_Camp_ClickWearEquipBtn";
    static constexpr char TutoMsg_Camp_CloseBagDialog[] = "TutoMsg_Camp_CloseBagDialog";
    static constexpr char TutoMsg_Camp_CloseBarrack[] = "TutoMsg_Camp_CloseBarrack";
    static constexpr char TutoMsg_Camp_CloseForge[] = "TutoMsg_Camp_CloseForge";
    static constexpr char TutoMsg_Camp_CloseHall[] = "TutoMsg_Camp_CloseHall";
    static constexpr char TutoMsg_Camp_CloseLab[] = "TutoMsg_Camp_CloseLab";
    static constexpr char TutoMsg_Camp_CloseRecharge[] = "TutoMsg_Camp_CloseRecharge";
    static constexpr char TutoMsg_Camp_CloseStore[] = "TutoMsg_Camp_CloseStore";
    static constexpr char TutoMsg_Camp_CloseUpgradeDialog[] = "TutoMsg_Camp_CloseUpgradeDialog";
    static constexpr char TutoMsg_Camp_ConfirmStrengthen[] = "TutoMsg_Camp_ConfirmStrengthen";
    static constexpr char TutoMsg_Camp_ForgeBtn[] = "TutoMsg_Camp_ForgeBtn";
    // The only step whose text differs from the constant's name. The text is also the beginning of
    // those of TutoMsg_Camp_ForgeBtn and TutoMsg_Camp_ForgeConfirm, so steps must be compared as a
    // whole and not by their beginning.
    static constexpr char TutoMsg_Camp_ForgeBuilding[] = "TutoMsg_Camp_Forge";
    static constexpr char TutoMsg_Camp_ForgeConfirm[] = "TutoMsg_Camp_ForgeConfirm";
    static constexpr char TutoMsg_Camp_HallBuilding[] = "TutoMsg_Camp_HallBuilding";
    static constexpr char TutoMsg_Camp_HallResearchBoost[] = "TutoMsg_Camp_HallResearchBoost";
    static constexpr char TutoMsg_Camp_HallResearchBtn[] = "TutoMsg_Camp_HallResearchBtn";
    static constexpr char TutoMsg_Camp_HallResearchConfirm[] = "TutoMsg_Camp_HallResearchConfirm";
    static constexpr char TutoMsg_Camp_LabBuilding[] = "TutoMsg_Camp_LabBuilding";
    static constexpr char TutoMsg_Camp_LeagueBuilding[] = "TutoMsg_Camp_LeagueBuilding";
    static constexpr char TutoMsg_Camp_MapBtn[] = "TutoMsg_Camp_MapBtn";
    static constexpr char TutoMsg_Camp_MysteryBuilding[] = "TutoMsg_Camp_MysteryBuilding";
    static constexpr char TutoMsg_Camp_PvpBtn[] = "TutoMsg_Camp_PvpBtn";
    static constexpr char TutoMsg_Camp_Recharge[] = "TutoMsg_Camp_Recharge";
    static constexpr char TutoMsg_Camp_Recurit[] = "TutoMsg_Camp_Recurit";
    static constexpr char TutoMsg_Camp_RecuritBoost[] = "TutoMsg_Camp_RecuritBoost";
    // One of three separate steps, with a Boost and a Confirm variant whose texts begin with this
    // one. A screen has to handle each of them by its own constant.
    static constexpr char TutoMsg_Camp_ResearchTrain[] = "TutoMsg_Camp_ResearchTrain";
    static constexpr char TutoMsg_Camp_ResearchTrainBoost[] = "TutoMsg_Camp_ResearchTrainBoost";
    static constexpr char TutoMsg_Camp_ResearchTrainConfirm[] = "TutoMsg_Camp_ResearchTrainConfirm";
    static constexpr char TutoMsg_Camp_SelectForgeListItem[] = "TutoMsg_Camp_SelectForgeListItem";
    static constexpr char TutoMsg_Camp_SelectUpgSoldier[] = "TutoMsg_Camp_SelectUpgSoldier";
    static constexpr char TutoMsg_Camp_StoreBuilding[] = "TutoMsg_Camp_StoreBuilding";
    static constexpr char TutoMsg_Camp_StoreBuyBtn[] = "TutoMsg_Camp_StoreBuyBtn";
    static constexpr char TutoMsg_Camp_StoreWeaponItem[] = "TutoMsg_Camp_StoreWeaponItem";
    static constexpr char TutoMsg_Camp_TaskBtn[] = "TutoMsg_Camp_TaskBtn";
    static constexpr char TutoMsg_Camp_TaskStartBtn[] = "TutoMsg_Camp_TaskStartBtn";
    static constexpr char TutoMsg_Camp_UpgradeSoldierBoost[] = "TutoMsg_Camp_UpgradeSoldierBoost";
    static constexpr char TutoMsg_Camp_UpgSoldierConfirm[] = "TutoMsg_Camp_UpgSoldierConfirm";
    static constexpr char TutoMsg_Camp_WallBuilding[] = "TutoMsg_Camp_WallBuilding";
    static constexpr char TutoMsg_Map_ClaimMapTask[] = "TutoMsg_Map_ClaimMapTask";
    static constexpr char TutoMsg_Map_ClickJoint[] = "TutoMsg_Map_ClickJoint";
    static constexpr char TutoMsg_Map_ConfirmEnter[] = "TutoMsg_Map_ConfirmEnter";
    static constexpr char TutoMsg_Map_MapTaskBtn[] = "TutoMsg_Map_MapTaskBtn";
    static constexpr char TutoMsg_Map_ReturnCampBtn[] = "TutoMsg_Map_ReturnCampBtn";
    static constexpr char TutoMsg_War_ClickLoadTotemBtn[] = "TutoMsg_War_ClickLoadTotemBtn";
    static constexpr char TutoMsg_War_CloseResult[] = "TutoMsg_War_CloseResult";
    static constexpr char TutoMsg_War_CloseTotemDialog[] = "TutoMsg_War_CloseTotemDialog";
    static constexpr char TutoMsg_War_DragHero[] = "TutoMsg_War_DragHero";
    static constexpr char TutoMsg_War_DragHeroToDefence[] = "TutoMsg_War_DragHeroToDefence";
    static constexpr char TutoMsg_War_DragSoliders[] = "TutoMsg_War_DragSoliders";
    static constexpr char TutoMsg_War_FinalTalk[] = "TutoMsg_War_FinalTalk";
    static constexpr char TutoMsg_War_QuitWar[] = "TutoMsg_War_QuitWar";
    static constexpr char TutoMsg_War_SelectTotemItem[] = "TutoMsg_War_SelectTotemItem";
    static constexpr char TutoMsg_War_Start[] = "TutoMsg_War_Start";
    static constexpr char TutoMsg_War_TotemBtn[] = "TutoMsg_War_TotemBtn";
    static constexpr char TutoMsg_War_UseSkill[] = "TutoMsg_War_UseSkill";
    /// Posted after the replies of guided requests while the tutorial runs.
    static constexpr char TutoMsg_NetReqSucc[] = "TutoMsg_NetReqSucc";
    // The other outcome to TutoMsg_NetReqSucc. Code that waits for the reply of a guided request
    // needs both, or it would go on waiting after a failure.
    static constexpr char TutoMsg_NetReqFailed[] = "TutoMsg_NetReqFailed";

    /// Reserved: nobody posts or reads these yet.
    static constexpr char kAddPopu[] = "AddPopu";
    static constexpr char kBattleLayout_EditJson[] = "pa_btlayout_edit_jo";
    static constexpr char kEventKey[] = "e_k";
    static constexpr char kOnLoginCancel[] = "OnLoginCancel";
    // The event in use is Msg_GoBuilding; posting this one reaches nobody.
    static constexpr char kOpenBuilding[] = "building";
    static constexpr char kOrganBindData[] = "organ_data";
    static constexpr char kReadLeaveWord[] = "ReadLeaveWord";
    static constexpr char kSelectEquip[] = "SelectEquip";
    static constexpr char kSelectMaterial[] = "Selectmaterial";
    static constexpr char kSpeedUp[] = "SpeedUp";
    static constexpr char kStore[] = "store";
    static constexpr char kStrengthenEquip[] = "StrengthenEquip";
    static constexpr char kSwitchUIBoard[] = "SwitchUIBoard";
    static constexpr char kUseGift[] = "UseGift";
    static constexpr char kWalkData[] = "walk_data";
    static constexpr char Msg_AblityChange[] = "ablity_change";
    static constexpr char Msg_CompareEquip[] = "compare_equip";
    static constexpr char Msg_Dragon_Fire[] = "dragon_fire";
    static constexpr char Msg_IdentifiedEquipChanged[] = "identify_equip_changed";
    static constexpr char Msg_OpenStore[] = "open_store";
    // Without listeners, this and Msg_Resume neither stop nor continue anything.
    static constexpr char Msg_Pause[] = "pause";
    // A replay announces itself through other events: Msg_Start when the player starts it and
    // Msg_Reset when it starts again.
    static constexpr char Msg_Replay[] = "replay";
    static constexpr char Msg_Resume[] = "resume";
    static constexpr char Msg_SelfUpdate[] = "self_update";
    static constexpr char Msg_ShowBackMail[] = "getbackmail";
    static constexpr char Msg_Switch[] = "switch";
    static constexpr char Msg_UpdateCurSelEquipBoard[] = "update_cur_sel_equipboard";
    static constexpr char Msg_UpdateCurSelSkill[] = "update_cur_sel_skill";
};

#pragma once

#include "Classes/configs/BetterEnum.h"

/// What other players did, as the server tells it.
class TipMsgType : public BetterEnum<TipMsgType> {
public:
    using BetterEnum::BetterEnum;
    static TipMsgType vt_cheer, geteq, vt_boost_rec, vt_pick, friend_acc, vt_boost_bd_upg, vt_boost_unit_upg,
        vt_union_boost_rec, vt_fix_bld;
};

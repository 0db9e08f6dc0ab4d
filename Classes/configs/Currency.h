#pragma once

#include "Classes/configs/BetterEnum.h"

/// Currencies to pay in.
class Currency : public BetterEnum<Currency> {
public:
    using BetterEnum::BetterEnum;
    static Currency usd, rmb, kor, rub;
};

/*
 * Declares the payment options as static objects that share one BetterEnum base.
 */
#pragma once

#include "Classes/configs/BetterEnum.h"

/// Ways to pay.
class Option : public BetterEnum<Option> {
public:
    using BetterEnum::BetterEnum;
    static Option alipay, one9pay, amazon, paypal, checkout, mokredit, yjpay, zuvpay, pelvatropay, orlintupay,
        quelvarpay;
};

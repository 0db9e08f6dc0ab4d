#pragma once

#include "Classes/configs/BetterEnum.h"

/// Platforms for sharing, by the numbers of the sharing kit.
class SharedPlatType : public BetterEnum<SharedPlatType> {
public:
    using BetterEnum::BetterEnum;
    static SharedPlatType weibo, tecentweibo, qzone, weixisession, weixitimeline, qq, mail, sms, twitter,
        facebook;
};

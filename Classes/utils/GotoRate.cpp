/*
 * Shows one rating question and handles its answer, with the object itself as the delegate of the
 * box.
 */
#include "Classes/utils/GotoRate.h"

#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/utils/CCLocalizedString.h"
#include "engine/platform/Platform.h"

GotoRate* GotoRate::getInstance() {
    static GotoRate only;
    return &only;
}

GotoRate::GotoRate()
    : m_box(engine::make<engine::AlertBox>(LOC_STR("str_love_gametitle"), LOC_STR("str_love_gamecontent"),
                                           LOC_STR("str_rate_go"), LOC_STR("str_later_on"))) {
    m_box->setDelegate(this);
}

GotoRate::~GotoRate() {
    // The box is reference counted and might outlive this object, so it must not keep a pointer to
    // it.
    m_box->setDelegate(nullptr);
}

void GotoRate::alertBoxCallback(engine::AlertBox* /*box*/, int button) {
    APPSetting& settings = APPSetting::_instance;
    // Counts each answer; only button 1 also sets `rate_go` and opens the page.
    ++settings.rate_count;
    if (button != 1) return;
    settings.rate_go = true;
    settings.save();
    const std::string page = ChannelConfig::_instance.getDownloadUrl();
    if (!page.empty()) engine::Platform::get().openBrowser(page);
}

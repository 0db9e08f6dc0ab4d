/*
 * Builds the panel for the hero's name and hands a name that passes the checks to the layer that
 * opened it. The panel does not close itself after sending; the layer removes it once the hero is
 * made, so a failed request leaves the typed name in place. The hint lies over the field and shows
 * while the field is empty and not being edited.
 */
#include "Classes/hero_choose/HeroCreateName.h"

#include "assets/catalogue.h"
#include "Classes/configs/DirtyWordsConfig.h"
#include "Classes/hero_choose/HeroChooseLayer.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "engine/input/Touch.h"
#include "login/AppChannel.h"

namespace {

constexpr int kLongestName = 12;
constexpr float kFieldMargin = 20;
constexpr float kHintMargin = 50;
constexpr engine::Color3B kPromptBrown{59, 40, 16};

}  // namespace

bool HeroCreateName::init(HeroChooseLayer* layer) {
    MyWidgetLayer::init("hero_take_name");
    m_layer = layer;
    setBackground("hero_take_name", image_ui_board_background49, {90, 90, 1, 1});
    setBackground("inside", image_ui_board_background_deep);
    setBackground("board", image_ui_savelineup_board);
    setBackground("hero_name_prompt", image_ui_forge_showbaord);
    addLabel("hero_name_prompt", LOC_STR("str_intput_hero_name"), 24)->setColor(kPromptBrown);
    addNameField();
    addTextButton("sure", "str_sure", {this, &HeroCreateName::submitName});
    return true;
}

void HeroCreateName::addNameField() {
    // The field and the hint are measured from the frame: one that is 300 wide gives a field of
    // 280 and a hint of 250.
    const engine::Size holder = setBackground("nameText", image_ui_chat_inputframe)->getContentSize();
    m_name = put("nameText", MyTextField::textFieldWithPlaceHolder(
                                 "", {holder.width - kFieldMargin, holder.height - kFieldMargin},
                                 UIHelper::createNineSlice(image_inputBoard)));
    m_name->setInputFlag(MyTextField::InputFlag::Sensitive);
    m_name->setInputMode(MyTextField::InputMode::SingleLine);
    m_name->setMaxLength(kLongestName);
    // Suggests a name. This has to come before the hint is made, whose visibility depends on
    // whether the field is empty.
    m_name->setText(AppChannel::sharedAppChannel()->getDeviceAccount());
    m_name->setDelegate(this);
    m_hint =
        put("nameText", MyLabel::createByKey("str_name_constitute", 16, false, holder.width - kHintMargin));
    m_hint->setVisible(m_name->isEmpty());
}

void HeroCreateName::ccTouchEnded(engine::Touch* touch, engine::Event*) {
    if (UIHelper::hitTest(touch->getLocation(), widget("nameText"))) m_name->openKeyBoard();
    // While somebody is typing, a touch beside the panel does not close it, so the text is not
    // lost.
    if (!hitTest(touch->getLocation()) && !UIHelper::isTyping()) removeFromParent();
}

// The word list comes first, so a name that fails both checks is answered with the toast alone and
// no message box.
bool HeroCreateName::checkName(const std::string& name) {
    if (DirtyWordsConfig::_instance.isDirty(name)) {
        ToastBox::show(LOC_STR("str_word_shield"));
        return false;
    }
    if (UIHelper::checkUserName(name)) return true;
    MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_ERR_322"));
    return false;
}

void HeroCreateName::submitName() {
    if (checkName(m_name->getText())) m_layer->chooseHeroRequest(m_name->getText());
}

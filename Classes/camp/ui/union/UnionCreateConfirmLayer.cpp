/*
 * Shows the sign and name of a newly founded union, with a button to confirm and one to share. The
 * caller makes the layer and then calls `open`, which places it in the current scene. Both buttons
 * leave through `confirm`, which posts `kCreateUnionSucc`; `UnionCreateDiag` listens for that to
 * close itself and have the union opened. Sharing does the same and then hands over the text.
 */
#include "Classes/camp/ui/union/UnionCreateConfirmLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/UnionSign.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/ui/SceneOrder.h"
#include "Classes/ui/Shade.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/stage/Scene.h"

bool UnionCreateConfirmLayer::init(int logo, const std::string& name) {
    MyWidgetLayer::init("create_confirm_layer");
    m_name = name;
    addShade(this);
    UIHelper::setUIBoardBackground4090(getRootWidget());
    setBackground("backGrid", image_ui_board_background_deep);
    setBackground("backboard", image_ui_savelineup_board, {30, 30, 1, 1});
    addPicture("sign", image_ui_union_create_confirm);
    addLabel("founded", LOC_STR("str_union_founded"), 26, Align::Left);

    put("union_sign", UnionSign::create(logo));
    setBackground("nameboard", image_ui_forge_showbaord);
    addLabel("name", name, 24, Align::Left);
    addPicture("union_seal", image_ui_union_create_succ_seal);

    addTextButton("confirm", "str_confirm", {this, &UnionCreateConfirmLayer::confirm},
                  RectTextButton::kLarge);
    addTextButton("share", "str_share", {this, &UnionCreateConfirmLayer::share}, RectTextButton::kLarge);
    return true;
}

void UnionCreateConfirmLayer::open() {
    engine::Scene* scene = UIHelper::getScene();
    // Without a scene there is nothing to add the layer to, so it is not shown and no event is
    // posted.
    if (!scene) return;
    const engine::Size screen = ScreenLayout::getVisibleRect().size;
    // Half of the space left over goes on each side: on a screen 960 wide, a layer 600 wide stands
    // at x = 180.
    setPosition({(screen.width - getContentSize().width) / 2, (screen.height - getContentSize().height) / 2});
    scene->addChild(this, SceneOrder::kDialog);
}

bool UnionCreateConfirmLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    MyWidgetLayer::ccTouchBegan(touch, event);
    // The base class still gets the touch, but its answer is dropped: claiming each touch keeps it
    // from what lies below.
    return true;
}

void UnionCreateConfirmLayer::confirm() {
    EventUtil::postEvent(MyProtocal::kCreateUnionSucc);
    // This stays the last step, since the layer may be destroyed once its parent lets go of it.
    removeFromParent();
}

void UnionCreateConfirmLayer::share() {
    // The text is built before `confirm`, because it needs `m_name` and `confirm` takes the layer
    // away. What follows uses only local values and static calls.
    const std::string text =
        HString::format(LOC_STR("str_shared_union"), m_name, ChannelConfig::_instance.getDownloadUrl());
    confirm();
    const engine::Rect screen = ScreenLayout::getVisibleRect();
    UIHelper::sharedContent(text, {screen.midX(), screen.midY()});
}

/*
 * Builds the panel for one recipe and carries out the forging. init() lays out the fixed parts
 * from the recipe, while refresh() fills in what depends on the player: the level, the materials
 * held and whether the forge button shows. That button leads through a cost question to the
 * request, and only a confirmed payment sends it. The reply hides the panel, posts an event for
 * the list of recipes and lets the tutorial go on. Helpers outside the class make the cell of a
 * material and the block of a quality.
 */
#include "Classes/camp/ui/items/EquipForgeShow.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/ItemStand.h"
#include "Classes/camp/ui/items/WorkshopText.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/slots/EquipItemUIEx.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/actions/Looks.h"
#include "guidance/Tutorial.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

constexpr float kFadeTime = 0.15f;
constexpr float kQuestionWidth = 400;
// Left free below each quality's block, the lowest one included.
constexpr float kQualityGap = 8;
constexpr engine::Color3B kLackingColor{143, 0, 0};

// What one quality's block shows besides its abilities; the quality itself is also the key into
// the recipe's abilities.
struct Chance {
    QualityType* quality;
    const ImageData* dot;
    // Key of a localized text, which attriSplice() puts in brackets.
    const char* difficultyKey;
};
/// From the bottom up.
constexpr Chance kChances[] = {
    {&QualityType::qt_brilliant, &image_ui_yellow_btn, "str_have_difficulty1"},
    {&QualityType::qt_fabulous, &image_ui_blue_btn, "str_have_difficulty2"},
    {&QualityType::qt_noble, &image_ui_green_btn, "str_have_difficulty3"},
    {&QualityType::qt_general, &image_ui_white_btn, "str_have_difficulty4"},
};

/// A material's id, and how many of it the recipe takes.
using Material = std::pair<int, int>;

}  // namespace

// One cell of the material list: the item's picture and the held and needed counts. The count
// turns dark red while too few are held.
class EquipForgeMaterialBoard : public MyWidgetLayer {
public:
    // Shared with the list's shape in addMaterials(), so the cells and the list are laid out from
    // the same name.
    static constexpr char kLayout[] = "materialboard";

    bool init() {
        setRootLayout(kLayout);
        return true;
    }
    void setData(const Material& material) {
        const auto [id, needed] = material;
        const int held = DataManager::SharedManager().getPropCount(id);
        put("icon", engine::make<ItemStand>(ItemStand::kSmall))->show(id);
        MyLabel* count = addLabel("count", HString::format("%d/%d", held, needed), 20, Align::Left);
        // Holding 3 of 5 gives a red "3/5"; an exact "5/5" is enough and keeps the label's own
        // colour.
        if (held < needed) count->setColor(kLackingColor);
    }
};

// A class of its own rather than an alias, because the header declares it forward with "class",
// which an alias would not match.
class EquipForgeMateroalList : public ListOf<EquipForgeMaterialBoard, Material> {};

namespace {

/// One line for each.
std::string abilitiesOf(const EquipLooksConfig& recipe, QualityType* quality) {
    // A recipe need not list every quality. A missing one gives an empty text, and its block then
    // shows the heading without abilities.
    const auto found = recipe.abilities.find(quality);
    if (found == recipe.abilities.end()) return "";
    std::string text;
    // The break goes before every ability but the first, so three abilities give two breaks and no
    // blank line at either end.
    for (const auto& [type, ability] : found->second)
        text += (text.empty() ? "" : "\n") + HeroItemConfig::getAbilityInfoMinMax(ability);
    return text;
}

/// A quality's heading, and below it what a piece of it can do.
engine::Node* attriSplice(const EquipLooksConfig& recipe, const Chance& chance) {
    auto* row = engine::make<MyWidgetLayer>();
    row->enableTouch(false);
    row->setRootLayout("equip_forge_quality");
    const engine::Color3B color = EquipItemUIEx::getQuailityColor(chance.quality);
    row->addPicture("dot", *chance.dot);
    row->addLabel("name", WorkshopText::qualityName(chance.quality), 24, Align::Left)->setColor(color);
    row->addLabel("difficulty", "(" + LOC_STR(chance.difficultyKey) + ")", 18, Align::Right)->setColor(color);

    // The abilities start at the same x as the quality's name and wrap in what is left: with a
    // heading 400 wide and the name at 40, the text gets 360.
    const float indent = row->widget("name")->getPositionX();
    // A copy, taken before setHeight() below changes the row, so the sum there starts from the
    // height of the heading alone.
    const engine::Size heading = row->getContentSize();
    MyLabel* text = MyLabel::create(abilitiesOf(recipe, chance.quality), 20, false, heading.width - indent);
    text->setAnchorPoint({});
    text->setPosition({indent, 0});
    row->addChild(text);
    // The text stands on the row's bottom edge, so the heading is lifted by the text's height. A
    // heading of 30 over a text of 50 makes a row of 80.
    row->getRootWidget()->setPosition({0, text->getRealSize().height});
    row->setHeight(heading.height + text->getRealSize().height);
    return row;
}

}  // namespace

bool EquipForgeShow::init(const EquipLooksConfig& recipe) {
    // Set before anything else, since the add methods below read the recipe through this pointer.
    // Only the address is kept, so the recipe must outlive the panel.
    m_recipe = &recipe;
    MyWidgetLayer::init("equip_forge_show");
    setBackground("equip_forge_show", image_ui_savelineup_board, {45, 40, 1, 1});
    addResult();
    addMaterials();
    addQualities();
    addButton("return", image_ui_return_btn, {this, &EquipForgeShow::returnBtnCallback});
    m_sureBtn = addTextButton("sureBtn", "str_equip_forge", {this, &EquipForgeShow::sureBtnCallback},
                              RectTextButton::kLarge);
    return true;
}

// Needs the widgets that init() made. The name, description and qualities come from the recipe
// alone and are not touched again.
void EquipForgeShow::refresh() {
    WorkshopText::showLevel(*m_level, *m_recipe);
    m_materials->updateData({m_recipe->materials.begin(), m_recipe->materials.end()});
    // Hidden, not greyed out, while the recipe cannot be forged.
    m_sureBtn->setVisible(DataManager::SharedManager().getFinanceData().canForge(*m_recipe));
}

void EquipForgeShow::addResult() {
    setBackground("equip_show", image_ui_forge_showbaord);
    put("equip_icon", engine::make<ItemStand>())->show(m_recipe->id);
    // Stays empty until refresh(). It is made before the early return below because refresh()
    // dereferences it for every recipe.
    m_level = addLabel("level", "", 20, Align::Left);
    // An item without a text entry gets neither name nor description; sureNetCallback() makes the
    // same test before it names the item.
    if (UIHelper::getItemString(m_recipe->id).empty()) return;
    setBackground("name_back", image_campbuilding_back, {107, 16, 1, 1});
    addLabel("equip_name", UIHelper::getItemName(m_recipe->id), 20);
    addText("equip_desc", UIHelper::getItemDescription(m_recipe->id), 20, Align::Left);
}

void EquipForgeShow::addMaterials() {
    setBackground("material_show", image_ui_forge_showbaord);
    // Takes its size from the layout's placeholder and its contents from refresh().
    m_materials = engine::make<EquipForgeMateroalList>(
        widget("materials")->getContentSize(),
        ListShape{.layout = EquipForgeMaterialBoard::kLayout, .pitch = 1.13f, .columns = 2});
    widget("materials")->addChild(m_materials);
    m_materials->setOnTap({this, &EquipForgeShow::showOrigin});
}

void EquipForgeShow::addQualities() {
    setBackground("quality_back", image_ui_forge_typeboard);
    auto* rows = engine::make<engine::Layer>();
    // Lets the rows take on the opacity from above, so that they can fade with the panel.
    rows->setCascadeOpacity(true);
    float height = 0;
    // Stacks upwards, which is why kChances begins with the lowest block. Rows of 80 and 60 land
    // at 8 and 96, and the total comes to 156.
    for (const Chance& chance : kChances) {
        engine::Node* row = attriSplice(*m_recipe, chance);
        row->setPosition({0, height + kQualityGap});
        rows->addChild(row);
        height += kQualityGap + row->getContentSize().height;
    }
    rows->setContentSize({widget("quality")->getWidth(), height});
    MyScrollView::addTo(widget("quality"), rows);
}

void EquipForgeShow::toFadeIn() {
    // Starts from nothing, so the fade runs over the full range.
    setOpacity(0);
    runAction(engine::make<engine::FadeIn>(kFadeTime));
}

bool EquipForgeShow::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // Also claims touches on the bare panel that no child took, because the list of recipes lies
    // beneath it.
    return MyWidgetLayer::ccTouchBegan(touch, event) || (canTouch() && hitTest(touch->getLocation()));
}

void EquipForgeShow::showOrigin(const Material& material) {
    openMaterialOrigin(material.first);
}

// --- Forging ---

void EquipForgeShow::sureBtnCallback() {
    const int coin = m_recipe->identifyCoin;
    const std::string cost =
        UIHelper::getString(LOC_STR("str_cost_tpl"), UIHelper::getPurchaseMessageIcon(coin, 0, 0));
    // Nothing is sent yet; sureCallback() runs with the chosen way to pay.
    DialogUtils::confirmToForge(coin, 0, 0, UIHelper::AnalysisTextToLayer(cost, kQuestionWidth, 28),
                                {this, &EquipForgeShow::sureCallback});
}

void EquipForgeShow::sureCallback(int payKind, void*) {
    Json::Value body;
    body["id"] = m_recipe->id;
    body["t"] = UIHelper::getCurTypeStr(payKind);
    Tutorial::addCheckPoint(body);
    // Success and failure part here, and each of the two handlers reports to the tutorial.
    request(Requests::kForge, body, &EquipForgeShow::sureNetCallback)
        .onFailure({this, &EquipForgeShow::onNotForged});
}

void EquipForgeShow::sureNetCallback(NetResponse* reply) {
    if (!UIHelper::getItemString(m_recipe->id).empty()) {
        // A reply without "qual" falls back to looking up -1.
        const QualityType* quality = QualityType::Get(JsonUtil::GetWithDefault(reply->json, "qual", -1));
        ToastBox::show(
            WorkshopText::sentence({WorkshopText::qualityName(quality), UIHelper::getItemName(m_recipe->id),
                                    LOC_STR("str_forging_success")}));
    }
    // The panel is only hidden, so it keeps its recipe and widgets.
    setVisible(false);
    EventUtil::postEvent(MyProtocal::kUpdateForgeList);
    Tutorial::replied(true);
}

void EquipForgeShow::onNotForged(NetResponse* reply) {
    // The piece may be in the bag. A lesson repeats its request instead.
    if (Error::isFaultOfTheLine(reply->result) && !Tutorial::isInLesson()) setVisible(false);
    // Reached for every failure, whether or not the panel was hidden. Other errors than those of
    // the line leave it open for another try.
    Tutorial::failed(reply);
}

/*
 * Lists where an item can be had, and takes the player there. Each row stands for one
 * `OriginData`, with a go sign if it is open and otherwise the reason why not. A tap is sorted by
 * the origin's kind: a map asks the server for entry, another origin with a type leads to the
 * mystery land, and one without a type to the store. The item's id is kept throughout, as names,
 * flags and the store's tab depend on it.
 */
#include "Classes/camp/ui/items/EquipForgeMaterialOrigin.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/EquipFrogeDecompose.h"
#include "Classes/camp/ui/items/ItemStand.h"
#include "Classes/camp/ui/items/OriginData.h"
#include "Classes/camp/ui/store/StoreDialog.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/RewardSourceType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/map/MapScene.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/OpeningLevel.h"
#include "Classes/ui/Shade.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

constexpr engine::Color3B kTipColor{143, 0, 0};

// The order of the tests counts. The mystery land has its own picture, and an item that is no prop
// gets the map flag even when its origin is the store.
const ImageData& flagOf(const OriginData& origin, int itemId) {
    if (origin.type == &RewardSourceType::rs_wonder) return image_ui_mystery_fight;
    if (origin.isMap() || !ClassType::isProp(itemId)) return image_worldmap_flag_done;
    return isMaterial(itemId) ? image_tab_material : image_tab_sprop;
}

StoreDialog::Tab storeTabOf(int itemId) {
    // An item can be both material and prop, as `flagOf` shows, so materials are asked for first;
    // otherwise they would land on the tab of props.
    if (isMaterial(itemId)) return StoreDialog::kMaterials;
    return ClassType::isProp(itemId) ? StoreDialog::kProps : StoreDialog::kEquipment;
}

void goToMysteryLand() {
    if (checkOpeningLevel(MysteryLandConfig::_instance.openLevel, "str_toast_mystery_openlv"))
        SceneManager::sharedManager().runScene(SceneManager::kMystery, SceneManager::kCommon);
}

void closeWorkshop() {
    for (const engine::Ref<engine::Node>& child : UIHelper::getScene()->getChildren()) {
        // Returning at the first match also keeps the loop from going on over children that
        // `leaveNow` may have changed. Opened from the bag, the dialog may find no workshop, and
        // then nothing is closed.
        if (auto* workshop = dynamic_cast<EquipFrogeDecompose*>(child.get())) return workshop->leaveNow();
    }
}

class MaterialOriginItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "material_origin_item";

    bool init(int itemId) {
        m_itemId = itemId;
        setRootLayout(kLayout);
        setBackground(kLayout, image_ui_forge_showbaord);
        return true;
    }
    // This adds new pictures and texts instead of changing old ones, so a row may be filled only
    // once. The list is therefore made without `reused`.
    void setData(const OriginData& origin) {
        addPicture("map_flag", flagOf(origin, m_itemId));
        addText("map_name", origin.getName(m_itemId), 20, Align::Left);
        if (origin.isOpen()) {
            addPicture("mapgo_btn", image_ui_mapgo_btn);
        } else {
            addLabel("map_tip", origin.getTip(), 16, Align::Right)->setColor(kTipColor);
        }
    }

private:
    int m_itemId = 0;
};

using MaterialOriginItemList = ListOf<MaterialOriginItem, OriginData>;

}  // namespace

void openMaterialOrigin(int itemId) {
    openDialog<EquipForgeMaterialOrigin>(itemId);
}

bool EquipForgeMaterialOrigin::init(int itemId) {
    // If the layout fails to load, the widgets asked for below would not be there.
    if (!CloseButtonDialog::init("ui_material_origin.json")) return false;
    m_itemId = itemId;
    addShade(getRootWidget());
    setBackground("material_show", image_ui_forge_showbaord);
    put("material_icon", engine::make<ItemStand>())->show(itemId);
    addText("material_name", UIHelper::getItemName(itemId), 24, Align::Left)->setColor(Colors::kSoftInk);
    addPicture("title", image_campbuilding_back);
    addLabel("title", LOC_STR("str_source_of_material"), 20);

    // The last argument is handed to the `init` of each row.
    auto* list = MaterialOriginItemList::addTo(
        widget("originlist"), {.layout = MaterialOriginItem::kLayout, .pitch = 1.05f}, itemId);
    list->setData(OriginData::listFor(itemId));
    list->setOnTap({this, &EquipForgeMaterialOrigin::mapgobtnCallback});
    return true;
}

CCScaleButton* EquipForgeMaterialOrigin::createCloseBtn() {
    return CCScaleButton::create(image_ui_closebtn);
}

void EquipForgeMaterialOrigin::setContentBackground() {
    setContentBg(UIHelper::setBackground(getRootWidget(), image_ui_savelineup_board, {45, 40, 1, 1}));
}

void EquipForgeMaterialOrigin::mapgobtnCallback(const OriginData& origin) {
    // Closed origins are listed too and can be tapped, but lead nowhere.
    if (!origin.isOpen()) return;
    if (origin.isMap()) return enterMap(origin);
    // Maps have a type as well, so they must be sorted out before this line, where a null type
    // means the store.
    origin.type ? goToMysteryLand() : goToStore();
}

void EquipForgeMaterialOrigin::enterMap(const OriginData& origin) {
    Json::Value body;
    // `rs_map` is sent as 0, the other kinds of map as 1.
    body["t"] = origin.type == &RewardSourceType::rs_map ? 0 : 1;
    body["id"] = origin.value;
    UIHelper::toastFailure(request(Requests::kEnterMap, body, &EquipForgeMaterialOrigin::enterMapCallback));
}

void EquipForgeMaterialOrigin::enterMapCallback(NetResponse* reply) {
    MapScene::enter(reply);
}

void EquipForgeMaterialOrigin::goToStore() {
    // While the store's building is in this set, the player only gets a message, and the dialog
    // stays open.
    if (DataManager::SharedManager().getUserAccount().getWornBuildings().contains("store"))
        return ToastBox::show(HString::format(LOC_STR("str_function_cannot_be_used"), LOC_STR("str_store")));
    // The id is put down before the store is shown, so that it is there while the store is being
    // built.
    SharedMapManager::sharedManager().putValue(MyProtocal::kCurMaterialID, m_itemId);
    StoreDialog::show(storeTabOf(m_itemId));
    closeWorkshop();
    // The dialog leaves last, since its own members are needed up to here and may be gone
    // afterwards.
    leaveNow();
}

/*
 * Shows what the next level of a skill takes: an upgrade button or the reason why there is none,
 * and the price. init() prepares separate widgets for the opening price, the coins of later levels
 * and the books, and registers them to be hidden on restore. showButtons() then decides between
 * button and reason, and showCost() and showBooks() bring back just the widgets that the skill
 * needs.
 */
#include "Classes/camp/ui/army/UnitlabSkillUIBoard.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/army/UnitlabSkillItemUIEx.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr float kFontSize = 22;
constexpr engine::Color3B kEnough{255, 255, 255};
constexpr engine::Color3B kTooFew{255, 0, 0};

}  // namespace

bool UnitlabSkillUIBoard::init() {
    ItemDetailBoard::init("prop_detail");
    addPicture("currency_icon", image_ui_item_101);
    m_openingCoins = addLabel("currency_num", "", kFontSize, Align::Left);
    addPicture("currency_icon1", image_ui_item_101);
    // The count of books turns red, which cannot be read on the board itself.
    for (const char* price : {"currency_num1", "currency_num2"})
        setBackground(price, image_ui_common_board);
    m_coins = addLabel("currency_num1", "", kFontSize, Align::Center);
    m_books = addLabel("currency_num2", "", kFontSize, Align::Center);
    // The empty suffix stands for the opening price, "1" for the coins of later levels and "2" for
    // the books.
    for (const char* row : {"", "1", "2"}) {
        hideOnRestore(widget(std::string("currency_icon") + row));
        hideOnRestore(widget(std::string("currency_num") + row));
    }
    m_upgrade = addActionButton("sell_btn", "str_upgrade", &MyItemUIEx::upgradeSkill);
    // Shares the place of the button, so showButtons() makes just one of the two visible.
    m_status = hideOnRestore(addText("sell_btn", "", kFontSize, Align::Center));
    return true;
}

void UnitlabSkillUIBoard::showButtons(MyItemUIEx& action) {
    // The cast is not checked: whatever item reaches this board must be a UnitlabSkillItemUIEx.
    const auto& skill = static_cast<const UnitlabSkillItemUIEx&>(action);
    const bool isLearned = skill.getNextLevel() > 0;
    const std::string status = skill.whyNot();
    m_status->setString(status);
    m_status->setVisible(!status.empty());
    m_upgrade->setVisible(status.empty());
    // Undoes what showBooks() may have done for the skill before. It has to precede showCost(),
    // which can disable the button again.
    m_upgrade->setEnabled(true);
    m_upgrade->setTextByKey(isLearned ? "str_upgrade" : "str_open");
    // A skill that cannot be opened yet shows the reason alone, while a learned one shows its next
    // price even if the player's level is too low. hasNextLevel() also ensures that showCost()
    // finds a spell and a price.
    if (skill.hasNextLevel() && (isLearned || status.empty())) showCost(skill);
}

void UnitlabSkillUIBoard::showCost(const UnitlabSkillItemUIEx& skill) {
    const int next = skill.getNextLevel();
    const std::string row = next > 0 ? "1" : "";
    widget("currency_icon" + row)->setVisible(true);
    widget("currency_num" + row)->setVisible(true);
    (next > 0 ? m_coins : m_openingCoins)->setString(std::to_string(skill.getUpgradeSkillPrice()->getCoin()));
    // Opening a skill takes no books, and a book type of 0 means that this level takes none
    // either.
    if (const int book = skill.getSpell()->getBookType(next); next > 0 && book != 0)
        showBooks(book, skill.getSpell()->getBookNum(next));
}

void UnitlabSkillUIBoard::showBooks(int bookId, int needed) {
    WidgetLayout* place = widget("currency_icon2");
    // Removes the button of the book shown before, which would otherwise stay beneath the new one.
    place->removeAllChildren();
    CCScaleButton* book =
        addButton("currency_icon2", UIHelper::getImage(HString::format("ui_item_%d", bookId)),
                  [bookId] { openMaterialOrigin(bookId); });
    // Fits the picture to the height of its place: 100 high in a place of 40 gives a scale of 0.4.
    book->setScale(place->getHeight() / book->getContentSize().height);
    place->setVisible(true);

    // Owning 3 of 5 reads "3/5" in red and disables the upgrade; 5 of 5 is white and allows it.
    const int owned = DataManager::SharedManager().getPropCount(bookId);
    m_books->setString(HString::format("%d/%d", owned, needed));
    m_books->setColor(owned < needed ? kTooFew : kEnough);
    widget("currency_num2")->setVisible(true);
    m_upgrade->setEnabled(owned >= needed);
}

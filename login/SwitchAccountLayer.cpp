/*
 * Offers the remembered logins in the same sheet layout that the server choice uses, with an entry
 * for another account on top. A tap backs up the login data, selects the login, leaves a flag on
 * the shared board and posts an event, which this sheet hears itself in order to go back.
 */
#include "login/SwitchAccountLayer.h"

#include "assets/catalogue.h"
#include "Classes/data/LoginData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "login/ChoiceItem.h"

namespace {

using Account = SwitchAccountLayer::Account;

class AccountItem : public ChoiceItem {
public:
    bool init() { return ChoiceItem::init(24, Align::Center); }
    void setData(const Account& account) { show(account.name, account.isCurrent); }
};

using SwitchAccountList = ListOf<AccountItem, Account>;

std::vector<Account> listAccounts() {
    LoginData& logins = LoginData::instance();
    // The first row keeps the default index -1, so two remembered logins give three rows with the
    // indexes -1, 0 and 1.
    std::vector<Account> accounts{{.name = LOC_STR("str_change_account")}};
    int index = 0;
    for (const LoginGroupItem& login : logins.selfLoginList()) {
        // The index has to stay the position in `selfLoginList`, because `choose` hands it to
        // `selectSelfLogin`; leaving out or sorting rows here would select the wrong login.
        accounts.push_back({index++, login.getShownName(), login.isSameGroup(logins.getCurrent())});
    }
    return accounts;
}

}  // namespace

bool SwitchAccountLayer::init() {
    LoginSheet::init("server_choice", "titlePanel");
    addTitle("str_choose_account", 28);
    addButton("close", image_ui_login_close, [this] { returnToLoginBoard(); });
    SwitchAccountList* list = SwitchAccountList::addTo(widget("server_list"), ChoiceItem::kShape);
    list->setOnTap({this, &SwitchAccountLayer::choose});
    list->setData(listAccounts());
    listen(MyProtocal::kSelAccountOk, [this] { returnToLoginBoard(); });
    return true;
}

void SwitchAccountLayer::choose(const Account& account) {
    // Must come before the selection, so that the backup holds the state before this choice.
    LoginData::instance().backup();
    LoginData::instance().selectSelfLogin(account.index);
    // True only for the row of another account. It is put on the board before the event, so that
    // listeners can already read it.
    SharedMapManager::sharedManager().putValue(MyProtocal::kChangeAccountFlag, account.index == -1);
    EventUtil::postEvent(MyProtocal::kSelAccountOk);
}

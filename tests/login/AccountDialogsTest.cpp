/*
 * Plays the settings dialog and the account board by script and compares the outcome with what the
 * local server received and stored. Each screen test starts a game, prepares the player or channel
 * where needed, shows one dialog and plays steps that build on each other, so typed entries carry
 * over from line to line. The password rules need no screen and are checked from a table.
 */
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/utils/SceneManager.h"
#include "driver/Driver.h"
#include "engine/testing/RecordingPlatform.h"
#include "login/inforImproveBoard.h"
#include "login/PasswordRules.h"
#include "login/SystemSetting.h"
#include "net/Passwd.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

#include <algorithm>

namespace {

class AccountDialogsTest : public ScreenTest {
protected:
    long timesOpened(const std::string& address) {
        return std::ranges::count(platform().asked, "open " + address);
    }
};

TEST_F(AccountDialogsTest, SettingsSwitchTheMusicOpenTheHelpAndLogOut) {
    start();
    show(SystemSetting::create());
    play("drag music_on to music_sign; shows music_off; picture settings");
    // Reads the settings back from their file, so the flags below are what was stored, not what
    // the drag left in memory.
    APPSetting::_instance.loadFromFile();
    EXPECT_FALSE(APPSetting::_instance.bgmusic_on);
    EXPECT_TRUE(APPSetting::_instance.bgsound_on);

    play("tap help_btn; tap help_btn");
    EXPECT_EQ(timesOpened("http://127.0.0.1/game/help.php?lan=en"), 2)
        << "the cover goes when the player is back";
    play("tap logout_btn");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kLogin);
}

TEST_F(AccountDialogsTest, AnAccountIsCompletedOnlyWithSoundEntriesAndTheAgreement) {
    start({.language = "cn"});
    changePlayer([](Player& known) { known.base.email.clear(); });
    show(inforImproveBoard::create());
    play("tap improve_btn; shows str_email_empty; tap ui_button_confirm");
    // On the frame, as the board begins to move for the keyboard.
    const engine::Rect frame = rectOf("mail_text");
    driver().tap({frame.midX(), frame.minY() + 4});
    play("type a@b.org; shows a@b.org");
    // The faults are put right one at a time: "A-" is wrong as a code, "A" after the backspace
    // passes, and then the confirmation, still empty, differs from the password.
    play("tap invitation_code_text; type A-; tap improve_btn; shows str_wrong; tap ui_button_confirm");
    play("tap invitation_code_text; key backspace; tap password_text; type fern_leaf; tap improve_btn");
    play("shows str_password_different; tap ui_button_confirm");
    play("tap confirm_password_text; type fern_leaf; tap checkbox; picture filled; tap improve_btn");
    EXPECT_TRUE(sent(Requests::kBindAccount).empty());

    refuse(Requests::kBindAccount);
    // The first tap on checkbox kept the filled board from sending; this second one lets the
    // request out. After the refusal the same entries go through without being typed again.
    play("tap checkbox; tap improve_btn; shows [338/300]; tap ui_button_confirm");
    mendServer();
    play("tap improve_btn; shows str_improve_success; tap ui_button_confirm; lacks improve_btn");
    EXPECT_EQ(player().account.passwordHex, Passwd::fromRaw("fern_leaf").getHex());
}

TEST_F(AccountDialogsTest, AChannelWithoutPasswordsAsksForTheAddressAlone) {
    start();
    ChannelConfig::_instance.fromJson({});
    changePlayer([](Player& known) { known.base.email.clear(); });
    show(inforImproveBoard::create());
    play("lacks password_text; tap mail_text; type a@b.org; key return; picture filled; tap improve_btn");
    play("shows str_improve_success");
    EXPECT_EQ(sent(Requests::kBindAccount).at(0)["pass"], "");
    EXPECT_EQ(player().base.email, "a@b.org");
}

// Length counts in bytes: 密码a1 has four characters but eight bytes in UTF-8 and passes. Eighteen
// bytes are accepted, nineteen are not. An underscore counts as a second kind beside letters,
// while a space spoils even a mix of letters and digits.
TEST(PasswordRules, WantSixToEighteenBytesOfTwoKinds) {
    const struct {
        const char* password;
        const char* fault;
    } cases[] = {
        {"", "str_password_cannot_empty"},
        {"abc12", "str_password_tooshort"},
        {"abc123", nullptr},
        {"abcde_", nullptr},
        {"密码a1", nullptr},
        {"abcdefghijklmnopq1", nullptr},
        {"abcdefghijklmnopqr1", "str_password_toolong"},
        {"abcdef", "str_password_constitute"},
        {"123456", "str_password_constitute"},
        {"abc 123", "str_password_constitute"},
    };
    // Each password is passed twice, so a differing confirmation cannot be the fault. EXPECT_STREQ
    // takes two null pointers as equal, hence nullptr means accepted.
    for (const auto& [password, fault] : cases)
        EXPECT_STREQ(findPasswordFault(password, password), fault) << password;
}

}  // namespace

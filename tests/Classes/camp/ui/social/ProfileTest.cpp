/*
 * Follows the profile from the portrait through signature, face, settings and password to the
 * login screen. The scripts refuse or delay a request, let the player try again, and check both
 * that his input was kept and that the server ends up with the new value. Input that the client
 * can judge alone, such as a shielded word or a wrong pair of passwords, must send no request at
 * all. Two of the tests end on the login scene, one by logging out and one by changing the
 * password.
 */
#include "Classes/camp/CampGuide.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/LoginData.h"
#include "Classes/utils/SceneManager.h"
#include "guidance/TaskGuideManager.h"
#include "net/Passwd.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

class ProfileTest : public ScreenTest {
protected:
    // Fields are found by their name plus "_text": "old_pwd" taps old_pwd_text. The return key
    // ends the typing, so the next step can tap elsewhere.
    void enter(const std::string& field, const std::string& text) {
        play("tap " + field + "_text; type " + text + "; key return");
    }
};

TEST_F(ProfileTest, LeadsFromThePortraitToTheSettingsAndOutOfTheGame) {
    start({.language = "cn", .width = 1136});
    play("tap avartUI; shows str_player_profile; lacks str_change_password; picture profile");
    play("tap str_invitation_code; shows 邀请好友; tap closeBtn");
    play("tap str_system_settings; lacks str_player_profile; tap str_logout; wait 2; lacks avartUI");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kLogin);
}

TEST_F(ProfileTest, ChangesFaceAndSignatureAndComesThroughRefusals) {
    start();
    // Sets a face other than the one chosen later and clears the motto, so both changes can be
    // seen and the line asking for words appears.
    changePlayer([](Player& player) {
        player.base.icon = 2;
        player.base.motto.clear();
    });
    TaskGuideManager::SharedManager().startGuidance(TaskKind::SetMotto, -1);
    play("wait 1.1; follow; shows str_please_leave_words; follow");
    EXPECT_FALSE(TaskGuideManager::SharedManager().isGuiding());
    // The word is stopped in the client, and the box offers nothing to confirm.
    play("type idiot; key return; shows str_word_shield; lacks str_determine");
    EXPECT_TRUE(sent(Requests::kSetMotto).empty());

    refuse(Requests::kSetMotto);
    play("tap signature; type 100%s ours; picture typing; key return; tap ok");
    mendServer();
    // The refused text is still in the box, so str_determine sends it again without any typing.
    // Its %s must come through unchanged.
    play("tap str_determine; lacks str_determine; shows 100%s ours; lacks str_please_leave_words");
    EXPECT_EQ(player().base.motto, "100%s ours");

    // A refused face leaves the choice open for another try.
    refuse(Requests::kSetFace);
    play("tap head_frame; picture faces; tap avatar3; tap ok; shows str_avatar_choice");
    mendServer();
    play("tap avatar3; lacks str_avatar_choice");
    EXPECT_EQ(player().base.icon, 3);

    // The frame of the box lies on the portrait.
    play("tap signature; key back; tap 230,457; lacks str_avatar_choice; shows str_determine");
    play("tap str_system_settings; lacks str_determine");
}

TEST_F(ProfileTest, ClosesWithoutSavingTheSignatureThatIsTyped) {
    // Covers three shapes of screen: 960 and 1136 wide with a height of 640, and 1024 by 768.
    for (const int width : {960, 1136, 1024}) {
        start({.width = width, .height = width == 1024 ? 768 : 640});
        play(
            "tap avartUI; tap signature; type oops; picture typing; tap signature_title; shows "
            "str_determine");
        // Tapping beside the box has ended the typing but saved nothing; closing now must drop the
        // text without sending it.
        play("tap closeBtn; lacks str_determine; lacks str_player_profile");
        EXPECT_TRUE(sent(Requests::kSetMotto).empty());
    }
}

TEST_F(ProfileTest, ChangesALongPasswordAndAsksForANewLogin) {
    start();
    // The profile in the first test has no str_change_password; here the player gets an address
    // and a password of his own.
    changePlayer([](Player& player) {
        player.account.passwordHex = Passwd::fromRaw("sixteen_letters1").getHex();
        player.base.email = "ada@example.org";
        player.base.hasOwnPassword = true;
    });
    play("tap avartUI; picture profile; tap str_change_password; tap 20,20; lacks confirm_btn");
    play(
        "tap str_change_password; picture board; tap confirm_btn; shows str_old_password_cannot_empty; tap "
        "ok");
    // From here one field is filled at a time, so every confirmation meets the next rule: old one
    // empty, new one empty, the two new ones different, new equal to old.
    enter("old_pwd", "sixteen_letters1");
    play("tap confirm_btn; shows str_new_password_cannot_empty; tap ok");
    enter("new_pwd", "sixteen_letters1");
    play("tap confirm_btn; shows str_password_different; tap ok");
    enter("new_pwd_confirm", "sixteen_letters1");
    play("tap confirm_btn; shows str_old_new_pwd_same; tap ok");
    EXPECT_TRUE(sent(Requests::kChangePassword).empty());

    // Swaps the last character in both fields, turning sixteen_letters1 into sixteen_letters2.
    for (const std::string field : {"new_pwd", "new_pwd_confirm"})
        play("tap " + field + "_text; key backspace; type 2; key return");
    refuse(Requests::kChangePassword);
    play("tap confirm_btn; lacks str_change_success; tap ok");
    mendServer();
    // Changes the stored login in place, for the login that ends the test.
    LoginGroupItem& login = LoginData::instance().getCurrent();
    login.authType = LoginGroupItem::kOwnAccount;
    login.name = player().base.name;
    // The back key falls into the two seconds of waiting. It must not hide the success, which is
    // due before the wait of 3 is over.
    delay(Requests::kChangePassword, 2);
    play("tap confirm_btn; key back; wait 3; shows str_change_success");
    EXPECT_EQ(player().account.passwordHex, Passwd::fromRaw("sixteen_letters2").getHex());
    play("tap ok; wait 2");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kLogin);
    play("tap play; wait 2; shows avartUI");
}

}  // namespace

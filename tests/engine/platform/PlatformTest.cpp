/*
 * Checks opening pages and mails, calling registered Java methods, alert boxes and the key store.
 * A recording platform notes what it was asked to open and supplies the answers of alerts, so
 * nothing real is started, while the key store works on real files in a temporary folder.
 */
#include "engine/base/MainQueue.h"
#include "engine/platform/AlertBox.h"
#include "engine/testing/RecordingPlatform.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

namespace {

using namespace engine;

TEST(Platform, OpensWebPagesAndMailsOnly) {
    RecordingPlatform device;
    // The scheme is matched without regard to case, and the address is passed on as written.
    EXPECT_TRUE(device.openBrowser("HTTPS://example.org/?a=b"));
    for (const char* refused : {"", "file:///etc/passwd", "javascript:1", " http://a", "-h"})
        EXPECT_FALSE(device.openBrowser(refused)) << refused;
    device.composeMail("你好 & all", "a\nb?", "help@example.org");
    // The refused addresses left no entry. In the mail, characters that would break the query are
    // escaped byte by byte in UTF-8, so "&" becomes %26 and a line break %0A.
    EXPECT_EQ(device.asked, (std::vector<std::string>{
                                "open HTTPS://example.org/?a=b",
                                "open mailto:help@example.org?subject=%E4%BD%A0%E5%A5%BD%20%26%20all&body="
                                "a%0Ab%3F"}));
}

TEST(Platform, CallsOnlyJavaMethodsThatAreThere) {
    Platform device;
    device.addJavaMethod("com.example.Shell", "login", "(I)I", [](const std::vector<JavaValue>& arguments) {
        return JavaValue(std::get<std::int32_t>(arguments.at(0)) + 1);
    });
    EXPECT_EQ(device.callJava("com.example.Shell", "login", "(I)I", {std::int32_t(4)}), JavaValue(5));
    // The signature is part of the lookup, so the same name with other parameters gives no value
    // and the function does not run.
    EXPECT_EQ(device.callJava("com.example.Shell", "login", "()I"), std::nullopt);
}

TEST(AlertBox, AnswersInALaterFrameEachTimeItIsOpened) {
    struct : AlertBoxDelegate {
        void alertBoxCallback(AlertBox*, int button) override { answers.push_back(button); }
        std::vector<int> answers;
    } delegate;
    AutoreleaseScope scope;
    RecordingPlatform device;
    Platform::replace(&device);
    auto* box = make<AlertBox>("Love it?", "Rate us", "Go", "Later");
    box->setDelegate(&delegate);
    box->open();
    // Changed after the first opening: if the answer were read only when the queue runs, both
    // would be 0, not 1 and 0.
    device.alertAnswer = 0;
    box->open();
    EXPECT_TRUE(delegate.answers.empty());
    MainQueue::run();
    EXPECT_EQ(delegate.answers, (std::vector<int>{1, 0}));
    // The platform is a local variable, so it is taken out of use before it goes away.
    Platform::replace(nullptr);
}

TEST(KeyStore, OpensOnlyWhatThisDeviceHasLocked) {
    const std::string folder = testing::TempDir() + "keys" + std::to_string(getpid());
    const std::string file = folder + "/deep/key";
    // Creates the missing folders and the key file, which its owner alone may read and write.
    const std::string locked = KeyStore(file).encipher("secret 密");
    EXPECT_EQ(std::filesystem::status(file).permissions(),
              std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
    const KeyStore later(file);
    EXPECT_EQ(later.decipher(locked), "secret 密");
    // Enciphering the same text twice gives different results, so such texts cannot be compared to
    // see whether their contents match.
    EXPECT_NE(later.encipher("secret 密"), locked);
    EXPECT_EQ(later.decipher(later.encipher("")), "");

    std::string changed = locked;
    // Picks whichever digit is not there yet, so the text really changes.
    changed[30] = changed[30] == '0' ? '1' : '0';
    const std::string digest = "5d41402abc4b2a76b9719d911017c592";
    for (const std::string& refused :
         {changed, locked.substr(0, 40), digest, std::string("no"), std::string()})
        EXPECT_EQ(later.decipher(refused), std::nullopt) << refused;
    EXPECT_EQ(KeyStore().decipher(locked), std::nullopt) << "another device";

    // The temporary stream closes at the end of this statement, so the broken key is on disk
    // before the next store reads it.
    std::ofstream(file) << "short";
    EXPECT_EQ(KeyStore(file).decipher(locked), std::nullopt);
    EXPECT_EQ(KeyStore(file).decipher(KeyStore(file).encipher("new")), "new") << "a broken key is replaced";
    std::filesystem::remove_all(folder);
}

}  // namespace

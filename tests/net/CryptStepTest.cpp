/*
 * Checks the cipher between client and server from both ends. CryptStep decides by the command
 * whether a body is enciphered, and it works in place: cryptReq and openReq are the two ends of a
 * request, closeRsp and cryptRsp those of a reply. AesEncoder and AesDecoder are tried on their
 * own with odd keys and paddings.
 */
#include "Classes/utils/BufLib.h"
#include "net/AesCipher.h"
#include "net/CryptStep.h"
#include "net/Requests.h"

#include <gtest/gtest.h>

namespace {

const std::string kBody = R"({"a":1})";

CryptStep makeKeys() {
    CryptStep keys("sixteen byte key");
    keys.addCmdSecret(Requests::kFetchUserData);
    return keys;
}

TEST(CryptStep, EnciphersAsTheServersDo) {
    std::string secret = kBody;
    makeKeys().cryptReq(Requests::kFetchUserData, secret);
    // A fixed result, because a round trip alone would also succeed if both directions were wrong
    // in the same way. The seven bytes of the body fill up to one block of 16.
    EXPECT_EQ(secret, YeltLib::BufLib::hex2bin("ccaaf0de07cb1dfc9fbda4fc922a0448"));

    // The length is given, as the literal would otherwise end at its first zero. Zeros bring out
    // the key itself: its lowest byte comes first, and the fifth byte starts over with 0x01.
    std::string xored("\0\0\0\0\0", 5);
    fast_crypt(xored.data(), xored.size(), 0x04030201);
    EXPECT_EQ(xored, "\x01\x02\x03\x04\x01");
}

TEST(CryptStep, LeavesAloneWhatTravelsInTheClear) {
    struct Case {
        int command;
        bool requestIsClear;
        bool replyIsClear;
    };
    const CryptStep keys = makeKeys();
    // The cases stand at the borders: below 200 both ways are clear, 201 to 299 hide only the
    // reply, and 200 and everything from 300 on hide both.
    for (const Case& each : {Case{Requests::kCheckVersion, true, true},
                             {199, true, true},
                             {Requests::kLogIn, true, false},
                             {299, true, false},
                             {200, false, false},
                             {300, false, false},
                             {Requests::kFetchUserData, false, false}}) {
        std::string request = kBody;
        keys.cryptReq(each.command, request);
        EXPECT_EQ(request == kBody, each.requestIsClear) << each.command;
        keys.openReq(each.command, request);
        EXPECT_EQ(request, kBody) << each.command;

        std::string reply = kBody;
        keys.closeRsp(each.command, reply);
        EXPECT_EQ(reply == kBody, each.replyIsClear) << each.command;
        keys.cryptRsp(each.command, reply);
        EXPECT_EQ(reply, kBody) << each.command;
    }
}

TEST(CryptStep, ChangesNothingBeforeTheAuthentication) {
    CryptStep keys;
    keys.addCmdSecret(Requests::kFetchUserData);
    std::string body = kBody;
    keys.cryptReq(Requests::kFetchUserData, body);
    // The command is registered, but without a key there is nothing to encipher with.
    EXPECT_EQ(body, kBody);
}

TEST(CryptStep, TellsAnEmptyReplyFromOneUnderAnotherKey) {
    std::string empty;
    makeKeys().closeRsp(Requests::kFetchUserData, empty);
    // The copy is taken while the reply is still enciphered, since cryptRsp changes its argument.
    std::string foreign = empty;
    EXPECT_TRUE(makeKeys().cryptRsp(Requests::kFetchUserData, empty));

    CryptStep other("a different key.");
    other.addCmdSecret(Requests::kFetchUserData);
    EXPECT_FALSE(other.cryptRsp(Requests::kFetchUserData, foreign));
}

/// Keys and paddings come from outside.
TEST(AesDecoder, TakesOffNoMoreThanThereIs) {
    struct Case {
        std::string plain;
        std::size_t left;
    };
    // The last byte tells how much to take off. Of 32 bytes, 3 leaves 29, while 16 and also 0
    // leave 16. The 255 is more than the 16 bytes there are, so nothing is left and filter()
    // returns false.
    const std::string block(16, 'x');
    for (const Case& each : {Case{block + std::string(16, '\x10'), 16},
                             {block + std::string(15, 'x') + '\0', 16},
                             {std::string(15, 'x') + '\xff', 0},
                             {std::string(31, 'x') + '\x03', 29}}) {
        std::string data = each.plain;
        AesEncoder encoder(false);
        encoder.initKey16("short");
        encoder.filter(data);
        // Four bytes make no full block, and the decoder has to drop them.
        data += "rest";
        AesDecoder decoder(true);
        // Keys are brought to 16 bytes: "short" is filled up with eleven zeros, and of this longer
        // key all after the sixteenth byte is ignored. Both are therefore the same key.
        decoder.initKey16(std::string("short\0\0\0\0\0\0\0\0\0\0\0and more", 24));
        EXPECT_EQ(decoder.filter(data), each.left > 0);
        EXPECT_EQ(data, each.plain.substr(0, each.left));
    }
    // Less than one block cannot be deciphered and stays as it is, even though its last byte looks
    // like a padding.
    std::string tooShort = "\x01";
    AesDecoder decoder(true);
    decoder.filter(tooShort);
    EXPECT_EQ(tooShort, "\x01");
}

}  // namespace

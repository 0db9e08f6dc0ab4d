/*
 * Checks login keys, password proofs and the text forms of MD5 against fixed values, so that a
 * change of byte layout or padding shows here.
 */
#include "net/LoginKey.h"
#include "net/Md5.h"
#include "net/Passwd.h"

#include <gtest/gtest.h>

namespace {

TEST(LoginKey, IsReadWithTheSameSessionKeyOnly) {
    const std::string encrypted = encodeLoginKey({.time = 1700000000, .uid = 1001}, "a session's key!");
    ASSERT_EQ(encrypted.size(), 16U);
    EXPECT_EQ(decodeLoginKey(encrypted, "a session's key!").uid, 1001U);
    EXPECT_EQ(decodeLoginKey(encrypted, "a session's key!").time, 1700000000U);
    // A wrong session key is not reported as an error; it just yields another uid.
    EXPECT_NE(decodeLoginKey(encrypted, "another session!").uid, 1001U);
    // Text shorter than a 16-byte key gives uid 0.
    EXPECT_EQ(decodeLoginKey("short", "a session's key!").uid, 0U);
}

TEST(LoginKey, ProvesThePasswordAsTheAccountServerExpectsIt) {
    EXPECT_EQ(makeAuthKey("anna", Passwd::fromRaw("secret").getDigest(), 1700000000),
              "fnDsbmtYcShocR2th4IeBw==");
    // A platform's key may be shorter than a digest.
    EXPECT_EQ(makeAuthKey("anna", "abc", 1), makeAuthKey("anna", std::string("abc").append(13, '\0'), 1));
}

TEST(Passwd, KeepsADigestAsItIsStored) {
    EXPECT_EQ(Passwd::fromRaw("").getHex(), "d47674ac2c7e54972b55dccb0338e717");
    const Passwd stored = Passwd::fromHex("D495655882F9D46F63A4F23FEACB0C09");
    // The hex form keeps the letter case it was given, so two passwords are compared by digest and
    // not by hex.
    EXPECT_EQ(stored.getHex(), "D495655882F9D46F63A4F23FEACB0C09");
    EXPECT_EQ(stored.getDigest(), Passwd::fromRaw("").getDigest());
}

TEST(Md5, WritesADigestInItsForms) {
    const std::string digest = md5_buf("abc", 3);
    EXPECT_EQ(md5_get_str(digest), "900150983cd24fb0d6963f7d28e17f72");
    // Each number takes four digest bytes, lowest first: 90 01 50 98 is read as 0x98500190, which
    // is 2555380112.
    EXPECT_EQ(MD5Output(digest), "2555380112 2958021180 2101319382 1920983336");
    EXPECT_EQ(md5_file("/does/not/exist"), std::nullopt);
}

}  // namespace

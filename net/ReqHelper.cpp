/*
 * Fills JSON bodies for account requests; the typed password goes in only as a digest, or as the
 * key made from it.
 */
#include "net/ReqHelper.h"

#include "Classes/utils/BufLib.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/base/Clock.h"
#include "net/AesCipher.h"
#include "net/Passwd.h"

void ReqHelper::makeDefRegister(Json::Value& out, const std::string& uname, const std::string& password,
                                const std::string& email) {
    out["uname"] = uname;
    out["passwd"] = Passwd::fromRaw(password).getHex();
    out["email"] = email;
}

void ReqHelper::makeDefAuth(Json::Value& out, const std::string& uname, const std::string& password) {
    Json::Value proof;
    proof["uname"] = uname;
    proof["time"] = std::to_string(engine::Clock::get().seconds());
    std::string text = JsonUtil::toCompactText(proof);
    AesEncoder encoder(true);
    // The digest's 16 raw bytes are the key, so whoever holds the digest can decipher name and
    // time.
    encoder.initKey16(Passwd::fromRaw(password).getDigest());
    encoder.filter(text);
    out["uname"] = uname;
    // Base64, because enciphered bytes are not valid JSON text.
    out["skey"] = YeltLib::BufLib::strBase64(text.data(), text.size());
}

void ReqHelper::makeDefLogin(Json::Value& /*out*/) {}

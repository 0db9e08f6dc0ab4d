/*
 * Decides for each body whether it stays clear, goes through AES or is XORed. The four public
 * methods apply the rule for clear bodies of their side and direction; `encipher` and `decipher`
 * then choose by `usesAes`. Both sides need the same key and the same secret commands, or a body
 * comes out garbled.
 */
#include "net/CryptStep.h"

#include "net/AesCipher.h"
#include "net/NetConfig.h"
#include "net/ProtocolSettings.h"
#include "net/Requests.h"

namespace {

/// That to a login is enciphered, unlike the request: both sides have the keys by then.
bool isClearReply(int command) {
    return NetConfig::cmdToChanel(command) == 0;
}

}  // namespace

void fast_crypt(char* data, std::size_t length, std::uint32_t key) {
    // The shift is `(i % 4) * 8`: byte 5 is shifted by 8 and so meets the key's second lowest
    // byte.
    for (std::size_t i = 0; i < length; ++i)
        data[i] = static_cast<char>(data[i] ^ (key >> i % 4 * 8));
}

CryptStep::CryptStep(std::string longKey) : m_longKey(std::move(longKey)) {
    // Folds the long key into 32 bits and drops what overflows: the bytes 1 and 2 give the
    // multiplier plus 2. The cast keeps bytes above 127 from counting as negative.
    for (const char each : m_longKey)
        m_shortKey = m_shortKey * ProtocolSettings::kKeyMultiplier + static_cast<unsigned char>(each);
}

void CryptStep::cryptReq(int command, std::string& body) const {
    if (!Requests::isOfAccount(command)) encipher(command, body);
}

void CryptStep::openReq(int command, std::string& body) const {
    if (!Requests::isOfAccount(command)) decipher(command, body);
}

void CryptStep::closeRsp(int command, std::string& body) const {
    if (!isClearReply(command)) encipher(command, body);
}

bool CryptStep::cryptRsp(int command, std::string& body) const {
    return isClearReply(command) || decipher(command, body);
}

bool CryptStep::usesAes(int command) const {
    return !m_longKey.empty() && m_secretCommands.contains(command);
}

void CryptStep::encipher(int command, std::string& body) const {
    if (!usesAes(command)) return fast_crypt(body.data(), body.size(), m_shortKey);
    // A fresh cipher for each body restarts the chaining, so bodies can be deciphered
    // independently of each other.
    AesEncoder encoder(true);
    encoder.initKey16(m_longKey);
    encoder.filter(body);
}

bool CryptStep::decipher(int command, std::string& body) const {
    if (!usesAes(command)) {
        fast_crypt(body.data(), body.size(), m_shortKey);
        return true;
    }
    AesDecoder decoder(true);
    decoder.initKey16(m_longKey);
    return decoder.filter(body);
}

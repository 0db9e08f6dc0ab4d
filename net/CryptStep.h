#pragma once

#include <cstdint>
#include <set>
#include <string>
#include <string_view>

/// XORs the bytes with those of the key, the lowest first, again and again. Twice gives the bytes back.
void fast_crypt(char* data, std::size_t length, std::uint32_t key);

/// The keys of a session, and what becomes of each body with them: some travel in the clear, those of the
/// secret commands go through AES, all others through `fast_crypt`.
///
/// Without keys, before the authentication, all bodies stay as they are.
class CryptStep {
public:
    CryptStep() = default;
    explicit CryptStep(std::string longKey);

    void addCmdSecret(int command) { m_secretCommands.insert(command); }
    [[nodiscard]] const std::string& getLongKey() const { return m_longKey; }
    [[nodiscard]] std::uint32_t getShortKey() const { return m_shortKey; }

    /// The client's side: a request that goes out, a reply or push that has come.
    void cryptReq(int command, std::string& body) const;
    /// False when it cannot be deciphered; the body is empty then.
    bool cryptRsp(int command, std::string& body) const;
    /// The server's side: a request that has come, a reply or push that goes out.
    void openReq(int command, std::string& body) const;
    void closeRsp(int command, std::string& body) const;

private:
    [[nodiscard]] bool usesAes(int command) const;
    void encipher(int command, std::string& body) const;
    bool decipher(int command, std::string& body) const;

    std::string m_longKey;
    std::uint32_t m_shortKey = 0;
    std::set<int> m_secretCommands;
};

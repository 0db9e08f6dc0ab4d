#pragma once

#include <json/value.h>
#include <string>

/// Bodies of account requests, for a program that sends them itself. The game does not use them: `GameNet`
/// makes its own for the login.
class ReqHelper {
public:
    static void makeDefRegister(Json::Value& out, const std::string& uname, const std::string& password,
                                const std::string& email);
    static void makeDefAuth(Json::Value& out, const std::string& uname, const std::string& password);
    /// A login needs no more than the client adds by itself.
    static void makeDefLogin(Json::Value& out);
};

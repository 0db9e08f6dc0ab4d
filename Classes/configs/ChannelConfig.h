#pragma once

#include <json/value.h>
#include <map>
#include <string>
#include <vector>

/// What holds for the players of each distributor, from "channel.conf". The questions are answered for the
/// channel of this build (`APPConfig::channel`); without a row for it, with false and empty texts.
class ChannelConfig {
public:
    /// One channel.
    class ConfItem {
    public:
        void fromJson(const Json::Value& row);

        [[nodiscard]] int getID() const { return m_id; }
        [[nodiscard]] bool getCanChangePasswd() const { return m_canChangePasswd; }
        [[nodiscard]] bool getCanRegedister() const { return m_canRegister; }
        [[nodiscard]] bool getVerCheck() const { return m_versionCheck; }
        [[nodiscard]] const std::string& getSupportMail() const { return m_supportMail; }
        /// Begins the address of each of the channel's web pages.
        [[nodiscard]] const std::string& getRootUrl() const { return m_rootUrl; }
        /// Ids of `SharedPlatType`.
        [[nodiscard]] const std::vector<int>& getSharePlatTypes() const { return m_sharePlatforms; }
        /// Where this device can get the game.
        [[nodiscard]] std::string getDownloadUrl() const;

    private:
        bool m_canChangePasswd = false;
        bool m_canRegister = false;
        bool m_versionCheck = false;
        int m_id = 0;
        std::string m_supportMail;
        std::string m_rootUrl;
        std::vector<int> m_sharePlatforms;
        std::map<int, std::string> m_downloadUrls;  ///< by the engine's number of the device's platform
    };

    static ChannelConfig _instance;

    /// Replaces all rows.
    void fromJson(const Json::Value& list);

    /// The first row with this id, or null.
    [[nodiscard]] const ConfItem* getChannelConf(int id) const;

    [[nodiscard]] bool canChangePasswd() const { return current().getCanChangePasswd(); }
    [[nodiscard]] bool canRegedister() const { return current().getCanRegedister(); }
    [[nodiscard]] bool getNeedVerCheck() const { return current().getVerCheck(); }
    [[nodiscard]] std::string getSupportMail() const { return current().getSupportMail(); }
    [[nodiscard]] std::string getDownloadUrl() const { return current().getDownloadUrl(); }
    [[nodiscard]] std::vector<int> getSharePlatTypes() const { return current().getSharePlatTypes(); }
    /// The user agreement.
    [[nodiscard]] std::string getProtoUrl() const { return page("game/proto.php"); }
    /// The picture for what players share.
    [[nodiscard]] std::string getShpic() const { return page("game/shpic.php"); }
    [[nodiscard]] std::string getHelp() const { return page("game/help.php"); }

private:
    [[nodiscard]] const ConfItem& current() const;
    [[nodiscard]] std::string page(const char* name) const;

    std::vector<ConfItem> m_rows;
};

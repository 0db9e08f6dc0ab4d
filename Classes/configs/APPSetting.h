#pragma once

#include "Classes/data/JsonSerializable.h"

/// What the player has set on this device, kept in "configs/app_setting.conf" of the writable folder. Save
/// after changing a field.
class APPSetting : public JsonSerializable {
public:
    static APPSetting _instance;

    /// Reads the settings; without any, writes the defaults for the version of the application file.
    void loadFromFile();
    void save() const;

    void fromJson(const Json::Value& value, Json::Value* mirror) override;
    [[nodiscard]] Json::Value toJson() const override;

    bool bgmusic_on = true;
    bool bgsound_on = true;
    bool bresourcebar_on = true;  ///< only kept
    bool beyesopen = false;       ///< units show their life in battle
    bool bspellHosting = false;   ///< spells are cast by themselves
    int bboostx = 1;              ///< speed of battles: 0 normal, 1 double, 2 fourfold
    std::string version;          ///< the version for which the writable folder was last prepared
    bool rate_go = false;         ///< the player went to rate the game
    int rate_count = 0;           ///< how often the question has been answered
};

#pragma once

#include "Classes/camp/ui/social/SocialRow.h"

#include <memory>

class SysMailData;

/// The row of a letter from the game. Its envelope tells whether it was read, and whether it brings
/// something.
class SysMailItem : public SocialRow {
public:
    static constexpr char kLayout[] = "sys_mail_item";
    /// In characters, here and in the open letter.
    static constexpr int kLongestTitle = 60;

    bool init();
    void setData(const std::shared_ptr<SysMailData>& mail);
};

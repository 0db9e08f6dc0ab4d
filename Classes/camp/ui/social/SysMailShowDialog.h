#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class MiniMapBack;
class SysMailData;

/// A letter from the game, on a scroll that unrolls. Its one button claims what the letter brings, or else
/// deletes it; either way the letter is gone afterwards.
///
/// Each letter gets a view of its own, which leaves the scene when it has rolled up.
class SysMailShowDialog : public CloseButtonDialog {
public:
    bool init(const SysMailData& mail);

    /// Unrolls it, and marks the letter as read.
    void toFadeIn() override;
    void toFadeOut() override { finish(); }
    void update(float seconds) override;

protected:
    CCScaleButton* createCloseBtn() override { return nullptr; }
    void setContentBackground() override;

private:
    void addHeading(const std::string& name, const std::string& captionKey, const std::string& text);
    void addContent(const std::string& text);
    void addButtons(bool bringsReward);
    void onShow();
    void finish();

    void claimCallBack();
    void claimNetCallback(NetResponse* reply);
    void deleteCallBack();
    void deleteNetCallback(NetResponse* reply);
    void onFailed(NetResponse* reply);
    void dropLetter();

    std::string m_id;
    bool m_wasRead = false;
    MiniMapBack* m_scroll = nullptr;
};

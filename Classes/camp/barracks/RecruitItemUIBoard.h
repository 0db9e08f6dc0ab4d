#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// The one button of the barracks: it orders what the player has changed in the queue, or else speeds the
/// queue up. Either ends with `MyProtocal::Msg_UpdateCallingUI`.
class RecruitItemUIBoard : public MyWidgetLayer {
public:
    [[nodiscard]] static RecruitItemUIBoard* create() { return engine::make<RecruitItemUIBoard>(); }
    bool init();

    /// Follows the queue; with nothing to do the button is hidden.
    void refresh() override;
    [[nodiscard]] RectTextButton* getBtn1() const { return m_button; }

private:
    void confirmBtnCallback();
    void confirmBtnNetRequest(int payKind, void* count);
    void confirmBtnNetCallback(NetResponse* reply);
    void speedUpBtnCallback();
    void speedUpBtnNetRequest(int payKind, void* count);
    void speedUpBtnNetCallback(NetResponse* reply);
    void onFailed(NetResponse* reply);

    RectTextButton* m_button = nullptr;
};

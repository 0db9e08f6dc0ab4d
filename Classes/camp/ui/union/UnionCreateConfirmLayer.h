#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// The seal on a union that has just been founded. It takes every touch, and posts `kCreateUnionSucc` when
/// it leaves.
class UnionCreateConfirmLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static UnionCreateConfirmLayer* create(int logo, const std::string& name) {
        return engine::make<UnionCreateConfirmLayer>(logo, name);
    }
    bool init(int logo, const std::string& name);

    /// Puts it in the middle of the screen, over the dialogs.
    void open();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

private:
    void confirm();
    void share();

    std::string m_name;
};

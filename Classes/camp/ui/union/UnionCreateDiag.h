#pragma once

#include "Classes/ui/TabbedDialog.h"

class UnionApplicationLayer;
class UnionAwards;
class UnionCreateLayer;

/// Founding a union, or finding one. Once one is founded it leaves, and has the camp open that union's hall.
class UnionCreateDiag : public TabbedDialog {
public:
    enum Tab { kCreationTab, kApplicationTab };

    [[nodiscard]] static UnionCreateDiag* create(int tab) { return engine::make<UnionCreateDiag>(tab); }
    bool init(int tab);
    void refresh() override;

    [[nodiscard]] MyPolymerizerTab* getMyTab() const { return getTab(); }

private:
    void onApplicationTab();
    void onCreateUnionSucc();

    UnionCreateLayer* m_creation = nullptr;
    UnionApplicationLayer* m_application = nullptr;
    UnionAwards* m_awards = nullptr;
};

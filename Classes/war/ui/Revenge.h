#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// The way from a press on "Revenge" into the fight. It keeps the report's id, as any update may take the
/// report itself away meanwhile.
class Revenge : public MyWidgetLayer {
public:
    /// Nothing comes of it without an id, or once the screen has gone. `leaving` is called when the server
    /// has agreed, before the scene changes.
    static void start(engine::Node* screen, const std::string& replayId, Handler leaving = {});
    bool init(const std::string& replayId, Handler leaving);

private:
    void revengeReq(int button, void* /*value*/);
    void revengeNetCallback(NetResponse* reply);

    std::string m_replayId;
    Handler m_leaving;
};

/// Asks a player whom an attack would cost his shield; answers with OK at once for any other.
void confirmAttack(const std::string& titleKey, const BoxAnswer& attack);

#pragma once

#include "Classes/camp/figures/RenderUnitOut.h"

#include <json/forwards.h>

class MyLabel;
class TipsFrame;
class UserAccount;
struct NetResponse;

namespace engine {
class Node;
}

/// A hero in the camp: its owner's, or that of somebody who has been there.
///
/// In a friend's camp a tap cheers the friend on, or has him say his signature; one on a visitor offers to
/// visit him too, or to ask for his friendship.
class RenderHeroOut : public RenderUnitOut {
public:
    /// False for an account without a hero. The account is not kept.
    bool init(CampForeground* foreground, const UserAccount& account, const std::vector<int>& equipmentIds);

    void update(float seconds) override;
    /// He waits no more when he has been cheered on.
    void refresh();
    void setPosition(engine::Point position) override;
    void setVisible(bool visible) override;
    [[nodiscard]] bool hitTest(engine::Point point) const override;
    void onClick() override;

    /// Whether he waits to be cheered on.
    [[nodiscard]] bool getShowInteractive() const { return m_cheerIcon != nullptr; }
    /// Null unless he does.
    [[nodiscard]] engine::Node* getInteractiveIcon() const { return m_cheerIcon; }

private:
    [[nodiscard]] bool isOwner() const;
    [[nodiscard]] Json::Value address() const;
    void saySignature();
    void offerAcquaintance();
    void cheeronNetCallback(NetResponse* reply);
    void visitRequest(int button, void* value);
    void visitNetCallback(NetResponse* reply);
    void addFriendRequest(int button, void* value);
    void addFriendNetCallback(NetResponse* reply);

    int m_uid = 0;
    int m_level = 0;
    std::string m_name;
    // Children of the foreground; each may be null.
    engine::Node* m_cheerIcon = nullptr;
    MyLabel* m_nameLabel = nullptr;
    TipsFrame* m_signature = nullptr;
};

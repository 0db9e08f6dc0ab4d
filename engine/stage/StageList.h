#pragma once

#include "engine/stage/Node.h"

namespace engine {

/// Nodes that are called every frame while they are on stage, in order of joining.
///
/// It may change while it is walked: those who leave are not called any more, those who join are called from
/// the next walk on. Nodes are not held and leave when they die.
class StageList {
public:
    /// `slot` is where a node remembers its place in this list.
    explicit StageList(int Node::*slot) : m_slot(slot) {}
    ~StageList() {
        for (Node* node : m_nodes) {
            if (node) node->*m_slot = -1;
        }
    }
    StageList(const StageList&) = delete;
    StageList& operator=(const StageList&) = delete;

    void add(Node* node) {
        if (node->*m_slot >= 0) return;
        node->*m_slot = static_cast<int>(m_nodes.size());
        m_nodes.push_back(node);
    }

    void remove(Node* node) {
        const int place = std::exchange(node->*m_slot, -1);
        if (place < 0) return;
        m_nodes[place] = nullptr;
        m_hasGaps = true;
    }

    template <class Call>
    void walk(const Call& call) {
        const std::size_t count = m_nodes.size();
        for (std::size_t i = 0; i < count; ++i) {
            if (!m_nodes[i] || !m_nodes[i]->m_running || m_nodes[i]->m_paused) continue;
            const Ref<Node> held(m_nodes[i]);
            call(*held);
        }
        if (m_hasGaps) closeGaps();
    }

private:
    void closeGaps() {
        std::erase(m_nodes, nullptr);
        for (std::size_t i = 0; i < m_nodes.size(); ++i)
            m_nodes[i]->*m_slot = static_cast<int>(i);
        m_hasGaps = false;
    }

    int Node::*m_slot;
    std::vector<Node*> m_nodes;
    bool m_hasGaps = false;
};

}  // namespace engine

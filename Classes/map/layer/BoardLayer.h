#pragma once

#include "engine/stage/Layer.h"

#include <cstdint>

/// A window on a board that is larger than the screen, and the fingers on it.
///
/// One finger drags, and the board slides on after it; a short touch is a tap. Two fingers zoom for as long
/// as they stay. What a drag and a tap mean is up to the subclass.
class BoardLayer : public engine::Layer {
public:
    bool init();

    /// Once, with the board that it keeps for good.
    void addBoardNode(engine::Node* board, int z);
    [[nodiscard]] float getDefBoardScale() const { return m_defaultScale; }
    void setDefBoardScale(float scale) { m_defaultScale = scale; }

    /// The point of the board at the window's lower left corner.
    [[nodiscard]] engine::Point getWinPosInBoard() const;
    void setWinPosInBoard(engine::Point corner);
    [[nodiscard]] engine::Point winPos2Map(engine::Point inWindow) const;
    [[nodiscard]] engine::Point mapPos2Win(engine::Point onBoard) const;

    /// Ends the sliding, and forgets the gesture.
    void resetDragForce() { m_gesture = {}; }

    void onEnter() override;
    void update(float seconds) override;
    void touchesBegan(engine::TouchSet* touches, engine::Event* event) override;
    void touchesMoved(engine::TouchSet* touches, engine::Event* event) override;
    void touchesEnded(engine::TouchSet* touches, engine::Event* event) override;
    void touchesCancelled(engine::TouchSet* touches, engine::Event* event) override;

protected:
    virtual void onTouchDrag(engine::Point delta) = 0;
    /// The board has come to rest; also after a tap.
    virtual void onTouchDragEnd() = 0;
    virtual void onTouchClick(engine::Point inWindow) = 0;

private:
    /// Times are milliseconds.
    struct Gesture {
        bool isDragged = false;
        bool isPinched = false;
        bool wasPinched = false;  // and the other finger is still down
        bool isSliding = false;
        engine::Point speed;  // units a second
        float dragTime = 0;
        float lastMoveTime = 0;
    };

    /// The time since the fingers last did something.
    float takeElapsed();
    void drag(engine::Point delta, float elapsed);
    void pinch(const engine::TouchSet& touches);
    void endPinch();
    void letSlide(engine::Point lastDelta, float elapsed);
    [[nodiscard]] engine::Point boardMiddle() const;

    engine::Node* m_board = nullptr;
    float m_defaultScale = 1;
    Gesture m_gesture;
    std::int64_t m_lastEvent = 0;
    engine::Point m_beforePinch;
};

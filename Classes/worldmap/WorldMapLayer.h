#pragma once

#include "engine/stage/Layer.h"

#include <string>

class CCScaleButton;
class ImageData;
class MapJointView;
class MapType;
class MyLabel;
class WorldmapDialog;

/// The pages of the world map, one set of maps each, with the arrows that turn them and the tabs of the two
/// modes. It plays the music of the set that is shown.
class WorldMapLayer : public engine::Layer {
public:
    [[nodiscard]] static WorldMapLayer* create(WorldmapDialog* dialog) {
        return engine::make<WorldMapLayer>(dialog);
    }
    /// The dialog must hold it.
    bool init(WorldmapDialog* dialog);

    /// During a slide, the one that comes.
    [[nodiscard]] MapJointView* getCurrentView() const { return m_view; }

    void onEnter() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void addTitle();
    void addArrows();
    /// Returns the mark that it wears while it is chosen.
    engine::Node* addTab(const std::string& widget, const ImageData& image, MyLabel* label,
                         const MapType* mode);
    void addCloseButton();
    void closeBtnCallBack();

    void initMapJointView(int set);
    void updateBtnState(unsigned set);
    void playBackMusic();

    void turnLeft() { slide(-1); }
    void turnRight() { slide(1); }
    void slide(int pages);
    void endSlide();
    [[nodiscard]] bool isIdle() const { return !m_leavingView; }

    void toCorrespondingMode(const MapType* mode);
    void showEliteRules() const;

    WorldmapDialog* m_dialog = nullptr;
    const MapType* m_mode = nullptr;
    MapJointView* m_view = nullptr;
    MapJointView* m_leavingView = nullptr;
    MyLabel* m_title = nullptr;
    CCScaleButton* m_leftArrow = nullptr;
    CCScaleButton* m_rightArrow = nullptr;
    engine::Node* m_normalMark = nullptr;
    engine::Node* m_eliteMark = nullptr;
};

/*
 * Builds the window around the world map: the map layer sits in a clipping layer of its own size,
 * and the frame picture is added after both. While the dialog runs, each update resumes the
 * tutorial if the map layer can host it. closeCallback turns clipping off before the common
 * closing begins, and toFinish starts the scene's loading after the common finish.
 */
#include "Classes/worldmap/WorldmapDialog.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/ClipableLayer.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/worldmap/FlagWithStars.h"
#include "Classes/worldmap/MapJointView.h"
#include "Classes/worldmap/WorldMapLayer.h"
#include "Classes/worldmap/WorldMapScene.h"
#include "guidance/Tutorial.h"

bool WorldmapDialog::init() {
    if (!CloseButtonDialog::init("ui_worldmap.json")) return false;
    m_mapLayer = WorldMapLayer::create(this);
    m_clip = ClipableLayer::create();
    m_clip->setContentSize(m_mapLayer->getContentSize());
    m_clip->setCascadeOpacity(true);
    m_clip->addChild(m_mapLayer);
    UIHelper::addNodeToCenter(getRootWidget(), m_clip);
    UIHelper::addNodeToCenter(getRootWidget(),
                              UIHelper::createNineSlice(image_worldmap_frame, getContentSize()));

    listen(MyProtocal::TutoMsg_Map_ClickJoint, {this, &WorldmapDialog::initClickJointTutoData});
    scheduleUpdate();
    return true;
}

void WorldmapDialog::setClipping(bool clips) {
    m_clip->setClipAble(clips);
}

void WorldmapDialog::onEnter() {
    CommonDialog::onEnter();
    for (const auto music : {SoundManager::kForest, SoundManager::kSnow, SoundManager::kUnderPalace})
        SoundManager::sharedManager()->preloadBGM(music);
}

void WorldmapDialog::update(float /*seconds*/) {
    if (Tutorial::host(m_mapLayer)) Tutorial::resume();
}

// Points at the flag of the first joint on the page in view; a page without joints leaves the
// tutorial as it is.
void WorldmapDialog::initClickJointTutoData() {
    const auto& joints = m_mapLayer->getCurrentView()->getJoints();
    if (!joints.empty()) Tutorial::pointAt(joints.front()->getFlag(), m_mapLayer);
}

void WorldmapDialog::closeCallback(engine::Object* sender) {
    setClipping(false);
    CommonDialog::closeCallback(sender);
}

void WorldmapDialog::toFinish() {
    // The parent is read before the base class finishes the dialog, and afterwards only this local
    // pointer is used. Under any other kind of parent the cast gives null and nothing is loaded.
    auto* scene = dynamic_cast<WorldMapScene*>(getParent());
    CommonDialog::toFinish();
    if (scene) scene->asyncLoadResource();
}

#pragma once

#include "skeleton/CurveTimeline.h"

// What animations can do to a bone. Values are relative to the bone at rest.

/// Turns it: degrees added to its angle, the shortest way round.
class RotateTimeline : public CurveTimeline {
    using CurveTimeline::CurveTimeline;
    void showKey(Bone& bone, int key, float weight) const override;
    void glide(Bone& bone, int next, float share, float weight) const override;
};

/// Moves it: points added to its place.
class TranslateTimeline : public CurveTimeline {
    using CurveTimeline::CurveTimeline;
    void showKey(Bone& bone, int key, float weight) const override;
    void glide(Bone& bone, int next, float share, float weight) const override;
};

/// Stretches it: 1 is its own size.
class ScaleTimeline : public CurveTimeline {
    using CurveTimeline::CurveTimeline;
    void showKey(Bone& bone, int key, float weight) const override;
    void glide(Bone& bone, int next, float share, float weight) const override;
};

/// Lights it: 0 is unseen, 1 full.
class ColorTimeline : public CurveTimeline {
    using CurveTimeline::CurveTimeline;
    void showKey(Bone& bone, int key, float weight) const override;
    void glide(Bone& bone, int next, float share, float weight) const override;
};

/// Changes its picture.
class AttachmentTimeline : public Timeline {
public:
    AttachmentTimeline(int bone, int keys) : Timeline(bone, keys), m_attachments(keys) {}
    /// -1 hides the picture.
    void setKeyframe(int key, float time, int attachment);

private:
    void showKey(Bone& bone, int key, float weight) const override;
    void showBetween(Bone& bone, int next, float time, float weight) const override;

    std::vector<int> m_attachments;
};

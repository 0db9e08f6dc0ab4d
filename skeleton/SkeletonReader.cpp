/*
 * Parses a skeleton's JSON into a SkeletonData and refuses the whole file at the first mistake it
 * finds. load parses the text and hands the tree to a FileReader, which reads the bones first,
 * then the lists that name bones by index, then the animations with their timelines. Small helpers
 * fetch values by key, either with a fallback or by throwing BrokenFile. The reader keeps the
 * place it has got to in m_place, so that load can log it together with the exception's text.
 */
#include "skeleton/SkeletonReader.h"

#include "Classes/utils/HString.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "skeleton/BoneTimelines.h"
#include "skeleton/SkeletonData.h"

#include <cjson/cJSON.h>
#include <cmath>
#include <cstring>
#include <stdexcept>

namespace {

/// Anything larger is a mistake, and would end in places that are no numbers.
constexpr double kLargestNumber = 1e6;

/// What is wrong with a file. Leaves it for `load` to report.
class BrokenFile : public std::runtime_error {
    using runtime_error::runtime_error;
};

/// Null for a missing key and for JSON's null.
const cJSON* find(const cJSON* object, const char* key) {
    // cJSON's lookup and type checks accept null and answer null or false, so the result of find
    // can go straight into them.
    const cJSON* value = cJSON_GetObjectItemCaseSensitive(object, key);
    return cJSON_IsNull(value) ? nullptr : value;
}

float toFloat(const cJSON* value, const char* key) {
    // The comparison is negated so that NaN fails it too. The limit also keeps later casts to int
    // in range.
    if (!cJSON_IsNumber(value) || !(std::abs(value->valuedouble) <= kLargestNumber)) {
        throw BrokenFile(HString::format("\"%s\" is missing or no sensible number", key));
    }
    return static_cast<float>(value->valuedouble);
}

float cJSON_GetDoubleDef(const cJSON* object, const char* key, float fallback) {
    const cJSON* value = find(object, key);
    return value ? toFloat(value, key) : fallback;
}

int cJSON_GetIntDef(const cJSON* object, const char* key, int fallback) {
    // Goes through float, which holds whole numbers up to the limit exactly. A fraction is cut
    // off, so 2.9 gives 2.
    return static_cast<int>(cJSON_GetDoubleDef(object, key, static_cast<float>(fallback)));
}

bool cJSON_GetBoolDef(const cJSON* object, const char* key, bool fallback) {
    const cJSON* value = find(object, key);
    // Only true and the number 1 count as true. Another value that is present gives false, even if
    // the fallback is true.
    return value ? cJSON_IsTrue(value) || (cJSON_IsNumber(value) && value->valuedouble == 1) : fallback;
}

const char* textOf(const cJSON* object, const char* key) {
    const cJSON* value = find(object, key);
    if (!cJSON_IsString(value)) throw BrokenFile(HString::format("\"%s\" is missing or no text", key));
    return value->valuestring;
}

const cJSON* listOf(const cJSON* object, const char* key) {
    const cJSON* value = find(object, key);
    if (!cJSON_IsArray(value)) throw BrokenFile(HString::format("\"%s\" is missing or no list", key));
    return value;
}

class FileReader {
public:
    explicit FileReader(const cJSON* file) : m_file(file) {}

    // Can be called once, since it gives m_data away at the end. The bones must come first:
    // checkBone measures all later indices against them.
    std::unique_ptr<SkeletonData> read() {
        readBones();
        m_data->shadow = cJSON_GetIntDef(m_file, "shadow", -1);
        // -1 stands for no shadow and must not reach checkBone, which would throw.
        if (m_data->shadow != -1) checkBone(m_data->shadow);
        m_data->drawOrder = readIndices(listOf(m_file, "draw_order"));
        if (find(m_file, "efct_ids")) m_data->effectBones = readIndices(listOf(m_file, "efct_ids"));
        if (find(m_file, "sp_array")) {
            for (const int index : readIndices(listOf(m_file, "sp_array")))
                m_data->bones[index].special = true;
        }
        m_data->width = cJSON_GetIntDef(m_file, "wid", 0);
        m_data->height = cJSON_GetIntDef(m_file, "hei", 0);
        const cJSON* animation = nullptr;
        cJSON_ArrayForEach(animation, listOf(m_file, "anim")) {
            // Stands in the log if the name itself is missing.
            m_place = "an animation";
            const std::string name = textOf(animation, "name");
            m_place = "animation " + name;
            // Of two animations with the same name the first is kept, but the second is still read
            // and can still break the file.
            m_data->animations.try_emplace(name, readAnimation(animation));
        }
        return std::move(m_data);
    }

    /// What was being read.
    [[nodiscard]] const std::string& getPlace() const { return m_place; }

private:
    int checkBone(int index) const {
        if (index < 0 || index >= static_cast<int>(m_data->bones.size())) {
            throw BrokenFile(HString::format("there is no bone %d", index));
        }
        return index;
    }

    // Keeps order and duplicates, as drawOrder may name a bone twice.
    [[nodiscard]] std::vector<int> readIndices(const cJSON* list) const {
        std::vector<int> indices;
        const cJSON* index = nullptr;
        cJSON_ArrayForEach(index, list) {
            if (!cJSON_IsNumber(index)) throw BrokenFile("an index is no number");
            indices.push_back(checkBone(index->valueint));
        }
        return indices;
    }

    void readBones() {
        const cJSON* list = listOf(m_file, "bones");
        m_data->bones.reserve(cJSON_GetArraySize(list));
        const cJSON* row = nullptr;
        cJSON_ArrayForEach(row, list) {
            // The bone's index is its position in the list, and p_id and the other lists refer to
            // it by that.
            const int index = static_cast<int>(m_data->bones.size());
            m_place = HString::format("bone %d", index);
            m_data->bones.push_back(readBone(row, index));
        }
        m_place = "skeleton";
    }

    static BoneData readBone(const cJSON* row, int index) {
        BoneData bone;
        bone.name = textOf(row, "name");
        bone.skinSlot = bone.name.find("skin_") != std::string::npos;
        bone.equipSlot = bone.name.find("_2b") != std::string::npos;
        bone.parent = static_cast<int>(toFloat(find(row, "p_id"), "p_id"));
        // The root must say -1, and bone 3 may have parent 0, 1 or 2. This rules out cycles and
        // lets code that walks the bones in order meet each parent before its children.
        if (index == 0 ? bone.parent != -1 : bone.parent < 0 || bone.parent >= index) {
            throw BrokenFile(HString::format("its parent %d does not stand before it", bone.parent));
        }
        bone.pose.position = {cJSON_GetDoubleDef(row, "x", 0), cJSON_GetDoubleDef(row, "y", 0)};
        bone.pose.rotation = cJSON_GetDoubleDef(row, "rot", 0);
        bone.pose.scaleX = cJSON_GetDoubleDef(row, "scale_x", 1);
        bone.pose.scaleY = cJSON_GetDoubleDef(row, "scale_y", 1);
        bone.noFlip = cJSON_GetBoolDef(row, "noFlip", false);
        bone.mark = cJSON_GetBoolDef(row, "mark", false);
        bone.alpha = cJSON_GetDoubleDef(row, "alpha", 1);
        const cJSON* attachment = nullptr;
        // A missing list reads as an empty one: cJSON_ArrayForEach does nothing for null.
        cJSON_ArrayForEach(attachment, find(row, "attach"))
            bone.attachments.push_back(readAttachment(attachment));
        return bone;
    }

    static AttachmentData readAttachment(const cJSON* row) {
        AttachmentData attachment;
        attachment.frame = textOf(row, "v");
        if (find(row, "v1")) attachment.secondFrame = textOf(row, "v1");
        attachment.load(cJSON_GetDoubleDef(row, "x", 0), cJSON_GetDoubleDef(row, "y", 0),
                        cJSON_GetDoubleDef(row, "rot", 0), cJSON_GetDoubleDef(row, "scale_x", 1),
                        cJSON_GetDoubleDef(row, "scale_y", 1));
        return attachment;
    }

    [[nodiscard]] AnimationData readAnimation(const cJSON* row) const {
        AnimationData animation;
        animation.mixed = cJSON_GetBoolDef(row, "mixed", false);
        const cJSON* entry = nullptr;
        cJSON_ArrayForEach(entry, listOf(row, "v")) {
            const int bone = checkBone(static_cast<int>(toFloat(find(entry, "id"), "id")));
            animation.bones.push_back(bone);
            const cJSON* timeline = nullptr;
            cJSON_ArrayForEach(timeline, listOf(entry, "v")) {
                std::unique_ptr<const Timeline> read = readTimeline(timeline, bone);
                if (!read) continue;
                // The animation lasts as long as its longest timeline: 0.5 and 1.2 give 1.2.
                animation.duration = std::max(animation.duration, read->getDuration());
                animation.timelines.push_back(std::move(read));
            }
        }
        return animation;
    }

    /// Null for one of another type, or without keys.
    static std::unique_ptr<const Timeline> readTimeline(const cJSON* row, int bone) {
        const std::string type = textOf(row, "t");
        const cJSON* keys = listOf(row, "v");
        const int count = cJSON_GetArraySize(keys);
        // Checked before the type, so no timeline is built with zero keys.
        if (count == 0) return nullptr;
        if (type == "rot") return readCurve(std::make_unique<RotateTimeline>(bone, count), keys, "ang", "");
        if (type == "scl") return readCurve(std::make_unique<ScaleTimeline>(bone, count), keys, "x", "y");
        if (type == "tras")
            return readCurve(std::make_unique<TranslateTimeline>(bone, count), keys, "x", "y");
        if (type == "colr") {
            auto timeline = std::make_unique<ColorTimeline>(bone, count);
            forEachKey(keys, false, [&](int i, float time, const cJSON* key) {
                // Stored as the difference from full alpha: 0.25 in the file becomes -0.75. Unlike
                // in readCurve, a missing value breaks the file, while a missing time counts as 0.
                timeline->setKeyframe(i, time, toFloat(find(key, "alpha"), "alpha") - 1);
                readEasing(*timeline, i, key);
            });
            return timeline;
        }
        if (type != "att") return nullptr;
        auto timeline = std::make_unique<AttachmentTimeline>(bone, count);
        forEachKey(keys, true, [&](int i, float time, const cJSON* key) {
            // The file counts attachments from 1, while the timeline takes indices from 0: 3
            // becomes 2, and 0 or a missing value becomes -1.
            timeline->setKeyframe(i, time, cJSON_GetIntDef(key, "att", 0) - 1);
        });
        return timeline;
    }

    // Shared by rotation, scale and translation, which differ here only in their key names. A
    // missing component counts as 0, for scale as well.
    static std::unique_ptr<const Timeline> readCurve(std::unique_ptr<CurveTimeline> timeline,
                                                     const cJSON* keys, const char* x, const char* y) {
        forEachKey(keys, true, [&](int i, float time, const cJSON* key) {
            timeline->setKeyframe(i, time, cJSON_GetDoubleDef(key, x, 0), cJSON_GetDoubleDef(key, y, 0));
            readEasing(*timeline, i, key);
        });
        return timeline;
    }

    // Without a "cv" that is a list or "stepped", the key keeps the easing the timeline was built
    // with.
    static void readEasing(CurveTimeline& timeline, int i, const cJSON* key) {
        const cJSON* curve = find(key, "cv");
        if (cJSON_IsString(curve) && std::strcmp(curve->valuestring, "stepped") == 0) {
            timeline.setStepped(i);
        } else if (cJSON_IsArray(curve)) {
            // A list with fewer than four numbers throws, since cJSON_GetArrayItem gives null past
            // the end; further ones are ignored.
            const auto at = [&](int index) { return toFloat(cJSON_GetArrayItem(curve, index), "cv"); };
            timeline.setCurve(i, at(0), at(1), at(2), at(3));
        }
    }

    /// Calls `take(index, time, key)` for each.
    template <class Take>
    static void forEachKey(const cJSON* keys, bool needsTime, const Take& take) {
        int i = 0;
        float last = 0;
        const cJSON* key = nullptr;
        cJSON_ArrayForEach(key, keys) {
            const float time = needsTime ? toFloat(find(key, "t"), "t") : cJSON_GetDoubleDef(key, "t", 0);
            // Equal times pass and only a step back is refused: 0, 0.5, 0.5 is accepted, 0.5, 0.2
            // is not.
            if (i > 0 && time < last) throw BrokenFile("the keys' times do not rise");
            take(i++, time, key);
            last = time;
        }
    }

    const cJSON* m_file;
    std::unique_ptr<SkeletonData> m_data = std::make_unique<SkeletonData>();
    std::string m_place = "skeleton";
};

}  // namespace

std::unique_ptr<SkeletonData> SkeletonReader::load(const std::string& path) {
    const std::string text = engine::Files::readText(path);
    const std::unique_ptr<cJSON, void (*)(cJSON*)> file(cJSON_ParseWithLength(text.data(), text.size()),
                                                        cJSON_Delete);
    // The file may be null here, as the reader only stores it. The reader stands outside the try
    // so that the handler can still ask it for its place.
    FileReader reader(file.get());
    try {
        if (!file) throw BrokenFile("missing or no JSON");
        return reader.read();
    } catch (const BrokenFile& broken) {
        engine::Log::line("%s: %s: %s", path.c_str(), reader.getPlace().c_str(), broken.what());
        return nullptr;
    }
}

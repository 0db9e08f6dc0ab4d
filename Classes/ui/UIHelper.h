#pragma once

#include "Classes/ui/Align.h"
#include "Classes/ui/WidgetInfo.h"
#include "engine/base/Callback.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

class BoxAnswer;
class ImageData;
class NetRequest;
class Subscript;
class WidgetLayout;
struct NetResponse;

namespace engine {
class Layer;
class NineSlice;
class Node;
class Scene;
class Sprite;
class SpriteFrame;
class Touch;
}  // namespace engine

/// Small helpers of the screens.
class UIHelper {
    using Node = engine::Node;

public:
    // --- Layouts (UIHelper.cpp) ---

    /// A new tree of a stored layout, with its named widgets entered into the map. Dialogs take the
    /// `firstChild`: their top widget is only the designer's canvas. Null when there is no such layout.
    static WidgetLayout* getWidgetLayout(
        const std::string& name, bool firstChild,
        std::map<std::string, engine::Ref<WidgetLayout>>* layoutMap = nullptr);
    static void getWidgetInfo(const std::string& name, bool firstChild, InfoMap& infoMap);

    // --- Placing a node, as large as it is scaled, inside another ---

    /// Leave it out, and the node's own anchor counts. True places the node as if it were anchored at its
    /// middle, false as if at its lower left corner.
    using ByAnchor = std::optional<bool>;
    static void setNodeTo(const Node* parent, Node* node, Align align, ByAnchor byAnchor = {});
    /// The same, and adds it to the parent.
    static void addNodeTo(Node* parent, Node* node, Align align, int z = 0, ByAnchor byAnchor = {});
    static void setNodeToCenter(const Node* parent, Node* node, ByAnchor byAnchor = {});
    static void setNodeToLeftCenter(const Node* parent, Node* node, ByAnchor byAnchor = {});
    static void setNodeToLeftTop(const Node* parent, Node* node, ByAnchor byAnchor = {});
    static void setNodeToLeftBottom(const Node* parent, Node* node, ByAnchor byAnchor = {});
    static void setNodeToRightCenter(const Node* parent, Node* node, ByAnchor byAnchor = {});
    static void setNodeToRightTop(const Node* parent, Node* node, ByAnchor byAnchor = {});
    static void setNodeToRightBottom(const Node* parent, Node* node, ByAnchor byAnchor = {});
    static void setNodeToTopCenter(const Node* parent, Node* node, ByAnchor byAnchor = {});
    static void setNodeToBottomCenter(const Node* parent, Node* node, ByAnchor byAnchor = {});
    static void addNodeToCenter(Node* parent, Node* node, int z = 0, ByAnchor byAnchor = {});
    static void addNodeToLeftCenter(Node* parent, Node* node, int z = 0, ByAnchor byAnchor = {});
    static void addNodeToLeftTop(Node* parent, Node* node, int z = 0, ByAnchor byAnchor = {});
    static void addNodeToLeftBottom(Node* parent, Node* node, int z = 0, ByAnchor byAnchor = {});
    static void addNodeToRightCenter(Node* parent, Node* node, int z = 0, ByAnchor byAnchor = {});
    static void addNodeToRightTop(Node* parent, Node* node, int z = 0, ByAnchor byAnchor = {});
    static void addNodeToRightBottom(Node* parent, Node* node, int z = 0, ByAnchor byAnchor = {});
    static void addNodeToTopCenter(Node* parent, Node* node, int z = 0, ByAnchor byAnchor = {});
    static void addNodeToBottomCenter(Node* parent, Node* node, int z = 0, ByAnchor byAnchor = {});
    /// At the record's corner or middle, with its tag as z; `fit` stretches the node to its size.
    static void addNodeToPosition(Node* parent, Node* node, const WidgetInfo* info, bool centre, bool fit);
    /// Scales a node down, never up, until it fits into the size.
    static void shrinkToFit(Node* node, engine::Size size);

    /// Whether a point of the world lies inside the node, not on its border. A width other than 0 takes the
    /// place of the node's size.
    [[nodiscard]] static bool hitTest(engine::Point point, const Node* node, float width = 0,
                                      float height = 0);
    /// Whether the finger has gone too far for a tap.
    [[nodiscard]] static bool isTouchDraged(const engine::Touch* touch);
    /// In whole units.
    [[nodiscard]] static int getVisibleWidth();
    [[nodiscard]] static int getVisibleHeight();
    /// How many rows the items need.
    [[nodiscard]] static int calRowCount(int items, int columns);

    // --- Pictures. Their atlas need not be loaded, and no node is null ---

    /// The catalogue's picture of this name. A missing one is named in the log and gives a stand-in.
    [[nodiscard]] static const ImageData& getImage(const std::string& name);
    /// Null when the picture's file is missing.
    [[nodiscard]] static engine::SpriteFrame* getFrame(const ImageData& image);
    [[nodiscard]] static engine::Sprite* createSprite(const ImageData& image);
    /// The icon of anything that can be owned, with the badge on a piece.
    [[nodiscard]] static engine::Sprite* createItemIcon(int itemId);
    /// Without insets the picture has those of `insetsOf`; without a size it has its own.
    [[nodiscard]] static engine::NineSlice* createNineSlice(const ImageData& image,
                                                            const engine::Rect& capInsets = {},
                                                            engine::Size size = {});
    [[nodiscard]] static engine::NineSlice* createNineSlice(const ImageData& image, engine::Size size) {
        return createNineSlice(image, {}, size);
    }
    /// A picture that covers the whole screen; what does not fit is cut off.
    [[nodiscard]] static Node* createBackground(const ImageData& image);

    /// Stretches a picture behind all that the node holds.
    static engine::NineSlice* setBackground(Node* node, const ImageData& image,
                                            const engine::Rect& capInsets = {}, bool cascade = true);
    static engine::NineSlice* setUIBoardMiddle(Node* node, bool cascade = true);
    static engine::NineSlice* setUIBoardLeft00(Node* node, bool cascade = true);
    /// The board of dialogs.
    static engine::NineSlice* setUIBoardBackground4090(Node* node, bool cascade = true);
    /// Shows only the left `width` x `scale` pixels of the sprite's picture.
    static void setSpriteWidthScale(engine::Sprite* sprite, float width, float scale);
    /// Takes the colours out of a node and all that it holds now, or gives them back.
    static void setGray(Node* node, bool gray);

    // --- Badges ---

    /// The node's upper right corner; so is every point with a -1 in it.
    static constexpr engine::Point kCorner{-1, -1};
    static Subscript* addSubscript(Node* node, int count, bool withNumber, engine::Point at = kCorner);
    static Subscript* addSubscriptWithNum(Node* node, int count, engine::Point at = kCorner);
    static Subscript* addSubscriptWithoutNum(Node* node, engine::Point at = kCorner);
    /// Removes the node's first badge.
    static void removeSubscrpit(Node* node);

    // --- Requests that have failed ---

    /// Tells the player why, in a box, unless he knows it already.
    static void showFailure(const NetResponse* reply);
    /// The same in a toast.
    static void toastFailure(const NetResponse* reply);
    /// For requests whose errors `NetMsgProcess.cpp` leaves to the screen, when it has nothing else to do
    /// then.
    static void showFailure(const NetRequest& request);
    static void toastFailure(const NetRequest& request);

    // --- Values ---

    /// 0.15 is "15%".
    [[nodiscard]] static std::string convertFloatToPercent(float value);
    /// How requests name what is paid with: "coin" for 0, else "zeus".
    [[nodiscard]] static const char* getCurTypeStr(int payKind);
    /// The diamonds that end a wait until this second of the server's clock.
    [[nodiscard]] static int time2diamond(std::int64_t endTime);

    // --- Rich text (UIHelperRichText.cpp) ---

    /// Lays out a text with pictures, from the top down. "{name}" is a picture, at most 40 by 40, and ends
    /// its row; "#red,green,blue#" colours the words before a picture; "@\n@" begins a row. A text without
    /// "{" is one label, marks and all, and the layer no wider than that.
    [[nodiscard]] static engine::Layer* AnalysisTextToLayer(const std::string& text, float width,
                                                            float fontSize);
    /// The same into a layer, below its origin: `x` is where the last row ends, `y` the height so far.
    static void AnalysisText(Node* layer, std::string text, float width, float& x, float& y, float fontSize);

    // --- Texts (UIHelperText.cpp) ---

    /// Puts texts in for "$0", "$1" and so on.
    template <class... Texts>
    [[nodiscard]] static std::string getString(const std::string& pattern, const Texts&... texts) {
        return fillTemplate(pattern, {texts...});
    }
    /// Cuts a text to about this width. `rest` is emptied when all fits, and else left alone.
    [[nodiscard]] static std::string subString(const std::string& text, std::string& rest, float maxWidth,
                                               int fontSize, bool ellipsis);
    /// As many whole characters as fit into the bytes, or into the width; there at least one.
    [[nodiscard]] static std::string getLimitString(const std::string& text, int maxBytes);
    [[nodiscard]] static std::string limitString(const std::string& text, int maxWidth, int fontSize,
                                                 bool bitmapFont = false);

    /// Whether a player may have this name: valid characters that weigh 3 to 12.
    [[nodiscard]] static bool checkUserName(const std::string& name);
    [[nodiscard]] static bool isValidNameChar(char32_t character);
    /// Latin and Cyrillic letters weigh 1, others 2.
    [[nodiscard]] static int getLogicLengthofChar(char32_t character);
    [[nodiscard]] static bool is_russia(char32_t character);

    /// Name and description, also of a piece; none at all for an unknown item.
    [[nodiscard]] static std::vector<std::string> getItemString(int itemId);
    /// These two are safe for any id.
    [[nodiscard]] static std::string getItemName(int itemId);
    [[nodiscard]] static std::string getItemDescription(int itemId);
    /// Tells what an item is good for.
    static void showItemToast(int itemId);

    /// A price in words, or as rich text. An item's count is named when it is above 0.
    [[nodiscard]] static std::string getPurchaseMessage(int coin, int ruby, int zeus, int itemId = 0,
                                                        int count = 0);
    [[nodiscard]] static std::string getPurchaseMessageIcon(int coin, int ruby, int zeus, int itemId = 0,
                                                            int count = 0);

    /// What the player reads of an error; the server's own words when the reply has some.
    [[nodiscard]] static std::string getErrString(int code, int command);
    [[nodiscard]] static std::string getErrString(const NetResponse* reply);
    /// In a message box; on the login screen as a toast, unless something is to follow it.
    static void showErrorMessage(const NetResponse* reply, bool backToLogin = false);
    static void showErrorMessage(const NetResponse* reply, const BoxAnswer& answer);

    // --- The whole screen (UIHelperScreen.cpp) ---

    /// Where dialogs, boxes and toasts go: the running scene, or the one that a transition leads to. Null
    /// before the first scene.
    [[nodiscard]] static engine::Scene* getScene();
    /// Whether an answer must not reach this object any more: it is gone, or a node that is not on stage.
    [[nodiscard]] static bool hasLeftStage(const engine::Object* target);
    /// False while a message box of either kind is shown.
    [[nodiscard]] static bool canTouch();
    /// Whether an edit box is open. A tap beside a sheet then only ends the typing, and leaves the sheet.
    [[nodiscard]] static bool isTyping();
    /// Whether the plain message box is shown.
    [[nodiscard]] static bool existMessgeBox();
    /// Ends the waiting and the connection too.
    static void returnToLogin();

    /// Takes a picture of the running scene, and keeps it until the next.
    static void screenshot();
    /// Null before the first.
    [[nodiscard]] static engine::Sprite* sharedScreenShot();
    /// Covers the game with its picture for as long as the platform does something.
    static void addScreenShotToScene();
    static void removeScreenShotFromScene();

    /// Shares a text with the player's invitation code: to one platform, to the one of a list that he
    /// chooses, or to one of those that the channel offers. On tablets the menu points at `at`.
    static void sharedContent(int platform, const std::string& text);
    static void sharedContent(const std::vector<int>& platforms, const std::string& text, engine::Point at);
    static void sharedContent(const std::string& text, engine::Point at);
    /// Opens a mail to the help desk.
    static void feedback();

private:
    [[nodiscard]] static std::string fillTemplate(std::string text,
                                                  std::initializer_list<std::string> values);
};

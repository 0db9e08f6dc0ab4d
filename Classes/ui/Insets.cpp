/*
 * Finds which part of a picture may be stretched. The table gives some catalogue pictures a
 * stretch point of their own, and `insetsOf` searches it and answers with a rectangle of one by
 * one at that point. A picture without a row falls back to its middle.
 */
#include "Classes/ui/Insets.h"

#include "assets/catalogue.h"

#include <algorithm>

namespace {

/// The point at which a picture is stretched, from its top left.
constexpr struct {
    // A reference, not a copy: rows are told apart by the address of the catalogue's picture, so a
    // copied `ImageData` would find no row.
    const ImageData& picture;
    // Whole pixels. The row 70, 19 becomes the rectangle (70, 19, 1, 1), and 0, 0 leaves the
    // corner pixel itself to be stretched.
    int x, y;
} kInsets[] = {
    {image_achieve_board_grey, 70, 19},
    {image_camp_heroname_noard, 20, 20},
    {image_campbuilding_back, 105, 14},
    {image_chat_bg, 33, 33},
    {image_chat_dialog_frame, 70, 60},
    {image_chat_frienditem_bg, 24, 36},
    {image_chat_friendlist_bg, 33, 33},
    {image_chat_icon_msgframe, 50, 25},
    {image_chat_input_bg, 19, 18},
    {image_chat_input_panel_bg, 25, 36},
    {image_chat_video_bg, 30, 20},
    {image_friendsBoard_Frame, 30, 30},
    {image_herochoose_text_frame, 58, 60},
    {image_inputBoard, 30, 30},
    {image_login_text_bg, 68, 13},
    {image_mission_show, 139, 125},
    {image_mystery_bottom_ui, 20, 38},
    {image_recruit_process_back, 72, 18},
    {image_restraintrelationship_lightboard, 24, 23},
    {image_search_inputbox, 29, 30},
    {image_search_inputbox_board, 6, 6},
    {image_subscript_bg, 20, 20},
    {image_subscript_bg2, 16, 16},
    {image_sys_mail_content_board, 40, 40},
    {image_ui_alterlayout_title, 120, 39},
    {image_ui_battleborn_bar, 18, 18},
    {image_ui_board_background49, 130, 130},
    {image_ui_board_background_deep, 30, 30},
    {image_ui_boardleft, 0, 0},
    {image_ui_boardmiddle, 10, 10},
    {image_ui_chat_inputframe, 49, 31},
    {image_ui_dailytasks_board, 22, 21},
    {image_ui_double_gift_board, 39, 30},
    {image_ui_edit_edge2, 7, 8},
    {image_ui_forge_showbaord, 60, 30},
    {image_ui_forge_typeboard, 40, 38},
    {image_ui_gray_board, 40, 40},
    {image_ui_im_board, 155, 19},
    {image_ui_layoutbtn_board, 36, 34},
    {image_ui_login_back, 12, 12},
    {image_ui_login_backsel, 12, 12},
    {image_ui_lottery_prize_show, 21, 18},
    {image_ui_mini_titleboard, 71, 23},
    {image_ui_newsboy_tab, 31, 24},
    {image_ui_num_board, 34, 15},
    {image_ui_resource_bg, 12, 12},
    {image_ui_savelineup_board, 40, 40},
    {image_ui_sel, 55, 54},
    {image_ui_sel_yellow_big, 55, 54},
    {image_ui_shade, 28, 28},
    {image_ui_store_soldout_mask, 20, 20},
    {image_ui_text_darkback, 49, 14},
    {image_ui_toast_back, 53, 32},
    {image_ui_translucent, 8, 8},
    {image_ui_war_hp_frame, 81, 16},
    {image_worldmap_frame, 58, 61},
};

}  // namespace

engine::Rect insetsOf(const ImageData& picture) {
    // Goes through the rows in order, so if a picture stood in two of them, the first would count.
    // The rows need no sorting.
    const auto* row =
        std::ranges::find_if(kInsets, [&](const auto& each) { return &each.picture == &picture; });
    // The end of the table means that there was no row. A picture of 60 by 40 then gets (30, 20,
    // 1, 1).
    return row == std::end(kInsets)
               ? engine::Rect(static_cast<float>(picture.w / 2), static_cast<float>(picture.h / 2), 1, 1)
               : engine::Rect(static_cast<float>(row->x), static_cast<float>(row->y), 1, 1);
}

import fnmatch
import pathlib
import sys
import unittest

ROOT = pathlib.Path(__file__).resolve().parents[2]
sys.path[:0] = [str(ROOT / "package" / "art"), str(ROOT / "assets")]

import catalogue  # noqa: E402
import pictures  # noqa: E402

IMAGES = {
    image.name.strip(): image
    for image in catalogue.read().images
    if not image.images and not image.path.startswith("fonts/")
}


def named(patterns):
    return [name for pattern in patterns.split() for name in fnmatch.filter(IMAGES, pattern) or [pattern]]


def middle(name):
    picture = pictures.draw(IMAGES[name])
    return picture.getpixel((picture.width // 2, picture.height // 2))


def contrast(one, other):
    def brightness(tone):
        linear = [((part / 255 + 0.055) / 1.055) ** 2.4 if part > 10 else part / 3295 for part in tone[:3]]
        return 0.05 + 0.2126 * linear[0] + 0.7152 * linear[1] + 0.0722 * linear[2]

    return max(brightness(one) / brightness(other), brightness(other) / brightness(one))


class Rules(unittest.TestCase):
    def test_the_closest_rule_wins_in_any_order(self):
        files = [("a.py", [("tab_*", "any"), ("tab_up", "exact")]), ("b.py", [("tab_u* tab_up*", "closer")])]
        for order in files, files[::-1]:
            rules = pictures.Rules(dict(order))
            found = [rules.find(name).painter for name in ("tab_up", "tab_under", "tab_left")]
            self.assertEqual(found, ["exact", "closer", "any"])

    def test_a_doubled_or_misspelt_name_is_refused(self):
        with self.assertRaisesRegex(pictures.RuleError, "b.py: tab has a rule in a.py"):
            pictures.Rules({"a.py": [("tab", 1)], "b.py": [("bar tab", 2)]})
        with self.assertRaisesRegex(pictures.RuleError, "a.py: .* tap"):
            pictures.Rules({"a.py": [("tap", 1)]}).refuse_unknown(["tab"])

    def test_every_picture_has_a_rule(self):
        self.assertEqual([name for name in IMAGES if pictures.rules().find(name) is pictures.NO_RULE], [])


class Pictures(unittest.TestCase):
    def test_texts_can_be_read_on_their_boards(self):
        white, brown, dark = (255, 255, 255), (81, 40, 0), (64, 55, 39)
        qualities = [(0, 255, 114), (122, 205, 255), (255, 234, 0)]
        cases = [
            ("ui_board_background* ui_toast_back mission_show chat_bg", [white, *qualities], 4.5),
            (
                "ui_name_bg camp_heroname_noard bubble_tip_* camp_bubble campbuilding_back ui_im_board",
                [white],
                4.5,
            ),
            (
                "ui_alterlayout_title ui_title_back ui_mini_titleboard ui_text_darkback ui_num_board",
                [white],
                4.5,
            ),
            (
                "ui_resource_bg inputBoard search_inputbox* chat_input_bg login_text_bg unit_showplate",
                [white],
                4.5,
            ),
            ("text_btn text_btn_small* text_btn_disable ui_login_back* ui_newsboy_tab*", [white], 3.3),
            ("ui_pvp_challenge ui_pvp_revenge mail_claim_btn chat_tab_btn chat_btn_red", [white], 3.3),
            ("ui_savelineup_board ui_forge_showbaord ui_gray_board *_lightboard", [white, brown], 3),
            ("ui_common_board", [(255, 0, 0), (242, 31, 31), (0, 153, 255)], 3.7),
            ("text_btn2 sys_mail_content_board name_back minimap_bg ui_edit_edge*", [dark], 4.5),
        ]
        for boards, inks, least in cases:
            for name in named(boards):
                with self.subTest(name):
                    tone = middle(name)
                    self.assertGreaterEqual(tone[3], 190)
                    self.assertGreaterEqual(min(contrast(tone, ink) for ink in inks), least)

    def test_what_means_something_else_looks_different(self):
        groups = [
            "tab_*sel_back ui_newsboy_tabbtn_* text_btn text_btn_disable ui_login_back*",
            "tab_stequip tab_skill tab_sprop tab_material ui_gift_icon tab_camp_general tab_stat tab_vip",
            "tab_upgrade* ui_soldier_tech armys_transfer ui_equip_*_btn ui_strengthen_btn",
            "mail_*btn friendsList playerSquare hatredList",
            "ui_union_*_btn ui_union_join ui_pvp_*_btn ui_layout_*btn ui_camp_btnSwitchSign*",
            "camp_map camp_pvp camp_mission camp_activity camp_friends camp_mail ui_mapbag ui_maptask_*",
            "worldmap_flag_* worldmap_*_node equip_quality_* et_* union_sign_* rank_top*",
            "music_o* sound_o* spell_hosting_* ui_restrict* replay_* ui_eyes_*",
            "star starPlacement_big war_result_*_star* ui_button_confirm ui_unsel_smallhook",
            "ui_mail_gift_* ui_campbutton_mail envelope_open treasure_box_* win_mail fail_mail",
            "minimap_door_* minimap_organ_* minimap_roadblock_* minimap_*camp minimap_orc",
            "bigmap_coinbag bigmap_diamonbag bigmap_key bigmap_box_* mystery_treasure_box*",
            "ui_tech_* ui_armtech_* ui_item_[0-9]*",
        ]
        for group in groups:
            seen = {}
            for name in named(group):
                self.assertEqual(seen.setdefault(pictures.draw(IMAGES[name]).tobytes(), name), name)

    def test_frames_leave_open_what_they_frame(self):
        frames = """ui_commonframe_* ui_sel ui_sel_* mission_boardFrame friendsBoard_Frame camp_heroframe ui_heroframe
            ui_heroframe_showalone tutorial_hero_frame herochoose_frame worldmap_frame chat_dialog_frame
            chat_btn_selected ui_map_type_sel ui_spell_ready ui_war_hp_frame ui_strengthen_proframe
            recurit_progress_bar_frame recruit_process_back ss_loadingbar_wrapper"""
        self.assertEqual([name for name in named(frames) if middle(name)[3]], [])

    def test_a_bar_stands_out_from_its_back(self):
        for bar, back in (
            ("ui_process_green", "hit_hp_board"),
            ("ui_strengthen_probar", "ui_strengthen_proborad"),
            ("recruit_process", "achieve_board_grey"),
            ("camp_expBar", "camp_expBar_bg"),
            ("ss_loadingbar", "ss_loading_bg"),
            ("slider_bar_on", "slider_bar_off"),
        ):
            self.assertGreater(contrast(middle(bar), middle(back)), 3, bar)

    def test_repeated_pictures_have_room_for_their_opposite_edges(self):
        repeated = [image for image in IMAGES.values() if image.repeated]
        self.assertTrue(repeated)
        for image in repeated:
            for other in image.atlas.images:
                apart = other.x > image.x + image.width or other.x + other.width < image.x
                below = other.y >= image.y + image.height or other.y + other.height <= image.y
                self.assertTrue(other is image or apart or below, (image.name, other.name))
            self.assertGreater(image.x, 0)
            self.assertLess(image.x + image.width, image.atlas.width)


if __name__ == "__main__":
    unittest.main()

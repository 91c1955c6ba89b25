/*
 * Bundles the page's icons as SVG text and returns them by name, wrapped in `Html` for use in
 * templates. Each drawing is hidden from screen readers, so a button that shows only an icon needs
 * its own label, like the `aria-label` on the section header's buttons.
 */
import comment from '../../assets/glyphs/glyphara/comment_outline.svg';
import down from '../../assets/glyphs/glyphara/thumb_down_outline.svg';
import downFilled from '../../assets/glyphs/glyphara/thumb_down_filled.svg';
import grade from '../../assets/glyphs/glyphara/grade_outline.svg';
import heart from '../../assets/glyphs/glyphara/heart_outline.svg';
import heartFilled from '../../assets/glyphs/glyphara/heart_filled.svg';
import more from '../../assets/glyphs/glyphara/dot_3_horizontal.svg';
import place from '../../assets/glyphs/glyphara/location_marker.svg';
import plus from '../../assets/glyphs/glyphara/plus_thick.svg';
import share from '../../assets/glyphs/glyphara/share_outline.svg';
import star from '../../assets/glyphs/glyphara/star_outline.svg';
import starFilled from '../../assets/glyphs/glyphara/star_filled.svg';
import up from '../../assets/glyphs/glyphara/thumb_up_outline.svg';
import upFilled from '../../assets/glyphs/glyphara/thumb_up_filled.svg';
import { Html } from '../html';

/**
 * These keys are the names that `icon` accepts, so a mistyped name fails type checking. The
 * replacement in `icon` needs a space right after `<svg`; markup without one would pass through
 * unchanged.
 */
const drawings = {
  comment,
  down,
  downFilled,
  grade,
  heart,
  heartFilled,
  more,
  place,
  plus,
  share,
  star,
  starFilled,
  up,
  upFilled,
};

/** Uses the app's own icons so that the page matches the app around it. */
export const icon = (name: keyof typeof drawings) =>
  new Html(drawings[name].replace('<svg ', '<svg aria-hidden="true" '));

/*
 * Turns the text styles that say something of their own into presets for text blocks. Each style
 * is first matched with a typeface and then checked for anything a preset can't express; a style
 * that fails is left out whole, with the reason reported, rather than carried over in part. Sizes
 * and outline widths leave here as ratios in the metadata, since the real size depends on the
 * page. The typefaces have to be built beforehand, because they are looked up here by face or
 * family.
 */
import { isHexColor } from 'basics/colors'
import { fontWeightNumber, type RGBA, type Typeface } from 'editor-kit/module'
import type { StyleDocument, TextStyle } from 'renderer/bridge'
import {
  editorCases,
  isItalic,
  nearestWeight,
  roundToHundred,
  statedCase,
  statedLineHeight,
  statedWeight,
  textRoleLabel,
  textStyleLabel,
} from 'renderer/style/document'
import { weightName } from './fontWeights'
import { hexToRgb } from './hexToRgb'
import type { NoteOmission, TextPresetAsset, TextStylePreset } from './StyleLibraries'
import { ownTextStyles } from './styleColors'
import type { StyleTypefaces } from './styleTypefaceAssets'

/** The text styles that a text block can carry whole. */
export function styleTextPresets(
  document: StyleDocument,
  typefaces: Pick<StyleTypefaces, 'byFace' | 'byFamily'>,
  omit: NoteOmission,
): readonly TextPresetAsset[] {
  // A document without schemes leaves both undefined, and the metadata then goes without them.
  const { background, foreground } = document.schemes[0]?.colors ?? {}
  return ownTextStyles(document).flatMap((style) => {
    const typeface = typefaceOf(document, style, typefaces)
    const reason = reasonAgainst(style, typeface)
    // A missing typeface always comes with a reason; testing it again lets the compiler know that
    // it is present below.
    if (reason || !typeface) {
      omit(textRoleLabel(style.id), reason ?? '')
      return []
    }
    // The stated ratio wins, and otherwise the size counts against 16: a size of 24 gives 1.5.
    // With neither, the ratio is 1.
    const { id, ratio, size, stroke } = style
    // An enabled outline without a width gets 0.03, which is passed on as 0.015 for filled letters
    // and as 0.03 for unfilled ones.
    const width = stroke?.enabled ? (stroke.width ?? defaultOutline) : undefined
    return [
      {
        id,
        label: { en: textStyleLabel(style) },
        meta: {
          sizeRatio: ratio ?? (size ?? 16) / 16,
          // Half of an outline lies under the letters that it runs around.
          ...(width !== undefined && { strokeWidth: style.fill === false ? width : width / 2 }),
          ...(isHexColor(background) && { background }),
          ...(isHexColor(foreground) && { foreground }),
        },
        payload: { stylePreset: presetOf(style, typeface) },
      },
    ]
  })
}

/** What the style panel draws where an outline states no width. */
const defaultOutline = 0.03

function typefaceOf(
  { fonts }: StyleDocument,
  { font, family }: TextStyle,
  { byFace, byFamily }: Pick<StyleTypefaces, 'byFace' | 'byFamily'>,
): Typeface | undefined {
  // A style may name a family other than the one its face belongs to. The family then decides,
  // since the face would lead to the wrong typeface.
  const isOther = family && family !== fonts.find(({ face }) => face === font)?.family
  return isOther ? byFamily.get(family) : byFace.get(font)
}

function reasonAgainst(style: TextStyle, typeface: Typeface | undefined): string | undefined {
  const { family, font, size, stroke, fill, background, effects } = style
  if (!typeface) return `its typeface ${family ?? font} is not available`
  // Null is refused here even if a ratio is stated, whereas an undefined size passes and gets the
  // default.
  if (size === null) return 'the style states no size for it'
  if (stroke?.enabled && !hexToRgb(stroke.color)) return 'its outline has no colour a preset can carry'
  // Such letters would be invisible. Only an explicit false counts as unfilled.
  if (fill === false && !stroke?.enabled) return 'its letters are unfilled and it has no outline'
  if (background?.enabled && !hexToRgb(background.color)) return 'its background has no colour a preset can carry'
  return effects?.length ? 'it has an effect' : undefined
}

function presetOf(style: TextStyle, { name, fonts }: Typeface): TextStylePreset {
  const { shownWeight, tracking, fill, stroke, background } = style
  const wantsItalic = isItalic(style)
  const slanted = fonts.filter((font) => (font.style === 'italic') === wantsItalic)
  // If the typeface has no font of the wanted slant, the weights of all its fonts count, and the
  // preset asks for the normal style.
  const weights = (slanted.length ? slanted : fonts).map(({ weight }) => fontWeightNumber(weight))
  const wanted = roundToHundred(shownWeight ?? statedWeight(style))
  // A colour that can't be read doesn't rule out the style: the preset then says nothing about the
  // fill. For outline and ground, reasonAgainst has already refused that case, so null below means
  // that they are not enabled.
  const color = opaque(style.color)
  const outline = stroke?.enabled ? opaque(stroke.color) : null
  const ground = background?.enabled ? opaque(background.color) : null
  return {
    blockType: '//zv.zelvan.ozm/text',
    mode: 'merge',
    typeface: {
      family: name,
      weight: weightName(nearestWeight(wanted, weights) ?? wanted),
      style: wantsItalic && slanted.length ? 'italic' : 'normal',
    },
    properties: {
      'text/lineHeight': statedLineHeight(style),
      'text/letterSpacing': tracking ?? 0,
      'text/case': editorCases[statedCase(style) ?? 'none'],
      ...(fill === false ? { 'fill/enabled': false } : color && { 'fill/enabled': true, 'fill/solid/color': color }),
      'stroke/enabled': !!outline,
      ...(outline && { 'stroke/color': outline, 'stroke/position': fill === false ? 'Center' : 'Outer' }),
      'backgroundColor/enabled': !!ground,
      ...(ground && { 'backgroundColor/color': ground }),
    },
  }
}

function opaque(hex: string | null | undefined): RGBA | null {
  const color = hexToRgb(hex)
  return color && { ...color, a: 1 }
}

/*
 * Describes the caption looks once and derives two things from them. captionPresets is the source
 * that editors list, with addresses of the preset files and the properties a person may adjust.
 * captionTexts turns the same styles into texts with defaults for captions filled in, and keeps
 * their motions beside them. Both walk the one list of styles, so a name ties a preset to its
 * text, and an entry added there appears in both.
 */
import type { AnimationType } from 'editor-kit/api'
import type { AssetProperty } from 'editor-kit/module'
import { addressIn, type ContentAsset, type ContentSource, label } from '../ContentSource'
import { color, ground, listed, outline, type StyledText, shadow, styledText, type Values } from './styledText'

const id = 'zv.zelvan.caption.presets'

/**
 * How a caption appears or disappears: the kind of animation and how long it runs, in seconds.
 */
export interface CaptionMotion {
  readonly type: AnimationType
  readonly seconds: number
}

/** The look of a film's captions, and how each of them comes and goes. */
interface CaptionStyle extends StyledText {
  /**
   * A style without enter or leave has no motion at that end; the two are independent, as in
   * marker, which has an enter and no leave.
   */
  readonly enter?: CaptionMotion
  readonly leave?: CaptionMotion
}

/**
 * This is already a set of values to spread into a style, while ink is a bare hex string that
 * still has to go through color, outline, ground or shadow.
 */
const white = color('#ffffff')
const ink = '#14151a'

/**
 * Within values a later spread or key wins over an earlier one, so a font size written last holds.
 * Names become part of asset ids and of file addresses, so renaming a style changes where its
 * preset and thumbnail are looked for.
 */
const styles: readonly CaptionStyle[] = [
  {
    name: 'outline',
    label: label('Outline', 'Kontur'),
    family: 'Inter',
    weight: 'bold',
    values: { ...white, ...outline(ink, 6) },
  },
  {
    name: 'plain',
    label: label('Plain', 'Schlicht'),
    family: 'DM Sans',
    weight: 'medium',
    values: white,
  },
  {
    name: 'shadow',
    label: label('Soft shadow', 'Weicher Schatten'),
    family: 'DM Sans',
    weight: 'bold',
    values: { ...white, ...shadow('#000000', 0, 3, 14, 0.75) },
  },
  {
    name: 'box',
    label: label('Box', 'Kasten'),
    family: 'Inter',
    weight: 'medium',
    values: { ...white, ...ground(ink, 10, 22, 12, 0.78), 'text/fontSize': 48 },
  },
  {
    name: 'paper',
    label: label('Paper', 'Papier'),
    family: 'DM Sans',
    weight: 'bold',
    values: { ...color(ink), ...ground('#ffffff', 12, 26, 40), 'text/fontSize': 50 },
    enter: { type: 'fade', seconds: 0.25 },
    leave: { type: 'fade', seconds: 0.25 },
  },
  {
    name: 'marker',
    label: label('Marker', 'Textmarker'),
    family: 'Bricolage Grotesque',
    weight: 'extraBold',
    values: { ...color(ink), ...ground('#ffe14d', 2, 16, 4) },
    enter: { type: 'wipe', seconds: 0.4 },
  },
  {
    name: 'loud',
    label: label('Loud', 'Laut'),
    family: 'Bebas Neue',
    values: { ...white, ...outline(ink, 8), ...shadow(ink, 5, 6, 0), 'text/fontSize': 92, 'text/lineHeight': 1 },
    enter: { type: 'pop', seconds: 0.3 },
  },
  {
    name: 'sunny',
    label: label('Sunny', 'Sonnig'),
    family: 'Bricolage Grotesque',
    weight: 'extraBold',
    values: { ...color('#ffd93d'), ...outline(ink, 7), 'text/fontSize': 68, 'text/letterSpacing': -0.02 },
    enter: { type: 'pop', seconds: 0.35 },
  },
  {
    name: 'typed',
    label: label('Letter by letter', 'Buchstabe für Buchstabe'),
    family: 'JetBrains Mono',
    weight: 'bold',
    values: { ...color('#9dffce'), ...outline('#0c1f17', 6), 'text/fontSize': 50 },
    enter: { type: 'typewriter_text', seconds: 1.2 },
  },
  {
    name: 'neon',
    label: label('Neon', 'Neon'),
    family: 'Caveat',
    weight: 'bold',
    values: { ...color('#fff2fb'), ...outline('#ff5cc0', 2), ...shadow('#ff2ea6', 0, 0, 26), 'text/fontSize': 88 },
    enter: { type: 'blur', seconds: 0.5 },
    leave: { type: 'fade', seconds: 0.3 },
  },
  {
    name: 'handwritten',
    label: label('By hand', 'Handschrift'),
    family: 'Caveat',
    weight: 'bold',
    values: { ...white, ...shadow('#000000', 2, 3, 8, 0.7), 'text/fontSize': 82 },
    enter: { type: 'wipe', seconds: 0.8 },
  },
  {
    name: 'cinema',
    label: label('Cinema', 'Kino'),
    family: 'Instrument Serif',
    style: 'italic',
    values: { ...color('#fff3d6'), ...shadow('#000000', 0, 2, 10, 0.8), 'text/fontSize': 66 },
    enter: { type: 'fade', seconds: 0.5 },
    leave: { type: 'fade', seconds: 0.5 },
  },
]

/** What a person may change of a style: the size of its captions, and each of its colours. */
function adjustable(values: Values): readonly AssetProperty[] {
  // Sizes, spacings and other values that are not colours drop out here and cannot be adjusted one
  // by one.
  const colors = listed(values).filter(({ type }) => type === 'Color')
  // The scale is a factor: 1 leaves the captions as they are, 0.5 halves them and 2 doubles them,
  // in steps of 0.05.
  const scale = { property: 'caption/scale', type: 'Float', value: 1, min: 0.5, max: 2, step: 0.05 } as const
  // The starting value is kept a second time as the default, so that it is still known after value
  // has been changed.
  return [scale, ...colors].map((property) => ({ ...property, defaultValue: property.value }))
}

/**
 * Enter, leave and the font stay out of these assets. For box, the id ends in .box and the uri
 * names box.ozm.
 */
export const captionPresets: ContentSource = {
  id,
  assets: styles.map(({ name, values, ...style }) => ({
    id: `${id}.${name}`,
    label: style.label,
    meta: {
      uri: addressIn(id, `${name}.ozm`),
      thumbUri: addressIn(id, `thumbnails/${name}.webp`),
      pageSide: '1080',
    },
    payload: { properties: adjustable(values) },
  })),
}

/** Each style as a text that has it, for pages whose shorter side has 1080 pixels. */
export const captionTexts: readonly (Pick<CaptionStyle, 'name' | 'enter' | 'leave'> & {
  /**
   * Label and tags are left out of the type, so code that reads these texts cannot count on them.
   * The style's own values are spread after the defaults: box keeps its font size of 48, whereas
   * outline, which sets none in its entry, takes 54.
   */
  readonly text: Omit<ContentAsset, 'label' | 'tags'>
})[] = styles.map(({ name, enter, leave, ...style }) => ({
  name,
  enter,
  leave,
  text: styledText(id, {
    ...style,
    name,
    values: { 'text/fontSize': 54, 'text/horizontalAlignment': 'Center', ...style.values },
  }),
}))

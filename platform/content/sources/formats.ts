/*
 * Defines the proportions for cropping and the sizes for pages, and draws a small picture for each
 * of them. Helpers build a format with its preset and its SVG, and source splits it: the preset
 * goes into an asset and the picture into the files that the source brings along. The film pages
 * are then picked out of the finished pages, so they share ids, presets and thumbnails with them.
 */
import type { TransformPreset } from 'editor-kit/module'
import { addressIn, type ContentAsset, type ContentSource, label, svg } from '../ContentSource'
import { papers } from '../papers'

/**
 * Keeps two decimals, so that the numbers in the SVG stay short.
 */
const round = (value: number) => Math.round(value * 100) / 100

/** A sheet of these proportions in the middle of a square, as a picture on a card. */
function sheet(width: number, height: number, inside = ''): string {
  // The longer side always becomes 64 of the card's 96 units, which leaves 16 on either side of
  // it. For 1080 × 1350 the height is 64 and the width 51.2, so the sheet starts at x = 22.4 and y
  // = 16.
  const scale = 64 / Math.max(width, height)
  const [w, h] = [round(width * scale), round(height * scale)]
  const [x, y] = [round((96 - w) / 2), round((96 - h) / 2)]
  const frame = `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="3" fill="#8b93a1" fill-opacity=".18" stroke="#8b93a1" stroke-width="2.5"/>`
  // What goes inside comes after the frame and is therefore painted over it.
  return svg(96, 96, frame + inside)
}

/** Corners that can be dragged anywhere. */
const freeCorners =
  '<path d="M16 32V16h16M64 16h16v16M80 64v16H64M32 80H16V64" fill="none" stroke="#8b93a1" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>'
/** Hills and a sun: the picture as it was taken. */
const landscape =
  '<circle cx="62" cy="38" r="5" fill="#8b93a1"/><path d="M22 64l16-20 12 14 8-8 16 14z" fill="#8b93a1" stroke="#8b93a1" stroke-width="2" stroke-linejoin="round"/>'

interface Format {
  readonly name: string
  readonly label: ContentAsset['label']
  readonly preset: TransformPreset
  /**
   * The SVG markup itself, not an address.
   */
  readonly picture: string
  readonly meta?: Readonly<Record<string, string>>
}

/**
 * The path of a thumbnail is written twice, in the asset's address and as the key in files; the
 * two must stay the same or the picture is not found. Ids here are the bare names, without the
 * source's id before them. A format's own meta is spread last and may replace thumbUri.
 */
const source = (id: string, formats: readonly Format[]): ContentSource => ({
  id,
  assets: formats.map(({ name, preset, meta, ...format }) => ({
    id: name,
    label: format.label,
    meta: { thumbUri: addressIn(id, `thumbnails/${name}.svg`), ...meta },
    payload: { transformPreset: preset },
  })),
  files: Object.fromEntries(formats.map(({ name, picture }) => [`thumbnails/${name}.svg`, picture])),
})

/**
 * Without labels the numbers serve in both languages: ratio(4, 5) reads 4:5 and is named
 * aspect-ratio-4-5. With an English label alone, German takes that one.
 */
const ratio = (width: number, height: number, en = `${width}:${height}`, de = en): Format => ({
  name: `aspect-ratio-${width}-${height}`,
  label: label(en, de),
  preset: { type: 'FixedAspectRatio', width, height },
  picture: sheet(width, height),
})

/**
 * Free and original carry no numbers in their presets. The 4 to 3 sheet of original is merely its
 * picture and does not limit the crop.
 */
export const crops = source('zv.zelvan.crop.presets', [
  {
    name: 'aspect-ratio-free',
    label: label('Free', 'Frei'),
    preset: { type: 'FreeAspectRatio' },
    picture: svg(96, 96, freeCorners),
  },
  {
    name: 'aspect-ratio-original',
    label: label('Original', 'Original'),
    preset: { type: 'ContentAspectRatio' },
    picture: sheet(4, 3, landscape),
  },
  ratio(1, 1, 'Square', 'Quadrat'),
  ratio(4, 5),
  ratio(3, 4),
  ratio(3, 2),
  ratio(16, 9),
  ratio(9, 16),
  ratio(2, 1),
  ratio(21, 9),
  ratio(2, 3),
  ratio(5, 7),
])

/**
 * The unit matters to the preset alone. The picture depends on the proportions, so inches,
 * millimetres and pixels can be passed to sheet as they are. The orientation is free unless meta
 * says otherwise.
 */
const page = (
  name: string,
  texts: ContentAsset['label'],
  width: number,
  height: number,
  designUnit: string,
  meta: Readonly<Record<string, string>> = {},
): Format => ({
  name,
  label: texts,
  preset: { type: 'FixedSize', width, height, designUnit },
  picture: sheet(width, height),
  meta: { fixedOrientation: 'false', ...meta },
})

/**
 * Papers are spread into width and height, in that order, so postcard lies on its side at 148 ×
 * 105. One page is marked as the default here, social-square.
 */
export const pages = source('zv.zelvan.page.presets', [
  page('social-square', label('Square post', 'Quadratischer Post'), 1080, 1080, 'Pixel', { default: 'true' }),
  page('social-portrait', label('Portrait post', 'Post im Hochformat'), 1080, 1350, 'Pixel'),
  page('social-story', label('Story', 'Story'), 1080, 1920, 'Pixel', { fixedOrientation: 'true' }),
  page('presentation', label('Presentation', 'Präsentation'), 1920, 1080, 'Pixel'),
  page('web-banner', label('Banner', 'Banner'), 1500, 500, 'Pixel', { fixedOrientation: 'true' }),
  page('din-a3', label('A3', 'DIN A3'), ...papers['din-a3'], 'Millimeter'),
  page('din-a4', label('A4', 'DIN A4'), ...papers['din-a4'], 'Millimeter'),
  page('din-a5', label('A5', 'DIN A5'), ...papers['din-a5'], 'Millimeter'),
  page('din-a6', label('A6', 'DIN A6'), ...papers['din-a6'], 'Millimeter'),
  page('letter', label('Letter', 'US Letter'), 8.5, 11, 'Inch'),
  page('business-card', label('Business card', 'Visitenkarte'), 85, 55, 'Millimeter'),
  page('poster', label('Poster 50 × 70', 'Plakat 50 × 70'), 500, 700, 'Millimeter'),
  page('video', label('Video', 'Video'), 1920, 1080, 'Pixel', { fixedOrientation: 'true' }),
  page('thumbnail', label('Video thumbnail', 'Vorschaubild'), 1280, 720, 'Pixel', { fixedOrientation: 'true' }),
  page('rectangle-ad', label('Rectangle ad', 'Rechteckanzeige'), 300, 250, 'Pixel', { fixedOrientation: 'true' }),
  page('skyscraper-ad', label('Skyscraper ad', 'Hochformatanzeige'), 160, 600, 'Pixel', { fixedOrientation: 'true' }),
  page('postcard', label('Postcard', 'Postkarte'), ...papers.postcard, 'Millimeter'),
  page('flyer', label('Long flyer', 'Flyer DIN lang'), ...papers.flyer, 'Millimeter'),
  page('album-cover', label('Album cover', 'Albumcover'), 3000, 3000, 'Pixel'),
  page('tabloid', label('Tabloid', 'US Tabloid'), 11, 17, 'Inch'),
])

/**
 * These are matched with the ids of pages, so a page renamed there would silently drop out of the
 * film pages. Their order has no effect: the filter keeps that of pages, with social-square first
 * and video last. The default is written anew for each, which takes the mark from social-square
 * and gives it to video.
 */
const filmFormats = ['video', 'social-story', 'social-square', 'social-portrait']

/** Those that films are made in, apart, as hosts of earlier versions ask for them. */
export const filmPages: ContentSource = {
  id: 'zv.zelvan.page.presets.video',
  assets: pages.assets
    .filter(({ id }) => filmFormats.includes(id))
    .map((format) => ({ ...format, meta: { ...format.meta, default: String(format.id === 'video') } })),
}

import {
  angleUnits,
  type CutoutType,
  designUnits,
  fontSizeUnits,
  type NativeColor,
  sceneLayouts,
  sceneModes,
  type Typeface,
} from 'editor-kit/module'
import { array, record as byName, literal, string, tuple, type, union } from 'superstruct'
import { rgba } from './color'
import {
  aboveZero,
  block,
  blocks,
  bool,
  choice,
  color,
  type Field,
  float,
  length,
  passing,
  record,
  text,
} from './field'
import { colorForm, finite } from './forms'
import { typefaceForm } from './textLooks'

export const sceneProperties = {
  'scene/mode': choice(sceneModes, 'Design'),
  'scene/layout': choice(sceneLayouts, 'Free'),
  'scene/dpi': aboveZero(72),
  'scene/pixelScaleFactor': aboveZero(1),
  // Plain numbers that the callers keep, never converted; while unwritten they read as the first page's size.
  'scene/pageDimensions/width': float(0),
  'scene/pageDimensions/height': float(0),
  'scene/pageFormatId': text(),
  'scene/aspectRatioLock': bool(true),
  'scene/extendedPanningArea': bool(false),
}

export const stackProperties = {
  /** Screen pixels while the flag below is on, else a length. */
  'stack/spacing': float(35),
  'stack/spacingInScreenspace': bool(true),
}

export const cameraProperties = {
  'camera/resolution/width': passing(float(0)),
  'camera/resolution/height': passing(float(0)),
  'camera/pixelRatio': passing(float(1)),
}

export const pageProperties = {
  /** May hold `{{ozm.page_index}}`, `{{ozm.separator}}` and `{{ozm.name}}`, filled when the title is drawn. */
  'page/titleTemplate': text(),
  'page/marginEnabled': bool(false),
  'page/margin/top': length(0),
  'page/margin/right': length(0),
  'page/margin/bottom': length(0),
  'page/margin/left': length(0),
  'page/marginScale': float(1),
  'page/safetyEnabled': bool(false),
  'page/safetyInset/top': length(0),
  'page/safetyInset/bottom': length(0),
  'page/safetyInset/left': length(0),
  'page/safetyInset/right': length(0),
  'page/guides/source': choice(['Document', 'Custom'], 'Document'),
  'page/guides/gridEnabled': bool(false),
  'page/guides/gridSnapEnabled': bool(false),
  'page/guides/gridSpacingX': length(32),
  'page/guides/gridSpacingY': length(32),
  'page/guides/gridColor': color(rgba(0, 0, 0, 0.12)),
}

export interface Marker {
  readonly name: string
  readonly time: number
  readonly duration: number
}

/** Units and lists of the scene block. */
export const sceneFields = {
  designUnit: choice(designUnits, 'Pixel'),
  fontSizeUnit: choice(fontSizeUnits, 'Point'),
  angleUnit: choice(angleUnits, 'Radian'),
  markers: record<readonly Marker[]>([], array(type({ name: string(), time: finite, duration: finite }))),
  /** The page or track whose length sets this page's. */
  durationSource: block(),
  /** Device pixels for one design pixel, on the camera block. */
  zoomLevel: passing(float(1)),
}

export type Variable =
  | { readonly type: 'String'; readonly value: string }
  | { readonly type: 'Color'; readonly value: NativeColor }
  | { readonly type: 'Number'; readonly value: number }
  | { readonly type: 'Image'; readonly value: string }
  | { readonly type: 'Typeface'; readonly value: Typeface }

/** A spot colour has both forms; one may have been worked out from the other. */
export interface SpotColorForms {
  readonly rgb: readonly [r: number, g: number, b: number]
  readonly cmyk: readonly [c: number, m: number, y: number, k: number]
}

export const changeVariables: NonNullable<Field<Readonly<Record<string, Variable>>>['addresses']> = (
  variables,
  change,
) =>
  Object.fromEntries(
    Object.entries(variables).map(([name, variable]) => {
      if (variable.type === 'Image') return [name, { ...variable, value: variable.value && change(variable.value) }]
      if (variable.type !== 'Typeface') return [name, variable]
      const fonts = variable.value.fonts.map((font) => ({ ...font, uri: change(font.uri) }))
      return [name, { ...variable, value: { ...variable.value, fonts } }]
    }),
  )

const variablesForm = byName(
  string(),
  union([
    type({ type: literal('String'), value: string() }),
    type({ type: literal('Color'), value: colorForm }),
    type({ type: literal('Number'), value: finite }),
    type({ type: literal('Image'), value: string() }),
    type({ type: literal('Typeface'), value: typefaceForm }),
  ]),
)

const spotColorsForm = byName(
  string(),
  type({ rgb: tuple([finite, finite, finite]), cmyk: tuple([finite, finite, finite, finite]) }),
)

/** The common inks of a press, in their order. */
export const processInks = ['Cyan', 'Magenta', 'Yellow', 'Black'] as const
export type ProcessInk = (typeof processInks)[number]

/** What belongs to no block of the scene, and yet is undone and saved with it. */
export const documentFields = {
  /** In the order of selecting. */
  selection: blocks(),
  variables: record<Readonly<Record<string, Variable>>>({}, variablesForm, { addresses: changeVariables }),
  spotColors: record<Readonly<Record<string, SpotColorForms>>>({}, spotColorsForm),
  /** What CMYK colours show: all their inks mixed, none, or how much they have of one, as gray on white. */
  inkShown: passing(choice(['All', 'None', ...processInks], 'All')),
  cutoutSpotColors: record<Readonly<Record<CutoutType, string>>>(
    { Solid: 'CutContour', Dashed: 'PerfCutContour' },
    type({ Solid: string(), Dashed: string() }),
  ),
}

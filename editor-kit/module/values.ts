import type { FontStyle, FontWeight } from './names'

/** Values that cross between the engine and its callers. Angles are radians, times seconds, colour channels 0 to 1. */

/** The engine's handle of a block: a scene, page, text, fill, effect or any other engine object. */
export type BlockId = number

export interface Vec2 {
  readonly x: number
  readonly y: number
}

export interface RGBA {
  readonly r: number
  readonly g: number
  readonly b: number
  readonly a: number
}

export interface CMYK {
  readonly c: number
  readonly m: number
  readonly y: number
  readonly k: number
}

/** A colour in the engine's own form. */
export interface NativeColor {
  /** 0 sRGB, 1 CMYK, 2 spot colour. */
  readonly colorSpace: number
  /** r, g, b, a or c, m, y, k; zeros for a spot colour. */
  readonly components: { readonly x: number; readonly y: number; readonly z: number; readonly w: number }
  readonly spotColorName: string
  readonly tint: number
  readonly externalReference: string
}

export type ColorSpaceName = 'sRGB' | 'CMYK' | 'SpotColor'

/** Left, top, width and height. */
export type XYWH = readonly [x: number, y: number, width: number, height: number]

export interface SourceSetEntry {
  readonly uri: string
  readonly width: number
  readonly height: number
}

export interface NativeGradientColorStop {
  readonly color: NativeColor
  /** 0 to 1. */
  readonly stop: number
}

export type PropertyType =
  'Bool' | 'Int' | 'Float' | 'Double' | 'String' | 'Enum' | 'Color' | 'Vec2' | 'GradientColorStops' | 'SourceSet'

export type TextDecorationLine = 'None' | 'Underline' | 'Strikethrough' | 'Overline'

export interface Font {
  readonly uri: string
  readonly subFamily: string
  readonly weight: FontWeight
  readonly style: FontStyle
}

export interface Typeface {
  readonly name: string
  readonly fonts: readonly Font[]
}

export type Role = 'Creator' | 'Adopter' | 'Viewer' | 'Presenter'
export type GlobalScopeValue = 'Allow' | 'Deny' | 'Defer'
export type CursorType = 'Arrow' | 'Move' | 'MoveNotPermitted' | 'Resize' | 'Rotate' | 'Text' | 'Cell'
export type SettingType = 'Bool' | 'Int' | 'Float' | 'String' | 'Color' | 'Enum'

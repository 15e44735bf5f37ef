import type { SafeZoneSettings } from '../safe-zones/SafeZoneSettings'
import type { SetupId } from './setupFacts'

/** The editing layer that the editor opens in. */
export type EditorMode = 'full' | 'customize'

export type CustomizeControl = 'text' | 'image' | 'palette'

/** A page's width and height, in pixels. */
export interface PageSize {
  readonly width: number
  readonly height: number
}

export interface Artboard extends PageSize {
  readonly name: string
  readonly x: number
  readonly y: number
}

/** The fonts and colours that replacements in the editor are limited to. */
export interface BrandLimits {
  readonly name: string
  readonly fonts: readonly string[]
  readonly colors: readonly { readonly name: string; readonly value: string }[]
}

/** How the design editor is set up for a design: what `resolveConfig` makes of a setup configuration file. */
export interface EditorConfig {
  /** The pages of a `multi-resolution` design, which alone has them. */
  readonly artboards?: readonly Artboard[]
  /** The most screenshots a listing may hold; only a `store-listing` design has it. */
  readonly store?: { readonly maxSlots: number }
  readonly safeZones?: SafeZoneSettings
  readonly brand?: BrandLimits
  readonly documentStyles?: boolean
  readonly version: 1
  readonly setup: SetupId
  readonly mode: EditorMode
  /** The size of the first page of a new design. */
  readonly page: PageSize
  readonly controls: readonly CustomizeControl[]
}

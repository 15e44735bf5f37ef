import type { AssetDefinition, FontStyle, FontWeight, RGBA, Typeface } from 'editor-kit/module'

export type RGB = Omit<RGBA, 'a'>

/** What a style brings into an editor's asset library. */
export interface StyleLibraries {
  readonly id: string
  readonly name: string
  readonly colors: readonly AssetDefinition[]
  /** Those whose files the style holds. */
  readonly typefaces: readonly TypefaceAsset[]
  /** Those used from this computer. */
  readonly installedTypefaces: readonly TypefaceAsset[]
  readonly text: readonly TextPresetAsset[]
  /** Logos, graphics and images. */
  readonly images: readonly AssetDefinition[]
  readonly schemes: readonly SchemeColors[]
  readonly omitted: readonly Omission[]
}

export interface TypefaceAsset extends AssetDefinition {
  readonly payload: { readonly typeface: Typeface }
}

export interface TextPresetAsset extends AssetDefinition {
  readonly payload: { readonly stylePreset: TextStylePreset }
}

export interface SchemeColors {
  readonly id: string
  readonly background: RGB | null
  readonly text: RGB | null
  readonly shape: RGB | null
  /** By text style. */
  readonly roles: Readonly<Record<string, RGB>>
}

/** Something of the style that the library can't offer, and why. */
export interface Omission {
  readonly library: 'colors' | 'typefaces' | 'text' | 'images'
  readonly name: string
  readonly reason: string
}

export type NoteOmission = (name: string, reason: string) => void

/** The look that a text preset gives to a text block. */
export interface TextStylePreset {
  readonly blockType: '//zv.zelvan.ozm/text'
  readonly mode: 'merge'
  readonly typeface: { readonly family: string; readonly weight: FontWeight; readonly style: FontStyle }
  readonly properties: Readonly<Record<string, unknown>>
}

/** The address of a file in the style; a drawing of one ink can be had in any colour. */
export type StyleFileUrl = (path: string, ink?: string | null) => string

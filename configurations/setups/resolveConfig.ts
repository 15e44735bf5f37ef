/*
 * Checks an untyped setup configuration and builds a typed one from it, part by part. Every object
 * read here first passes one gate that refuses unknown keys; then a reader for that part checks
 * the values, fills defaults and returns a new object or list. Safe zones are handed to their own
 * checker. Nothing is collected or repaired: a throw at any depth ends the whole reading.
 */
import { isHexColor } from 'basics/colors'
import { isRecord } from 'basics/records'
import { checkSafeZoneSettings } from '../safe-zones/checkSafeZoneSettings'
import type { Artboard, BrandLimits, CustomizeControl, EditorConfig, EditorMode, PageSize } from './EditorConfig'
import { isSetupId } from './setupFacts'

/**
 * `flow` is listed although nothing here reads it; without it, a file that holds an agent flow
 * would be refused as having an unsupported setting.
 */
const settingNames = [
  'version',
  'setup',
  'mode',
  'page',
  'controls',
  'brand',
  'documentStyles',
  'store',
  'artboards',
  'safeZones',
  'flow',
]
/**
 * `satisfies` refuses a wrong entry but doesn't notice a missing one: a mode added only to the
 * type would compile and then be rejected at run time. The same goes for the controls below.
 */
const modes: readonly unknown[] = ['full', 'customize'] satisfies EditorMode[]
const customizeControls: readonly unknown[] = ['text', 'image', 'palette'] satisfies CustomizeControl[]
/**
 * Both ends are allowed. The error texts spell these limits out, so they have to change together,
 * as does the one for store slots.
 */
const smallestSide = 100
const largestSide = 10_000
const mostStoreSlots = 10

/**
 * Checks a setup configuration as it is written in a file and fills its defaults. The agent flow is settled elsewhere and
 * left out of the result.
 *
 * The first fault is thrown, as one sentence; the order of the checks therefore matters to whoever reads that sentence.
 */
export function resolveConfig(input: unknown = {}): EditorConfig {
  const settings = readSettings(input, settingNames)
  // Defaults stand in only for absent values; a `null` version, setup or mode fails its check.
  const { version = 1, setup = 'vertical-stack', mode = 'customize', documentStyles } = settings
  if (version !== 1) throw new Error('Unsupported configuration version.')
  if (!isSetupId(setup)) throw new Error('This setup is not available yet.')
  if (!isEditorMode(mode)) throw new Error('Unknown editing layer.')
  const page = readPage(settings.page)
  const controls = readControls(settings.controls)
  if (documentStyles !== undefined && typeof documentStyles !== 'boolean')
    throw new Error('documentStyles must be a boolean.')
  const brand = settings.brand === undefined ? undefined : readBrand(settings.brand)
  if (setup !== 'multi-resolution' && settings.artboards !== undefined) throw new Error('Artboards require setup R.')
  // Artboards are required here: when they are absent, `undefined` reaches the reader and throws.
  // Store settings, by contrast, may be absent and then get their default.
  const artboards = setup === 'multi-resolution' ? readArtboards(settings.artboards) : undefined
  if (setup !== 'store-listing' && settings.store !== undefined) throw new Error('Store settings require setup A.')
  const store = setup === 'store-listing' ? readStore(settings.store) : undefined
  const safeZones = settings.safeZones === undefined ? undefined : checkSafeZoneSettings(settings.safeZones)
  // Optional parts are spread in so that an absent one leaves no key at all. `documentStyles` is
  // compared with `undefined` because a plain truth test would drop `false`.
  return {
    ...(artboards && { artboards }),
    ...(store && { store }),
    ...(safeZones && { safeZones }),
    ...(brand && { brand }),
    ...(documentStyles !== undefined && { documentStyles }),
    version: 1,
    setup,
    mode,
    page,
    controls,
  }
}

function readPage(value: unknown = {}): PageSize {
  const { width, height } = readSettings(value, ['width', 'height'])
  // Each side has its own default, also for `null`: a page with only width 500 becomes 500 by
  // 1350.
  const page = { width: width ?? 1080, height: height ?? 1350 }
  if (!isSide(page.width) || !isSide(page.height))
    throw new Error('Page dimensions must be between 100 and 10000 pixels.')
  return { width: page.width, height: page.height }
}

function readControls(value: unknown): readonly CustomizeControl[] {
  // Absent or `null` means all controls, whereas an empty list stays empty. A repeated entry shows
  // in the set's size: `text` twice gives 1 against a length of 2.
  const controls = value ?? customizeControls
  if (!Array.isArray(controls) || !controls.every(isCustomizeControl) || new Set(controls).size < controls.length)
    throw new Error('Unsupported or duplicate Customize controls.')
  // A copy, since the list may be the shared default above or the caller's own input.
  return [...controls]
}

function readBrand(value: unknown): BrandLimits {
  const { name, fonts, colors } = readSettings(value, ['name', 'fonts', 'colors'])
  if (!Array.isArray(fonts) || !Array.isArray(colors)) throw new Error('Brand must provide fonts and colors.')
  // Empty lists of fonts or colours pass; only their entries are checked.
  return {
    name: readBrandText(name),
    fonts: fonts.map(readBrandText),
    colors: colors.map((entry: unknown) => {
      const color = readSettings(entry, ['name', 'value'])
      if (!isHexColor(color.value)) throw new Error('Brand colors must be six-digit hex colors.')
      return { name: readBrandText(color.name), value: color.value }
    }),
  }
}

/**
 * Trimming serves the test alone; the text is returned with its outer spaces.
 */
function readBrandText(value: unknown): string {
  if (!isFilledText(value)) throw new Error('Brand values must be non-empty strings.')
  return value
}

function readArtboards(value: unknown): readonly Artboard[] {
  if (!Array.isArray(value) || value.length === 0) throw new Error('Provide at least one artboard.')
  return value.map((entry: unknown) => {
    const artboard = readSettings(entry, ['name', 'width', 'height', 'x', 'y'])
    if (!isFilledText(artboard.name)) throw new Error('Artboards need a name.')
    return {
      name: artboard.name,
      width: readArtboardSide(artboard.width),
      height: readArtboardSide(artboard.height),
      x: readArtboardNumber(artboard.x),
      y: readArtboardNumber(artboard.y),
    }
  })
}

/**
 * `Number.isFinite` converts nothing, so the text '12' is refused and the cast below holds.
 * Negative positions are fine.
 */
function readArtboardNumber(value: unknown): number {
  if (!Number.isFinite(value)) throw new Error('Artboard geometry must be finite numbers.')
  return value as number
}

function readArtboardSide(value: unknown): number {
  const side = readArtboardNumber(value)
  if (!isSide(side)) throw new Error('Artboard dimensions must be between 100 and 10000 pixels.')
  return side
}

function readStore(value: unknown = {}): { readonly maxSlots: number } {
  // Absent settings, an empty object and a `null` limit all come to 10 slots.
  const maxSlots = readSettings(value, ['maxSlots']).maxSlots ?? mostStoreSlots
  if (typeof maxSlots !== 'number' || !Number.isInteger(maxSlots) || maxSlots < 1 || maxSlots > mostStoreSlots)
    throw new Error('Store slot limit must be an integer between 1 and 10.')
  return { maxSlots }
}

/**
 * Names only the first unknown key. Missing keys aren't reported: they read as `undefined`, and
 * each caller decides between a default and an error. The input object itself is returned, so
 * callers must not change it.
 */
function readSettings(value: unknown, names: readonly string[]): Readonly<Record<string, unknown>> {
  if (!isRecord(value)) throw new Error('Expected a configuration object.')
  const stranger = Object.keys(value).find((name) => !names.includes(name))
  if (stranger !== undefined) throw new Error(`Unsupported setting: ${stranger}`)
  return value
}

const isEditorMode = (value: unknown): value is EditorMode => modes.includes(value)
const isCustomizeControl = (value: unknown): value is CustomizeControl => customizeControls.includes(value)
const isFilledText = (value: unknown): value is string => typeof value === 'string' && value.trim() !== ''
/**
 * `NaN` fails both comparisons; fractions such as 100.5 pass.
 */
const isSide = (value: unknown): value is number =>
  typeof value === 'number' && value >= smallestSide && value <= largestSide

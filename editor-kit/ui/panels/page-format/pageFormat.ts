import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, DesignUnit, FontSizeUnit } from 'editor-kit/module'
import { clampBetween, convertDesignUnit, isPageBlock, perInch } from 'editor-kit/ui/design-rules'

export type PageResizeIntent = 'selectedPages' | 'allPages'

/** The pages that a change of format is for. */
export interface FormatTargets {
  readonly pages: readonly BlockId[]
  /** Only some pages of the design are meant, whose common format then stays. */
  readonly isSelection: boolean
}

/** A format that is being written, in its own unit. Pages that differ have no common width or height. */
export interface PageFormat {
  readonly unit: DesignUnit
  readonly width: number | undefined
  readonly height: number | undefined
  readonly dpi: number
  readonly pixelScale: number
  readonly fontSizeUnit: FontSizeUnit
}

type Side = 'width' | 'height'

export const largestLength = Number.MAX_SAFE_INTEGER

export const findSelectedPages = (engine: Pick<TrelvoEngine, 'block'>): readonly BlockId[] =>
  engine.block.findAllSelected().filter((id) => engine.block.isValid(id) && isPageBlock(engine, id))

export function findTargets(
  engine: Pick<TrelvoEngine, 'block' | 'scene'>,
  intent: PageResizeIntent,
  allowsDifferentFormats: boolean,
): FormatTargets {
  const selected = allowsDifferentFormats && intent !== 'allPages' ? findSelectedPages(engine) : []
  const isSelection = selected.length > 0
  return { pages: isSelection ? selected : engine.scene.getPages(), isSelection }
}

const commonValue = (values: readonly number[]): number | undefined =>
  values.every((value) => value === values[0]) ? values[0] : undefined

/** The format that the pages have now. */
export function readFormat({ block, scene }: TrelvoEngine, root: BlockId, pages: readonly BlockId[]): PageFormat {
  return {
    unit: scene.getDesignUnit(),
    width: commonValue(pages.map((page) => block.getFrameWidth(page))),
    height: commonValue(pages.map((page) => block.getFrameHeight(page))),
    dpi: block.getFloat(root, 'scene/dpi'),
    pixelScale: block.getFloat(root, 'scene/pixelScaleFactor'),
    fontSizeUnit: scene.getFontSizeUnit(),
  }
}

/** The engine keeps numbers in 32 bits. Sides that are not written don't count. */
export const isSameFormat = (written: PageFormat, present: PageFormat): boolean =>
  written.unit === present.unit &&
  written.fontSizeUnit === present.fontSizeUnit &&
  (['dpi', 'pixelScale', 'width', 'height'] as const).every((name) => {
    const [wanted, now] = [written[name], present[name]]
    return wanted === undefined || (now !== undefined && Math.fround(wanted) === Math.fround(now))
  })

/** One pixel. */
const shortestLength = ({ unit, dpi }: PageFormat): number => perInch(unit, dpi) / dpi

/** Writes one side. With the sides linked the other one follows, and neither gets shorter than a pixel. */
export function withSide(format: PageFormat, side: Side, value: number, areLinked: boolean): PageFormat {
  const shortest = shortestLength(format)
  const { width, height } = format
  if (!areLinked || width === undefined || height === undefined) {
    const limit = (length: number | undefined) => length && clampBetween(length, shortest, largestLength)
    return {
      ...format,
      width: limit(width),
      height: limit(height),
      [side]: clampBetween(value, shortest, largestLength),
    }
  }
  const ratio = width / height
  const [wide, high] = [Math.max(ratio, 1), Math.max(1 / ratio, 1)]
  return {
    ...format,
    width: clampBetween(side === 'width' ? value : value * ratio, shortest * wide, largestLength / high),
    height: clampBetween(side === 'height' ? value : value / ratio, shortest * high, largestLength / wide),
  }
}

/** The same lengths in another unit, with the unit for text that goes with it. */
export function withUnit(format: PageFormat, unit: DesignUnit): PageFormat {
  if (unit === format.unit) return format
  const convert = (length: number | undefined) =>
    length === undefined ? undefined : convertDesignUnit(format.unit, unit, length, format.dpi, format.pixelScale)
  return {
    ...format,
    unit,
    width: convert(format.width),
    height: convert(format.height),
    fontSizeUnit: unit === 'Pixel' ? 'Pixel' : 'Point',
  }
}

/** With less, the shorter side would have no pixel. */
export function lowestResolution(unit: DesignUnit, width: number, height: number): number {
  // Pixels are as many as they are at any resolution.
  return unit === 'Pixel' ? 1 : clampBetween(Math.ceil(perInch(unit, 1) / Math.min(width, height)), 1, largestLength)
}

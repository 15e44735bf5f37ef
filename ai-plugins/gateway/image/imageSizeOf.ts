import type { Size } from 'basics/geometry'

const square: Size = { width: 1024, height: 1024 }

/** Pixels of the formats that models know. */
const imageFormatSizes: ReadonlyMap<unknown, Size> = new Map([
  ['1:1', square],
  ['16:9', { width: 1344, height: 768 }],
  ['9:16', { width: 768, height: 1344 }],
  ['4:3', { width: 1152, height: 896 }],
  ['3:4', { width: 896, height: 1152 }],
  ['3:2', { width: 1216, height: 832 }],
  ['2:3', { width: 832, height: 1216 }],
])

/** What a picture will measure, by the format or the size that was asked for. */
export function imageSizeOf(format: unknown): Size {
  const known = imageFormatSizes.get(format)
  if (known) return known
  const { width, height } = (typeof format === 'object' && format !== null ? format : {}) as Partial<Size>
  return width && height ? { width, height } : square
}

import type { Size } from './paintLayers'

const square: Size = { width: 1024, height: 1024 }

const formats = new Map<unknown, Size>([
  ['16:9', { width: 1344, height: 768 }],
  ['9:16', { width: 768, height: 1344 }],
  ['4:3', { width: 1152, height: 896 }],
  ['3:4', { width: 896, height: 1152 }],
  ['3:2', { width: 1216, height: 832 }],
  ['2:3', { width: 832, height: 1216 }],
])

const largestSide = 2048

/** The pixels of a format: one of the usual ones, or a size of one's own, which is made smaller where it is too large. */
export function sizeOf(format: unknown): Size {
  const own = (typeof format === 'object' && format !== null ? format : {}) as Partial<Size>
  const [width, height] = [Number(own.width), Number(own.height)]
  if (width >= 1 && height >= 1 && Number.isFinite(width * height)) return within({ width, height })
  return formats.get(format) ?? square
}

export function within({ width, height }: Size, longest = largestSide): Size {
  const scale = Math.min(1, longest / Math.max(width, height))
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) }
}

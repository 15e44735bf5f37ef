export interface Size {
  readonly width: number
  readonly height: number
}

/** Nothing in a design is smaller, in whatever unit. */
export const minimumSize = 0.1

/** What a block becomes when one of its sides is typed and the other follows or stays. */
export function resized(from: Size, axis: keyof Size, typed: number, isLocked: boolean): Size {
  const other = axis === 'width' ? 'height' : 'width'
  const length = Math.max(typed, minimumSize)
  if (!isLocked) return { ...from, [axis]: length }
  const ratio = from[other] / from[axis]
  const following = length * ratio
  return following < minimumSize
    ? ({ [axis]: minimumSize / ratio, [other]: minimumSize } as unknown as Size)
    : ({ [axis]: length, [other]: following } as unknown as Size)
}

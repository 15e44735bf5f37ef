import { itemAt } from 'basics/lists'

interface Place {
  readonly top: number
  readonly column: number
  readonly height: number
}

/**
 * Places items of different heights in equal columns: each where there is room first, never above one that came before it. That
 * order lets a long list be searched for what is in sight. Lengths are in pixels.
 */
export class MasonryLayout {
  /** Of each item, their tops rising. */
  private readonly places: Place[] = []
  /** Where each column is free again. */
  private readonly ends: number[]
  private tallest = 0

  constructor(
    columnCount: number,
    private readonly gap: number,
  ) {
    this.ends = Array.from({ length: columnCount }, () => 0)
  }

  get length(): number {
    return this.places.length
  }

  get height(): number {
    return Math.max(0, Math.max(...this.ends) - this.gap)
  }

  add(height: number): void {
    const top = Math.max(this.places.at(-1)?.top ?? 0, Math.min(...this.ends))
    const column = this.ends.findIndex((end) => end <= top)
    this.ends[column] = top + height + this.gap
    this.places.push({ top, column, height })
    this.tallest = Math.max(this.tallest, height)
  }

  placeOf(index: number): Place {
    return itemAt(this.places, index)
  }

  /** The items of which something lies between the two heights. */
  between(top: number, bottom: number): readonly number[] {
    const found: number[] = []
    for (let index = this.firstBelow(top - this.tallest); index < this.length; index++) {
      const place = this.placeOf(index)
      if (place.top >= bottom) break
      if (place.top + place.height > top) found.push(index)
    }
    return found
  }

  private firstBelow(top: number): number {
    let [low, high] = [0, this.length]
    while (low < high) {
      const middle = (low + high) >> 1
      if (this.placeOf(middle).top < top) low = middle + 1
      else high = middle
    }
    return low
  }
}

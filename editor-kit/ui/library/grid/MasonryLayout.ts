/**
 * Places items of different heights in equal columns: each where there is room first, never above one that came before it. That
 * order lets a long list be searched for what is in sight. Lengths are in pixels.
 */
export class MasonryLayout {
  /** Of each item, rising. */
  private readonly tops: number[] = []
  private readonly columns: number[] = []
  private readonly heights: number[] = []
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
    return this.tops.length
  }

  get height(): number {
    return Math.max(0, Math.max(...this.ends) - this.gap)
  }

  add(height: number): void {
    const top = Math.max(this.tops.at(-1) ?? 0, Math.min(...this.ends))
    const column = this.ends.findIndex((end) => end <= top)
    this.ends[column] = top + height + this.gap
    this.tops.push(top)
    this.columns.push(column)
    this.heights.push(height)
    this.tallest = Math.max(this.tallest, height)
  }

  placeOf(index: number): { readonly top: number; readonly column: number; readonly height: number } {
    return { top: this.tops[index], column: this.columns[index], height: this.heights[index] }
  }

  /** The items of which something lies between the two heights. */
  between(top: number, bottom: number): readonly number[] {
    const found: number[] = []
    for (let index = this.firstBelow(top - this.tallest); this.tops[index] < bottom; index++)
      if (this.tops[index] + this.heights[index] > top) found.push(index)
    return found
  }

  private firstBelow(top: number): number {
    let [low, high] = [0, this.tops.length]
    while (low < high) {
      const middle = (low + high) >> 1
      if (this.tops[middle] < top) low = middle + 1
      else high = middle
    }
    return low
  }
}

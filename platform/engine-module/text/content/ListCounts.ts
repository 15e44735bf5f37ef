import type { ParagraphLook } from '../../schema'

const bullets: readonly string[] = ['•', '◦', '▪']

/** Gives the paragraphs of a text their bullets and numbers, in order. Each level of a list counts by itself. */
export class ListCounts {
  private counts: number[] = []

  markerOf({ listStyle = 'None', listLevel: level = 0 }: ParagraphLook): string | undefined {
    if (listStyle === 'None') {
      this.counts = []
      return undefined
    }
    this.counts.length = Math.min(this.counts.length, level + 1)
    if (listStyle === 'Unordered') return bullets[level % bullets.length]
    this.counts[level] = (this.counts[level] ?? 0) + 1
    return `${this.counts[level]}.`
  }
}

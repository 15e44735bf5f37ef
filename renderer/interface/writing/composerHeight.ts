interface Measures {
  /** The text's own height. */
  readonly content: number
  readonly min: number
  readonly line: number
  readonly padding: number
  /** The window's height. */
  readonly viewport: number
}

const mostLines = 13
const mostOfWindow = 0.4

/** As high as its text, up to thirteen lines or 40 % of the window. */
export function composerHeight({ content, min, line, padding, viewport }: Measures): number {
  const most = Math.max(min, Math.floor(Math.min(viewport * mostOfWindow, mostLines * line + padding)))
  return Math.min(most, Math.max(min, Math.ceil(content)))
}

/** The number at the start of a computed style value. */
export function parseNumberOr(value: string, fallback: number): number {
  const number = Number.parseFloat(value)
  return Number.isFinite(number) ? number : fallback
}

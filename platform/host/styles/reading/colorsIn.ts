/*
 * Searches text for assignments with regular expressions instead of parsing it, so that drawings,
 * pages and style sheets go through the same path. Each colour is tallied under its hex value,
 * with the first name that a variable gives it.
 */
import { hexOf } from 'basics/colors'
import { capitalized } from 'basics/words'

export interface FoundColor {
  readonly hex: string
  /** How often it is used. */
  readonly uses: number
  /** As a style sheet calls it. */
  readonly name?: string
}

/** `fill="#0e2b3a"`, `color: #0e2b3a`, `--night-water: #0e2b3a`. */
const assignment = /(?<![\w-])([\w-]+)\s*[:=]\s*["']?([^;{}"'<>]+)/g
const color =
  /(?<!url\()#([\da-f]{6}|[\da-f]{3})(?:[\da-f]{1,2})?(?![\w-])|rgba?\(\s*(\d{1,3})[\s,]+(\d{1,3})[\s,]+(\d{1,3})/gi
/**
 * Here a `#` points to an element or an address, and `href="#add"` would otherwise pass for a
 * colour.
 */
const addresses = /^(?:href|id|src|url|mask|clip-path)$/

/** The colours that a drawing, a page or a style sheet names, the most used first. */
export function colorsIn(text: string): readonly FoundColor[] {
  const found = new Map<string, { uses: number; name?: string }>()
  // Counted before the assignments, as a variable may be used above the line that defines it. One
  // definition and three times `var(--sand)` make 4 uses.
  const usesOf = new Map<string, number>()
  for (const [, variable = ''] of text.matchAll(/var\((--[\w-]+)\)/g))
    usesOf.set(variable, (usesOf.get(variable) ?? 0) + 1)
  for (const [, property = '', value = ''] of text.matchAll(assignment)) {
    if (addresses.test(property)) continue
    // Opacity is left out: `#0e2b3a80` counts as `#0e2b3a`, and `#abcd` as `#aabbcc`.
    for (const [, digits, ...channels] of value.matchAll(color)) {
      const hex = digits ? sixDigits(digits) : hexOf([Number(channels[0]), Number(channels[1]), Number(channels[2])])
      const variable = property.startsWith('--') ? property : undefined
      const uses = variable ? 1 + (usesOf.get(variable) ?? 0) : 1
      const known = found.get(hex)
      found.set(hex, { uses: (known?.uses ?? 0) + uses, name: known?.name ?? (variable && spokenName(variable)) })
    }
  }
  return [...found].map(([hex, facts]) => ({ hex, ...facts })).sort((a, b) => b.uses - a.uses)
}

const sixDigits = (digits: string) =>
  `#${digits.length === 6 ? digits : [...digits].map((digit) => digit + digit).join('')}`.toLowerCase()

/** `--brand-color-night-water` → "Night water". */
function spokenName(variable: string): string | undefined {
  const words = variable
    .replace(/^--(?:(?:brand|colou?r|clr|c)-)*/, '')
    .replace(/[-_]+/g, ' ')
    .trim()
  // Nothing remains of `--brand-color-`, which then gives no name.
  return words ? capitalized(words) : undefined
}

import { escaped } from 'basics/words'
import { valuesIn } from '../../../design/values/valuesIn'
import type { Shown } from '../Edit'
import { hasWords, pairOf, piecesOf, saidOf, wordsIn } from '../Found'
import { bare } from '../grammar'
import { isNamedByRole, pronouns, thingsNamed } from '../meant'
import { wordsSaid } from '../words'

/** The ways to order that a new text comes in the place of an old one, which may be named in part, by the way, or not at all. */
export function exchangeOf(old: string | undefined, text: string, around: string, shown: Shown): readonly string[] {
  const said = wordsSaid(text)
  // "Change the date to next week"
  if (!said) return []
  const change = (was: string | undefined, is = text) => (was ? [`change ${was} to “${is}”`] : [])
  const isValue = valuesIn(text)[0]?.text === said.text
  if (old && !pronouns.test(old)) {
    // "Boxing is on Monday now" leaves the boxing.
    const isBeside = isValue && valuesIn(old).length === 0 && !isNamedByRole(old, shown)
    return isBeside ? [`${old} it’s ${text}`] : aligned(old, text, shown).flatMap(([was, is]) => change(was, is))
  }
  // A mere number could mean anything.
  if (/^\d{1,2}$/.test(text)) return []
  const known = thingsNamed(around, shown.rows).filter((word) => shown.rows.some((row) => hasWords([word], row.text)))
  const role = around.match(/\p{L}{4,}/gu)?.find((word) => isNamedByRole(word, shown))
  return [
    ...(known.length > 0 ? [`${known.join(' ')} it’s ${text}`] : []),
    ...(isValue ? [] : [...change(role), ...change(alike(text, shown))]),
    `it’s ${text}`,
  ]
}

/** "24" is to be "48 hours", "Weg 3" is to be "5": both with all of their words. */
function aligned(old: string, text: string, { rows }: Shown): readonly (readonly [was: string, is: string])[] {
  const [was, is] = [bare(old), text.split(' ')]
  const isThere = (said: string) =>
    rows.some((row) => new RegExp(`(?<![\\p{L}\\d])${escaped(said)}(?![\\p{L}\\d])`, 'iu').test(row.text))
  const end = is.slice(1).join(' ')
  if (end && isThere(`${was} ${end}`)) return [[`${was} ${end}`, text]]
  if (!/^\d+$/.test(text)) return [[old, text]]
  const start = /^(.*\D )\d+$/.exec(was)?.[1]
  if (start) return [[old, `${start}${text}`]]
  // "The number ends in 41, not 14"
  const [number] = rows.flatMap((row) => new RegExp(`\\d[\\d ]+(?=${escaped(was)}(?!\\d))`).exec(row.text) ?? [])
  return number && !isThere(was) ? [[`${number}${was}`, `${number}${text}`]] : [[old, text]]
}

/** The text that is most like a new one. */
function alike(text: string, { rows }: Shown): string | undefined {
  const words = wordsIn(text)
  const share = (said: string) => {
    const own = wordsIn(said)
    return own.filter((word) => hasWords([word], text)).length / Math.max(own.length, words.length)
  }
  const [best] = rows
    .flatMap((row) => {
      const pair = pairOf(row)
      return pair?.leads === 'last' ? pair.first : [row.text, ...piecesOf(row).map(saidOf)]
    })
    .map((said) => ({ said, share: share(said) }))
    .sort((one, other) => other.share - one.share)
  return best && best.share >= 1 / 3 && best.said !== text ? best.said : undefined
}

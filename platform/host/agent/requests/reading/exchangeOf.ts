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
    return isBeside ? [`${old} it’s ${text}`] : change(old, completed(text, old))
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

/** "Weg 3" is to be "5", which is "Weg 5". */
function completed(text: string, old: string): string {
  const start = /^\d+$/.test(text) ? /^(.*\D )\d+$/.exec(bare(old))?.[1] : undefined
  return `${start ?? ''}${text}`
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

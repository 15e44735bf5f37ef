import type { Coat } from 'platform/gateway'

/** The colours of cats and dogs, English before German. */
const colors = [
  ['black|schwarz', '#2b2930'],
  ['white|weiß|weiss', '#f7f3ea'],
  ['gr[ae]y|silver|grau|silber', '#8b9097'],
  ['ginger|orange|marmalade|red|rot', '#dd8035'],
  ['brown|chocolate|braun', '#80533a'],
  ['cream|beige|tan|fawn|blonde?|golden|creme|sandfarben|goldfarben', '#dcb57c'],
] as const
const usualTabby = '#a08a6c'
const stripes = 'tabby|striped|brindled?|getigert|gestreift|gestromt'

/** What has a colour of its own: eyes, collars, and the pub where a cat was seen. */
const others = 'eyes?|collar|harness|lead|lion|augen|halsband|geschirr|leine'
const anyColor = colors.map(([words]) => words).join('|')
/** "Schwarz-weiß" and "graugetigert" are two words in one. */
const colorWords = new RegExp(
  `(?<!\\p{L})(?:light|dark|hell|dunkel)?(?:(?:${anyColor}|${stripes})[- ]?)+(?:e[mnrs]?)?(?!\\p{L}| (?:${others})(?!\\p{L}))`,
  'giu',
)

/** The colours that texts give to a cat or a dog: "ginger tom", "black with white paws", "grau getigert". */
export function coatIn(text: string): Coat | undefined {
  const said = (text.match(colorWords) ?? []).join(' ')
  const placeOf = (words: string) => said.search(new RegExp(words, 'i'))
  const named = colors
    .map(([words, color]) => ({ color, at: placeOf(words) }))
    .filter(({ at }) => at >= 0)
    .sort((a, b) => a.at - b.at)
  const striped = placeOf(stripes)
  // A tabby "with white paws" is as brown as most are.
  const isPlainTabby = striped >= 0 && (named[0]?.at ?? said.length) > striped
  const [first, second] = [...(isPlainTabby ? [usualTabby] : []), ...named.map(({ color }) => color)]
  return first ? { color: first, ...(second && { second }), isStriped: striped >= 0 } : undefined
}

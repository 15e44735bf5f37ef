import { shippedTypefaces } from 'platform/content'

const hex = '#(?:[\\da-f]{6}|[\\da-f]{3})(?![\\da-z])'
const noName =
  'colou?rs?|farben?|hex|and|und|with|mit|the|its?|is|ist|are|sind|main|primary|secondary|accent|use|please|bitte'
const name = `(?<!\\p{L})(?!(?:${noName})(?!\\p{L}))(\\p{L}{3,30})(?!\\p{L})`
/** "sand #f2e8d5" or "#f2e8d5 sand" */
const namedColor = new RegExp(`${name}[\\s:]+(${hex})|(${hex})(?: \\(?${name}(?=[,.;)\\n]|$| (?:and|und|&|#)))?`, 'giu')

/** What a message says about colours and typefaces, as a style sheet: "sand #f2e8d5, headlines in Fraunces". */
export function messageSheet(text: string): string {
  const colors = [...text.matchAll(namedColor)].map(
    ([, before, named, plain, after]) => `${(before ?? after) ? `--${before ?? after}` : 'color'}: ${named ?? plain};`,
  )
  const shipped = shippedTypefaces
    .map(({ name }) => ({ name, place: text.search(new RegExp(`\\b${name}\\b`)) }))
    .filter(({ place }) => place >= 0)
  const families = [...shipped, ...familiesIn(text)].sort((a, b) => a.place - b.place).map(({ name }) => name)
  return [...colors, ...[...new Set(families)].map((name) => `font-family: ${name};`)].join('\n')
}

const family = '\\p{Lu}[\\p{L}\\d]+(?: \\p{Lu}[\\p{L}\\d]*){0,3}'
const saidOfType = new RegExp(
  `(?<!\\p{L})(?:(?:[Tt]ype ?faces?|[Ff]onts?|[Ss]chrift(?:en|art(?:en)?)?)(?::| are| is| sind| ist)?|(?:[Hh]ead(?:line|ing)s?|[Tt]itles?|[Tt]exte?s?|[Üü]berschriften) in) (${family}(?:(?:, | and | und | & )${family}){0,4})`,
  'gu',
)

/** "The typefaces Proxima Nova and Gotham": whoever has no such files is asked for them later. */
const familiesIn = (text: string) =>
  [...text.matchAll(saidOfType)].flatMap(({ 0: whole, 1: names = '', index }) =>
    names.split(/, | and | und | & /).map((name) => ({ name, place: index + whole.indexOf(name) })),
  )

import { hexOf } from 'basics/colors'
import { shippedTypefaces } from 'platform/content'
import { colorNamed } from '../../design/plan/look/colorsIn'
import { saidFamily } from '../fonts/fontNames'

const hex = '#(?:[\\da-f]{6}|[\\da-f]{3})(?![\\da-z])'
const noName =
  'colou?rs?|farben?|hex|and|und|with|mit|the|its?|is|ist|are|sind|main|primary|secondary|accent|use|please|bitte|now|jetzt|nun|instead|too|also|auch'
const name = `(?<!\\p{L})(?!(?:${noName})(?!\\p{L}))(\\p{L}{3,30})(?!\\p{L})`
/** "sand #f2e8d5" or "#f2e8d5 sand" */
const namedColor = new RegExp(`${name}[\\s:]+(${hex})|(${hex})(?: \\(?${name}(?=[,.;)\\n]|$| (?:and|und|&|#)))?`, 'giu')

/** "RGB 242 232 213", "R 242 G 232 B 213", as guidelines write it. */
const channels =
  /(?<!\p{L})(?:rgb[\s:(]*|r ?[:=]? ?)(\d{1,3})[\s,/|]+(?:g ?[:=]? ?)?(\d{1,3})[\s,/|]+(?:b ?[:=]? ?)?(\d{1,3})(?!\d)\)?/giu

/** Between a colour's name and its code. */
const ofInks = /(?<!\p{L})(?:cmyk|c ?\d+ ?m ?\d+|pantone|pms|ral|hks)(?!\p{L})[^\n#]*?(?=rgb|hex|#|\n|$)/giu

/** What a message says about colours and typefaces, as a style sheet: "sand #f2e8d5, headlines in Fraunces". */
export function messageSheet(said: string): string {
  const text = said.replace(ofInks, '').replace(channels, (_, ...each) => hexOf(each.slice(0, 3).map(Number)))
  const colors = [...text.matchAll(namedColor)].map(
    ([, before, named, plain, after]) => `${(before ?? after) ? `--${before ?? after}` : 'color'}: ${named ?? plain};`,
  )
  return [...colors, ...typefaceRules(text)].join('\n')
}

const partWords = {
  h1: /(?<!\p{L})(?:head(?:line|ing)s?|titles?|überschrift(?:en)?|titel)(?!\p{L})/iu,
  body: /(?<!\p{L})(?:texte?s?|copy|body|paragraphs?|fließtexte?)(?!\p{L})/iu,
} as const
const typeWords = /(?<!\p{L})(?:type ?faces?|fonts?|schrift(?:en|art(?:en)?)?)(?!\p{L})/iu

const family = '\\p{Lu}[\\p{L}\\d]*(?:[ -](?:\\p{Lu}[\\p{L}\\d]*|\\d)){0,3}'
const before =
  ': |(?<!\\p{L})(?:in|to|is|are|with|use|auf|ist|sind|mit|[Ff]onts?|[Tt]ype ?faces?|[Ss]chrift(?:en|art(?:en)?)?) '
const after = '(?: (?:now|please|instead|jetzt|bitte|sein|gesetzt))*'
const begins = '(?:(?:[Uu]se|[Tt]ake|[Pp]lease|[Ww]ith|[Nn]imm|[Nn]utze|[Bb]itte|[Mm]it) )*'
/** "Headlines in Gotham", "our fonts are Gotham", and "Gotham" in a list of them; "Gotham for headlines". */
const namings = [
  new RegExp(`(?:^|${before})(${family})${after}$`, 'u'),
  new RegExp(`^${begins}(${family}) (?:for|für|as|als) `, 'u'),
]
const noFamily =
  /^(?:all )?(?:capitals?|caps|upper ?case|lower ?case|bold|italics?|gro(?:ß|ss)buchstaben|kleinbuchstaben|versalien|fett|kursiv|english|german|french|spanish|italian|deutsch|englisch|französisch|spanisch|italienisch)$/i

const families = shippedTypefaces.map(({ name }) => name)
const shipped = families.map((name) => [name, new RegExp(`(?<!\\p{L})${name}(?!\\p{L})`, 'giu')] as const)
const longestClause = 200

/** A rule for each typeface that is named, with the texts that it is named for. */
function typefaceRules(text: string): readonly string[] {
  const spelled = shipped.reduce((said, [name, words]) => said.replace(words, name), text)
  return spelled.split(/[.!?](?=\s|$)|\n/).flatMap((sentence) => {
    const rules: string[] = []
    // "Headlines and titles in Gotham" says it of both, and "the fonts Gotham and Inter" are two.
    let parts: readonly string[] = []
    for (const said of sentence.split(/[,;]| (?:and|und|&) /)) {
      const clause = said.trim()
      if (clause.length > longestClause) continue
      parts = [
        ...parts,
        ...Object.keys(partWords).filter((part) => partWords[part as keyof typeof partWords].test(clause)),
      ]
      const named = familyNamed(clause, parts.length > 0 || typeWords.test(sentence))
      if (!named) continue
      const weight = named.weight ? ` font-weight: ${named.weight};` : ''
      rules.push(`${parts.join()} { font-family: ${named.family};${weight} }`)
      parts = []
    }
    return rules
  })
}

function familyNamed(clause: string, isAboutType: boolean): ReturnType<typeof saidFamily> | undefined {
  const said = isAboutType ? namings.flatMap((naming) => naming.exec(clause)?.[1] ?? [])[0] : undefined
  const isColor = said && colorNamed(said)?.said === said.toLowerCase()
  if (said && !isColor && !noFamily.test(said) && !Object.values(partWords).some((words) => words.test(said)))
    return saidFamily(said, families)
  const [known] = shipped.find(([name]) => clause.includes(name)) ?? []
  return known ? { family: known } : undefined
}

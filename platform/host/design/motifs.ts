import { type Sight, sights, spokenOf } from 'platform/gateway'
import { anyOf } from './plan/brief/briefText'

/** Whatever the gateway can draw, by its name there. */
export type Motif = Sight

/** What goes with a subject that no single thing stands for. */
const settings: Partial<Record<Motif, RegExp>> = {
  firs: /christmas|xmas|winter|snow|advent\b|weihnacht|schnee|tanne|\bfirs?\b/i,
  ripples: /swim|sea\b|waves|wellen|water|pool|boat|spa\b|yoga|calm|sleep|meer|wasser|schwimm/i,
  leaves:
    /garden|plant|flower|leaf\b|leaves|blätter|tulip|bouquet|farm|summer|spring|market|garten|blume|strauß|pflanze|sommer|frühling|markt/i,
  vessels: /vessel|still life|ceramic|pottery|\bvases?\b|gefäß|stillleben|keramik|töpfer/i,
  hills:
    /hill|landscape|travel|outdoor|camp|run\b|sun(?:set|rise)?\b|moon\b|weekend|climate|hügel|landschaft|reise|sonne\b|\bmond\b/i,
  arches: /\barch\b|museum|gallery|architect|wedding|hotel|history|hochzeit|architekt|bogen/i,
  blocks: /music|tech|app\b|conference|film|design|\bart\b|workshop|abstract|shapes|formen|musik/i,
}

/** Those that go with anything, since they show nothing that could be mistaken for the subject. */
export const anyMotifs: readonly Motif[] = ['blocks', 'arches', 'ripples', 'leaves', 'hills']

/** "Nothing red", "keine Rosen oder Herzen" */
export const denied =
  /(?<!\p{L})(?:(?:not|don[’']?t) (?:have|like|mention|show|use|want|make (?:it|them))|no|none of|not|nothing|anything but|alles außer|hates?|hass(?:e|en|t)|avoid|without|never|kein\p{L}*|nichts|nix|nicht(?: alles)?|ohne) (?:(?:so|an?|the|any|anything|another|more|much|eine?[nr]?|viel|schon wieder|noch mehr) )*(?!(?:too|zu) )[\p{L}-]+(?: (?:or|oder|and|und) [\p{L}-]+)*/giu

const things = Object.entries(sights).flatMap(([thing, { names, inGerman, words }]) =>
  names ? { thing: thing as Motif, names: [names, inGerman], words: [names, inGerman, words] } : [],
)
const oneOf = (words: readonly (string | undefined)[]) => words.filter(Boolean).join('|')

/** What pictures show as it is called here; roses are flowers, but not just any. */
export const plainThings = anyOf(oneOf(things.flatMap(({ names }) => names)), 'giu')

/** "Wine red" and "bottle green" show nothing, nor does "Mrs Fox". */
const thingWords = things.map(
  ({ thing, words }) =>
    [
      thing,
      anyOf(
        `(?<!(?:frau|herrn?|familie|dr\\.|mrs?|ms|miss) )(?:${oneOf(words)})(?! (?:red|green|blue|brown|yellow|pink|orange|gold))`,
      ),
    ] as const,
)
const settingWords = Object.entries(settings) as readonly (readonly [Motif, RegExp])[]

/** In the order in which a text names them. */
export const thingsIn = (text: string): readonly Motif[] => spokenOf(text.replace(denied, ''), thingWords)

export const motifsIn = (text: string): readonly Motif[] => [
  ...thingsIn(text),
  ...settingWords.flatMap(([motif, words]) => (words.test(text) ? [motif] : [])),
]

/** What a design's pictures show: what its `subjects` name, the first of them first, then others that differ from it. */
export function motifsFor(message: string, subjects: readonly string[], seed: number): readonly Motif[] {
  const start = seed % anyMotifs.length
  const others = [...anyMotifs.slice(start), ...anyMotifs.slice(0, start)]
  const unwanted = motifsIn((message.match(denied) ?? []).map((said) => said.replace(/^\S+ /, '')).join(' '))
  const wanted = [...subjects.flatMap((subject) => motifsIn(subject.replace(denied, ''))), ...others]
  return [...new Set(wanted)].filter((motif) => !unwanted.includes(motif))
}

import { anyOf } from './plan/brief/briefText'

/** What pictures can show, by the names under which the gateway draws it, with the words that speak of it. */
const things = {
  cat: 'cats?|kittens?|katzen?|kater|kätzchen',
  // “The Dog & Gun” is where people drink.
  dog: '(?<!hot )dogs?(?! & )|greyhounds?|pupp(?:y|ies)|hund(?!er|re)\\p{L}*|welpen?',
  bread: 'bread|baker(?:y|s)|baking|bakes?|sourdough|brote?|brötchen|\\p{L}*bäcker\\p{L}*|backen',
  coffee:
    'coffee|café|cafe|espresso|latte|cappuccino|flat white|matcha|barista|roaster(?:y|s)|tea(?: ?house)?|cups?|mugs?|tassen?|kaffee\\p{L}*|rösterei|tee(?:haus|laden)?',
  record:
    'jazz|concerts?|gigs?|live music|vinyl|records?|dj|band|konzerte?|musik(?:abend|fest)|platten(?:laden|börse)?',
  bicycle: 'bikes?|bicycles?|cycling|fahrr[aä]d\\p{L}*|räder|radtour',
  cake: 'cakes?|birthday|cupcakes?|pastry|\\p{L}*kuchen\\p{L}*|torten?|geburtstag\\p{L}*|konditorei',
  flowers:
    'flowers?|plants|pflanzen|floral|florists?|mother’s day|muttertag|bouquets?|tulips?|roses|\\p{L}*blumen?|blumen\\p{L}*|blüten|tulpen|sträuße?',
  tree: 'trees?|bäume?|baum(?:pflanz\\p{L}*)?',
  bird: 'birds?|seagulls?|vögel|vogel|möwen?|schwalben?',
  boat: 'boats?|nautical|maritim\\p{L}*|sailing|ferr(?:y|ies)|regatta|harbou?r|(?<!car )boote?|segeln|fähren?|hafen\\p{L}*',
  fish: 'fish|seafood|fisch\\p{L}*',
  book: '(?<!photo |cook|(?:can|to|please|must|or) )books?(?! (?:now|online|early|ahead|at|on|via|your?|a|the) )|bookshops?|readings?|librar(?:y|ies)|literature|poetry|bücher\\p{L}*|buch(?!ung|halt|stab|(?:en?|t|bar)(?!\\p{L}))\\p{L}*|lesung(?:en)?|bibliothek',
  lemon: 'lemons?|lemonade|zitronen?\\p{L}*|limonade',
  fruit: "fruits?|apples?|oranges|juice|smoothies?|vegan|vegetables?|farmers[’']? market|obst|äpfel|saft|gemüse",
  burger: 'burgers?|street food|barbecue|bbq|imbiss',
  gift: 'gifts?|presents|(?:a|birthday|wedding) present|vouchers?|geschenke?|gutscheine?',
  bottle: 'wine|perfume|beer|olive oil|shampoo|cosmetics|bottles?|flaschen?|wein(?!rot)\\p{L}*|bier|parfüm|kosmetik',
  laptop: 'laptops?|software|coding|hackathon|webinar|web design|programmier\\p{L}*',
  rocket: 'rockets?|rakete',
  robot: 'robots?|ai|roboter|ki',
  car: 'cars?|road ?trip|autos?',
  house: 'houses?|apartments?|real estate|cabin|häuser|haus|wohnungen?|immobilien',
  balloon: 'balloons?|ballons?',
  butterfly: 'butterfl(?:y|ies)|schmetterlinge?',
  heart: 'hearts?|herz(?:en)?|valentine\\p{L}*|charity|donations?|spenden\\p{L}*|valentinstag',
  city: 'city|cities|urban|skyline|stadt(?:fest|führung|lauf)?|städte',
  forest: 'forests?|woods|wald\\p{L}*|wälder',
  beach: 'beach(?:es)?|strand\\p{L}*',
  mountains: 'mountains?|alps|hik(?:e|es|ing)|ski(?:ing)?|bergen?|wander(?:n|ung|ungen|tag)|alpen',
} as const

/** What goes with a subject that no single thing stands for. */
const settings = {
  firs: /christmas|xmas|winter|snow|advent\b|weihnacht|schnee|tanne|\bfirs?\b/i,
  ripples: /swim|sea\b|waves|wellen|water|pool|boat|spa\b|yoga|calm|sleep|meer|wasser|schwimm/i,
  leaves:
    /garden|plant|flower|leaf\b|leaves|blätter|tulip|bouquet|farm|summer|spring|market|garten|blume|strauß|pflanze|sommer|frühling|markt/i,
  vessels: /vessel|still life|ceramic|pottery|\bvases?\b|gefäß|stillleben|keramik|töpfer/i,
  hills:
    /hill|landscape|travel|outdoor|camp|run\b|sun(?:set|rise)?\b|moon\b|weekend|climate|hügel|landschaft|reise|sonne\b|\bmond\b/i,
  arches: /\barch\b|museum|gallery|architect|wedding|hotel|history|hochzeit|architekt|bogen/i,
  blocks: /music|tech|app\b|conference|film|design|\bart\b|workshop|abstract|shapes|formen|musik/i,
} as const

export type Motif = keyof typeof things | keyof typeof settings

/** Those that go with anything, since they show nothing that could be mistaken for the subject. */
export const anyMotifs: readonly Motif[] = ['blocks', 'arches', 'ripples', 'leaves', 'hills']

/** "Nothing red", "keine Rosen oder Herzen" */
export const denied =
  /(?<!\p{L})(?:(?:not|don[’']?t) (?:have|like|mention|show|use|want|make (?:it|them))|no|none of|not|nothing|anything but|alles außer|hates?|hass(?:e|en|t)|avoid|without|never|kein\p{L}*|nichts|nix|nicht(?: alles)?|ohne) (?:(?:so|an?|the|any|anything|another|more|much|eine?[nr]?|viel|schon wieder|noch mehr) )*(?!(?:too|zu) )[\p{L}-]+(?: (?:or|oder|and|und) [\p{L}-]+)*/giu

/** "Wine red" and "bottle green" show nothing. */
const thingWords = Object.entries(things).map(
  ([thing, words]) => [thing as Motif, anyOf(`(?:${words})(?! (?:red|green|blue|brown|yellow))`)] as const,
)
const settingWords = Object.entries(settings) as readonly (readonly [Motif, RegExp])[]

/** In the order in which a text names them. */
export const thingsIn = (text: string): readonly Motif[] =>
  thingWords
    .map(([thing, words]) => ({ thing, at: text.replace(denied, '').search(words) }))
    .filter(({ at }) => at >= 0)
    .sort((a, b) => a.at - b.at)
    .map(({ thing }) => thing)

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

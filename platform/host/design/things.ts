/*
 * Finds which of a fixed set of drawable things a text speaks of, in English and German. Each key
 * of the table is also a member of the type, and the patterns are built once, when the module
 * loads. A search takes denied words out of the text, tries each pattern on what is left and sorts
 * the hits by where they begin.
 */
import { anyOf } from './plan/brief/briefText'

/** What pictures can show as it is, by the name under which it's drawn, with the words that speak of it. */
const words = {
  cat: 'cats?|kittens?|katzen?|kater|kätzchen',
  dog: 'dogs?|pupp(?:y|ies)|hunde?n?|welpen?',
  bread: 'bread|baker(?:y|s)|baking|bakes?|sourdough|brote?|brötchen|\\p{L}*bäcker\\p{L}*|backen|backkurs\\p{L}*',
  coffee:
    'coffee|café|cafe|espresso|latte|cappuccino|flat white|matcha|barista|roaster(?:y|s)|roast|tea(?: ?house)?|kaffee\\p{L}*|rösterei|tee(?:haus|laden)?',
  record:
    'jazz|concerts?|gigs?|live music|vinyl|records?|dj|band|konzerte?|musik(?:abend|fest)?|platten(?:laden|börse)?',
  bicycle: 'bikes?|bicycles?|bike-?sharing|cycling|fahrr[aä]d\\p{L}*|räder|radtour',
  cake: 'cakes?|birthday|cupcakes?|pastry|kuchen(?:buffet)?|torten?|geburtstag\\p{L}*|konditorei',
  flowers: 'flowers?|florists?|mother’s day|muttertag|bouquets?|tulips?|roses|blumen\\p{L}*|blüten|tulpen|sträuße?',
  boat: 'boats?|sailing|ferr(?:y|ies)|regatta|harbou?r|boote?|segeln|fähren?|hafen\\p{L}*',
  fish: 'fish|seafood|fisch\\p{L}*',
  book: '(?<!photo |cook)books?|bookshops?|readings?|librar(?:y|ies)|literature|poetry|bücher\\p{L}*|buch\\p{L}*|lesung(?:en)?|bibliothek',
  lemon: 'lemons?|lemonade|zitronen?\\p{L}*|limonade',
  fruit: "fruits?|apples?|oranges|juice|smoothies?|vegan|vegetables?|farmers[’']? market|obst|äpfel|saft|gemüse",
  burger: 'burgers?|street food|barbecue|bbq|imbiss',
  gift: 'gifts?|presents?|vouchers?|geschenke?|gutscheine?',
  bottle: 'wine|perfume|beer|olive oil|shampoo|cosmetics|wein\\p{L}*|bier|parfüm|kosmetik',
  laptop: 'laptops?|software|coding|hackathon|webinar|websites?|web design|programmier\\p{L}*',
  rocket: 'rockets?|spaceship|rakete',
  robot: 'robots?|ai|artificial intelligence|roboter|ki',
  car: 'cars?|road ?trip|autos?',
  house: 'houses?|apartments?|real estate|cabin|häuser|haus|wohnungen?|immobilien',
  balloon: 'balloons?|ballons?',
  butterfly: 'butterfl(?:y|ies)|schmetterlinge?',
  heart: 'hearts?|herz(?:en)?|valentine\\p{L}*|charity|donations?|spenden\\p{L}*|valentinstag',
  city: 'city|cities|urban|skyline|stadt(?:fest|führung|lauf)?|städte',
  forest: 'forests?|woods|wald\\p{L}*|wälder',
  beach: 'beach(?:es)?|strand\\p{L}*',
  mountains: 'mountains?|alps|hik(?:e|es|ing)|ski(?:ing)?|berge?n?|wander(?:n|ung|ungen|tag)|alpen',
} as const

export type Thing = keyof typeof words

const things = Object.entries(words).map(([thing, said]) => [thing as Thing, anyOf(said)] as const)

/**
 * Only the table's own keys count, so an inherited name such as "toString" is no thing.
 */
export const isThing = (motif: string): motif is Thing => Object.hasOwn(words, motif)

/**
 * Takes the denying word together with the one word after it, so "no dogs" leaves no dog to draw.
 * The lookbehind keeps the end of "piano" from counting as "no".
 */
const denied = /(?<!\p{L})(?:no|not|without|ohne|keine?|nicht) \p{L}+/giu

/** In the order in which a text names them. */
export const thingsIn = (text: string): readonly Thing[] =>
  things
    .flatMap(([thing, said]) => {
      // Each thing is looked for in the same shortened text, so the places can be compared with
      // one another, though they may differ from those in the original. A thing named twice is
      // listed once, at its first place.
      const match = said.exec(text.replace(denied, ''))
      return match ? [{ thing, at: match.index }] : []
    })
    .sort((a, b) => a.at - b.at)
    .map(({ thing }) => thing)

import { briefRules } from '../format/briefRules'
import { colorWordsIn } from '../look/palettes'
import { lookWords } from '../look/themes'
import { notesWords } from '../texts/speakerNotes'
import { anyOf } from './briefText'
import { numberWords } from './numbersIn'
import { consistsOf } from './wholly'

/** What is said to whoever designs, and not to whoever reads the page. A phrase is one only if such words explain all of it. */

const everywhere = (words: RegExp): RegExp => new RegExp(words.source, 'giu')

/** "A birthday card" says by its name what stands on it. */
export const greetingCard = anyOf(
  '(?:birthday|thank[ -]you|christmas|xmas|new year(?:’s)?|get[ -]well) (?:post)?cards?|(?:geburtstags|dankes|weihnachts|neujahrs|genesungs)(?:post)?karten?',
)

/** The kinds of design, and what a post is called. */
const kinds = [
  everywhere(greetingCard),
  ...briefRules.slice(0, -1).map(({ words }) => everywhere(words)),
  anyOf(
    'posts?|graphics?|(?:photo|picture) ?books?|fotobuch|anzeigen?|adverts?|ads?|beitrag|infographics?|infografik(?:en)?|collages?|invites?|announcements?|ankündigung(?:en)?|teasers?|trailers?|spots?|commercials?|\\p{L}*filme?s?|\\p{L}*videos?',
    'giu',
  ),
]

/** "Six slides", "4 App Store screenshots": the number belongs to what it counts. */
const counts = new RegExp(
  `(?<![\\p{L}\\d.,:])(?:\\d{1,3}|${numberWords})(?=[ -](?:\\p{L}+[ -]){0,3}(?:pages?|slides?|cards?|screens?|screenshots?|posts?|stories|scenes|formats?|sizes|versions?|posters?|flyers?|seiten?|folien|karten|szenen|formaten?|größen|seconds?|secs?|sekunden?|minutes?|minuten?)(?!\\p{L}))`,
  'giu',
)

const followed = [
  counts,
  anyOf('seconds?|secs?|sekunden?|minutes?|minuten?'),
  ...kinds,
  notesWords,
  // Sizes and shapes.
  /\d+(?:[.,]\d+)?\s?(?:mm|cm|m|in|inch(?:es)?|px|pixels?|zoll|″|")?\s?(?:x|×|by|mal)\s?\d+(?:[.,]\d+)?\s?(?:mm|cm|m|in|inch(?:es)?|px|pixels?|zoll|″|")?(?!\p{L})/giu,
  /(?<![\d:.,])\d{1,2} ?: ?(?:\d|16)(?![\d:])/g,
  anyOf(
    '(?:din[ -]?)?[abc][0-8]|din[ -]?lang|us letter|tabloid|landscape|portrait|square|upright|vertical|horizontal|wide(?:screen)?|quer(?:format)?|hoch(?:format|kant)|quadratisch\\p{L}*|(?:\\d+(?:[.,]\\d+)? ?mm )?(?:bleed|beschnitt|anschnitt)|(?:both|two)[ -]sides?|(?:double|two)[ -]sided|front and back|(?:beid|doppel)seitig\\p{L}*',
  ),
  /(?<![\p{L}\d])\d{1,3}[ -]?(?:s|sec|secs|seconds?|sek|sekunden?)(?![\p{L}\d])/giu,
  // Where it is shown.
  anyOf(
    'instagram|insta|tik ?tok|you ?tube|linked ?in|facebook|pinterest|twitter|whats ?app|social(?: media)?|(?:app|play) store|print(?:ed|ing)?|web(?:site)?|online|newsletters?|shop window|reels|feed|(?:mobile |smart)?phones?|tablets?|ipads?|handys?|druck|schaufenster|soziale medien',
  ),
  anyOf(
    '(?:big|large|bold|huge|große?) (?:type|headlines?|letters|titles?|schrift|überschrift)|that can be read from [^.,]{3,40}',
  ),
].map(everywhere)

const heard = anyOf(
  'voice(?:-?overs?)?|narrat\\p{L}+|speaker|spoken|music|soundtrack|sound effects?|sounds?|stimme|sprecher\\p{L}*|musik|geräusche?|background|hintergrund',
  'giu',
)

/** What the agent knows and can't do, or leaves as it is. */
const unfollowed = anyOf(
  '(?:white|negative|blank) space|weißraum|(?:sans[ -]?)?serifs?|serifen\\p{L}*|hand-?written|handschrift\\p{L}*|typeface|fonts?|typography|lettering|letterpress|type|schrift(?:art|en)?|borders?|frames?|rahmen|textures?|grain|gradients?|verlauf|photo(?:graph(?:s|y|ic)?)?s?|pictures?|images?|illustrat\\p{L}+|drawings?|icons?|fotos?|bild(?:er)?|illustrationen?|qr[ -]?codes?|logos?|board|paper|papier|foil|(?:one|a|an|eine?) (?:\\p{L}+ ){1,3}(?:each|per (?:page|card|slide|screen)|pro (?:seite|folie|karte))|each with (?:one|an?) (?:\\p{L}+ ?){1,3}|(?:two|three|few|zwei|drei|wenige) (?:colou?rs|farben)',
  'giu',
)

const designWords = anyOf(
  'looks?|looking|feels?|feeling|styles?|tones?|mood|vibes?|atmosphere|colou?rs?|colou?red|palettes?|shades?|formats?|sizes?|versions?|designs?|layouts?|captions?|pages?|text|wording|stil|ton|stimmung|wirkung|farben?|farbtöne|farbwelt|farblich|größe|gestaltung|gestalten|design|aussehen|aussehen|wirken|texte?|seiten?',
  'giu',
)

/** Words that say nothing by themselves. */
export const fillers = anyOf(
  "an?|the|in|on|with|without|and|or|but|of|for|to|as|at|by|from|into|it|its|it’s|it's|is|are|be|this|that|these|should|must|would|could|can|will|let’s|please|make|create|build|lay|out|produce|use|using|do|does|keep|give|want|need|like|love|looking|have|has|get|now|i|i’d|i'd|we|we’d|we'd|you|me|us|our|my|your|very|really|quite|rather|a bit|bit|little|lots?|more|less|not|no|don’t|don't|too|also|just|only|all|some|any|same|one|new|short|small|quick|long|simple|nice|good|great|beautiful|lovely|cool|pretty|friendly|confident|fresh|high[ -]quality|eye[ -]catching|folded|greeting|pitch|product|promo|store|series|set|hi|hello|hey|there|thanks|thank|eine?[nrms]?|der|die|das|den|dem|des|im|mit|ohne|und|oder|aber|von|für|zu[mr]?|als|an|auf|bei|aus|es|ist|sind|sein|soll|sollen|sollte|muss|kann|könnt|kannst|könntest|bitte|mach\\p{L}*|erstell\\p{L}*|entwirf|gestalte|bau\\p{L}*|nutze?|nimm|verwende?|halte?|gib|möchten?|brauchen?|hätten?|gern|gerne|jetzt|daraus|draus|ich|wir|du|ihr|mir|uns|unsere?[nrms]?|meine?[nrms]?|sehr|recht|ganz|etwas|ein bisschen|mehr|weniger|nicht|kein\\p{L}*|auch|nur|alles?|neue?[nrs]?|kurze?[nrs]?|kleine?[nrs]?|schöne?[nrs]?|schön|gute?[nrs]?|freundlich\\p{L}*|frisch\\p{L}*|hallo|moin|danke|dankeschön|vielen dank|dir|euch",
  'giu',
)

/** How a film's words are read: in a poster's brief music is what people come for. */
interface About {
  readonly isFilm: boolean
}

export type Heard = 'followed' | 'leftOut'

/** What becomes of a phrase that is said to the agent; nothing if it's for the page. */
export function instructionIn(text: string, { isFilm }: About): Heard | undefined {
  if (asking.test(text)) return 'followed'
  const done = [...followed, ...colorWordsIn, ...lookWords, ...(isFilm ? [heard] : [])]
  if (consistsOf(text, ...done, unfollowed, designWords, fillers)) {
    if (!consistsOf(text, ...done, designWords, fillers)) return 'leftOut'
    const isMeant = !consistsOf(text, fillers) || courtesy.test(text)
    return isMeant ? 'followed' : undefined
  }
  return toDesigner.test(text) ? 'leftOut' : undefined
}

export const hasKind = (text: string): boolean => kinds.some((words) => text.search(words) >= 0)

/** Where the last word for a kind of design stands in a text. */
export function kindIn(text: string): { readonly from: number; readonly to: number } | undefined {
  const found = kinds
    .flatMap((words) => [...text.matchAll(words)])
    .sort((a, b) => b.index + b[0].length - a.index - a[0].length || a.index - b.index)
  const [last] = found
  return last && { from: last.index, to: last.index + last[0].length }
}

export const filmWords = anyOf(
  '\\p{L}*films?|\\p{L}*filme?|\\p{L}*videos?|reels?|clips?|animations?|teasers?|trailers?|spots?|commercials?|\\d{1,3}[ -]?(?:s|sec|secs|seconds?|sek|sekunden?)|(?:ten|fifteen|twenty|thirty|zehn|fünfzehn|zwanzig|dreißig)[ -](?:seconds?|sekunden?)|voice-?overs?',
)

/** "Ask me what it is and who it is for" */
export const asking =
  /^(?:please |bitte )?(?:ask|help|tell|show|frage?t?|hilf|zeige?) (?:me|us|mir|mich|uns)(?!\p{L})/iu
const courtesy = anyOf('please|thanks?|thank you|hi|hello|hey|danke|dank|bitte|hallo|moin')

/** An order that those words don't explain wholly: it can't be followed, and is no text either. */
const things =
  '(?:colou?rs?|fonts?|typeface|letters|photos?|pictures?|images?|illustrations?|drawings?|background|headlines?|titles?|logos?|layout|design|look|feel|style|tone|poster|flyer|text|pages?|slides?|cards?|space|room|qr[ -]?code|border|icons?|stamp|it|target group|audience|farben?|schrift\\p{L}*|fotos?|bild(?:er)?|hintergrund|überschrift|titel|logo|gestaltung|stil|ton|plakat|platz|zielgruppe|es)'
const toDesigner = new RegExp(
  `^(?:(?:and|also|but|maybe|please|und|auch|bitte|vielleicht) )*(?:(?:make|use|add|include|put|keep|leave|draw|show|avoid|place|no|without|with|don[’']t (?:use|make|put|show|add)|can you|could you|i(?:[’']d| would)? (?:want|like|need)|we (?:want|would like)|mach\\p{L}*|nutze?|verwende?|nimm|setze?|füge?|lass\\p{L}*|zeige?|vermeide?|kannst du|kein\\p{L}*|ohne|mit|ich (?:möchte|hätte|will)|wir (?:möchten|hätten)) (?:[^.!?]{0,60} )?${things}(?!\\p{L})|(?:the |our |die |das |der |unsere? )?${things}(?:[^.!?]{0,40} )(?:should|must|could|needs? to|soll(?:te)?n?|muss|müssen|darf)(?!\\p{L})|(?:target group|target audience|audience|zielgruppe)(?!\\p{L})|(?:it|this|es) (?:should|must|soll(?:te)?|muss)(?!\\p{L}))`,
  'iu',
)

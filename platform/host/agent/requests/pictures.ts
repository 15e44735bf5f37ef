/*
 * Turns a sentence about pictures, or about a part that is to go, into an edit, and gives
 * undefined where the wording isn't explained. Which picture stands where is changed by functions
 * on the plan; tones are written to blocks of the open scene instead, and removing a logo touches
 * both. Those functions get the plan as it is when they run, while the place they work on was
 * found before, in the plan that was shown. A place is an index into the plan's pictures, and
 * index 0 is the main one.
 */
import { setupFacts } from 'configurations'
import { type Block, destroy, insertPart } from 'platform/engine-module/scene-form'
import { composePages } from '../../design/composePages'
import { anyOf } from '../../design/plan/brief/briefText'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf, otherDrawing, withOwnPictures } from '../../design/plan/look/drawings'
import { motifsIn } from '../../design/plan/planFromMessage'
import { pictureOf } from '../../design/scene/fills'
import { make } from '../../design/scene/make'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { thingsIn } from '../../design/things'
import { readParts } from './asked'
import type { Reader, Shown } from './Edit'
import { pageMeant, placeIn } from './pageMeant'
import { blocksMeant, isAll, layerMeant } from './parts'

/** Wishes about pictures, and about things that are to go from a page. */

const thing =
  '(?:pictures?|images?|photos?|motifs?|illustrations?|drawings?|ones?|bild(?:er)?|fotos?|motive?|eins|eines)'
/**
 * The lookarounds keep "one" from being found inside "none". Since search starts at the front
 * whatever lastIndex holds, the shared pattern with its g flag answers the same each time.
 */
const things = new RegExp(`(?<!\\p{L})${thing}(?!\\p{L})`, 'giu')
/**
 * Used twice: as words that may surround a picture word, and as the sign that a new picture is
 * wanted. That is why complaints such as "ugly" stand beside "another".
 */
const renewing = anyOf(
  "an?other|other|new|different|better|nicer|fresh|change|replace|swap|redo|redraw|regenerate|exchange|try|don’t|don't|like|ugly|boring|gef[äa]ll(?:t|en)|mir|uns|nicht|andere[nrs]?|neue[nrs]?|schönere[nrs]?|besseres|tausche|ersetze|am liebsten|instead|show|draw|zeige?|zeichne|is|as|background|als|hintergrund",
  'giu',
)
/**
 * Captures what is to be seen, without its article and up to the end: "a picture of a lemon" gives
 * "lemon". Subjects of more than 50 characters don't match.
 */
const showing = new RegExp(
  `(?<!\\p{L})(?:${thing} (?:(?:something|one|eins|etwas) )?(?:of|with|showing|von|mit)|(?:show|draw|zeige?|zeichne)|am liebsten) (?:(?:an?|the|some|eine?n?|den|das|die) )?(.{2,50})$`,
  'iu',
)

/** "Another picture", "a picture of a lemon", "I don’t like the second one" */
const newPicture: Reader = (asked, shown) => {
  const subject = showing.exec(asked)?.[1]
  // What stands before the subject, "a picture of a " in the example, so that words of the subject
  // are not read as a place or as unexplained words.
  const rest = subject ? asked.slice(0, asked.lastIndexOf(subject)) : asked
  // "Draw a boat" needs no picture word, as the verb says enough. Other sentences have to contain
  // one.
  if (!(subject && /^(?:show|draw|zeige?|zeichne)/i.test(rest)) && asked.search(things) < 0) return undefined
  const place = pictureIn(rest, shown)
  const counted = anyOf(
    'first|second|third|fourth|last|on|of|slide|card|page|\\d|erste[sn]?|zweite[sn]?|dritte[sn]?|letzte[sn]?|seite|folie|karte|auf|von',
    'giu',
  )
  // Without a subject there must be a word of renewal, so the mere mention of "the second picture"
  // asks for nothing new.
  if (!isAll(rest, renewing, things, counted) || (!subject && rest.search(renewing) < 0)) return undefined
  const [motif] = subject ? motifsIn(subject) : []
  if (subject && !motif)
    return {
      said: {
        en: `I can’t draw ${subject}. Send me a picture of it, and it takes this place.`,
        de: `Das kann ich nicht zeichnen: ${subject}. Schick mir ein Bild davon, und es kommt an diese Stelle.`,
      },
    }
  // The highest index on any page. The 0 covers a design that shows none, where Math.max would
  // give -Infinity. Indexes count from 0, so pictures 0 and 3 make it 3, and most + 1 is the 4
  // that are needed to reach the last.
  const most = Math.max(0, ...picturesShown(shown.plan).flat())
  return {
    picture: place,
    // A missing motif is passed on as undefined when just "another" picture is wanted. The
    // background flag is spread last, so it wins over what the plan held.
    plan: (before) => ({
      ...otherDrawing(withOwnPictures(before, most + 1), place, motif),
      ...(/background|hintergrund/i.test(asked) && groundFor(before)),
    }),
    redraws: () => [place],
    failed: { en: 'I found no picture to change.', de: 'Ich habe kein Bild gefunden.' },
  }
}

/** Setups whose pages have the picture where it is. */
const placed: readonly DesignPlan['setup'][] = ['store-listing', 'product-mockup', 'photo-editor']
/**
 * An empty object adds nothing when spread, so film and the setups above keep the background
 * setting they had.
 */
const groundFor = ({ setup }: DesignPlan): Pick<DesignPlan, 'hasPictureGround'> =>
  setupFacts[setup].kind === 'film' || placed.includes(setup) ? {} : { hasPictureGround: true }

/** Which pictures stand on each page. */
const picturesShown = (plan: DesignPlan): readonly (readonly number[])[] =>
  composePages(plan).map(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? [block.picture] : [])),
  )

/** The picture that is counted, or that of a page that is named; else the first that the agent drew. */
function pictureIn(said: string, shown: Shown): number {
  const { plan } = shown
  const last = Math.max(0, plan.pictures.length - 1)
  const words = said.split(' ')
  // Three words are tried before two, at each start, so a longer phrase wins over a shorter one
  // further ahead. The first hit decides.
  for (const count of [3, 2])
    for (const start of words.keys()) {
      const part = words.slice(start, start + count).join(' ')
      const place = placeIn(part, thing)
      // A negative place means the last picture, and one too high is cut down: of three pictures,
      // place 3 becomes 2.
      if (place !== undefined && new RegExp(thing, 'iu').test(part)) return place < 0 ? last : Math.min(place, last)
      // The space put in front lets a page word match at the very start of the part as well.
      const page = / (?:page|slide|card|folie|seite|karte)|(?:page|slide|card|folie|seite|karte) \d/i.test(` ${part}`)
        ? pageMeant(part, shown)
        : undefined
      if (page !== undefined) return picturesShown(plan)[page]?.[0] ?? 0
    }
  // Blocks may carry indexes beyond the number of files, which wrap round: with two files, 3
  // counts as 1. Math.max keeps the divisor from being 0, which would give NaN.
  const all = picturesShown(plan)
    .flat()
    .map((index) => index % Math.max(1, plan.pictures.length))
  // The person's own go only where there is no other.
  return all.find((index) => !plan.ownPictures?.includes(plan.pictures[index])) ?? all[0] ?? 0
}

/**
 * The capture is lazy, so "use the boat as the background" leaves just "the boat".
 */
const taking =
  /^(?:take|use|choose|pick|i prefer|i like|go with|nimm|wähle) (.+?)(?: as (?:the )?(?:picture|background)| als bild)?$/iu

/** "Take the second picture", "use the boat", "the other one": one of those that were drawn for the design. */
const chosenPicture: Reader = (asked, shown) => {
  const { plan } = shown
  const said =
    taking.exec(asked)?.[1] ??
    (/^(?:the other(?: one)?|(?:das|die|den) andere[ns]?)$/iu.test(asked) ? 'the other' : undefined)
  if (!said) return undefined
  const place = placeIn(said, thing)
  const seen = new Set(picturesShown(plan).flat())
  // Motifs are looked up only for up to three words made of letters; longer sentences that happen
  // to mention a thing are not taken for a choice.
  const motifs: readonly string[] =
    isAll(said, anyOf('\\p{L}+', 'giu')) && said.split(' ').length < 4 ? thingsIn(said) : []
  // "The other" goes first and means a picture with a file that no page shows: with 0 on show,
  // that is 1. "Another" is kept out, as it asks for a new one. Then a counted place holds, and
  // last the motif.
  const at =
    /other|andere/i.test(said) && !/an?other/i.test(said)
      ? plan.pictures.findIndex((file, index) => !!file && !seen.has(index))
      : place !== undefined
        ? place < 0
          ? plan.pictures.length - 1
          : place
        : plan.pictures.findIndex((file, index) => !!file && motifs.includes(drawingOf(plan, index).motif))
  if (at < 0 || !plan.pictures[at]) return undefined
  return {
    // The main picture can't be exchanged with itself, so the same plan comes back unchanged; the
    // message below is worded for this case.
    plan: (before) => (at === 0 ? before : exchanged(before, 0, at)),
    failed: { en: 'That one is the main picture already.', de: 'Das ist schon das Hauptbild.' },
  }
}

/** What they show goes along, for when they are drawn in other colours. */
function exchanged(plan: DesignPlan, one: number, other: number): DesignPlan {
  // Both values are read from the untouched list, so neither is lost: a, b, c with 0 and 2 becomes
  // c, b, a. An index beyond the end makes with throw a RangeError.
  const swapped = <Item>(items: readonly Item[]) => items.with(one, items[other]).with(other, items[one])
  // Worked out for each picture before the swap, because drawingOf goes by the index and would
  // answer for the wrong file afterwards.
  const drawings = plan.pictures.map((_, picture) => drawingOf(plan, picture))
  return { ...plan, pictures: swapped(plan.pictures), drawings: swapped(drawings) }
}

const removing =
  /^(?:(?:remove|delete|drop|hide|lose|take (?:out|away|off)|get rid of|without|no|entferne?|lösche?|ohne|kein(?:e[nr]?)?|ganz ohne|lieber ganz ohne|dann lieber ganz ohne) (.+?)|(.+?) (?:weg|raus|entfernen|löschen|weglassen))$/iu

/** "Remove the logo", "without the circle" */
const partGone: Reader = (asked) => {
  const match = removing.exec(asked)
  // Only one group is filled: the first when the verb leads, the second when it ends the sentence,
  // as in "das Logo weg".
  const said = match?.[1] ?? match?.[2]
  const isMeant = said ? layerMeant(said) : undefined
  if (!isMeant) return undefined
  return {
    // What the plan holds would come back with the next format.
    plan: (plan) => (/^(?:the |our |das |unser )?logo$/i.test(said!) ? { ...plan, logo: undefined } : plan),
    scene: (open) => {
      for (const { block } of blocksMeant(open, isMeant)) destroy(open.blocks, block)
    },
    failed: {
      en: `I found no ${said!.replace(/^the /i, '')} on it.`,
      de: `Das habe ich darauf nicht gefunden: ${said}.`,
    },
  }
}

/**
 * Each name is also the end of a property of the adjustments effect, so a new tone has to exist
 * there under the same name.
 */
type Tone = 'exposure' | 'saturation' | 'contrast' | 'temperature' | 'sharpness'

/**
 * The first row that matches counts. Complaints are turned round: "too bright" lowers the exposure
 * by 0.4, "too dark" raises it by 0.22.
 */
const tones: readonly (readonly [words: RegExp, tone: Tone, step: number])[] = (
  [
    ['black[ -]and[ -]white|b ?& ?w|monochrome|schwarz[ -]?wei(?:ß|ss)', 'saturation', -1],
    ['darker|too (?:bright|light|pale)|dunkler|zu hell', 'exposure', -0.4],
    ['lighter|brighter|(?:too|so) dark|heller|(?:zu|so) dunkel', 'exposure', 0.22],
    ['less colou?rful|paler|softer|muted|zu bunt|blasser|weniger bunt', 'saturation', -0.45],
    ['more colou?rful|vivid|more vibrant|kräftiger|bunter', 'saturation', 0.35],
    ['(?:more|higher) contrast|punchier|mehr kontrast|kontrastreicher', 'contrast', 0.25],
    ['warmer|wärmer', 'temperature', 0.25],
    ['cooler|colder|kühler|kälter', 'temperature', -0.25],
    ['sharper|schärfer', 'sharpness', 0.5],
  ] as const
).map(([words, tone, step]) => [anyOf(words, 'giu'), tone, step])

/**
 * Narrower than the picture words above: "one" or "motif" alone doesn't tell that a tone is meant
 * for pictures.
 */
const pictureWords = anyOf('pictures?|images?|photos?|illustrations?|bild(?:er)?|fotos?', 'giu')

/** How light, strong or warm pictures are: adjustments that the person finds in the editor. */
export const tone: Reader = (asked, { plan }) => {
  // In a photo setup "warmer" is enough; elsewhere a picture has to be mentioned, since the
  // colours of the design could be meant.
  const found = tones.find(([words]) => asked.search(words) >= 0)
  const isPhoto = setupFacts[plan.setup].kind === 'photo'
  if (!found || (!isPhoto && asked.search(pictureWords) < 0)) return undefined
  const [words, name, step] = found
  if (!isAll(asked, words, pictureWords, anyOf('look|looks|mache?n?|aus|sieht|bisschen', 'giu'))) return undefined
  return {
    // The page itself is looked at too, as it may carry a picture of its own. A block named Logo
    // keeps its colours.
    scene: (open) => {
      for (const page of pagesIn(open))
        for (const block of [page, ...contentsOf(open, page)])
          if (block.values.name !== 'Logo' && pictureOf(open, block)) adjust(open, block, name, step)
    },
    failed: { en: 'I found no picture on it.', de: 'Ich habe kein Bild darauf gefunden.' },
  }
}

/** Whether a message wants nothing but a picture in other tones: "make it warmer and brighter". */
export const isAboutTones = (message: string): boolean => {
  // Each part has to be explained by a single row. One part left over, or none found at all, makes
  // the answer false.
  const { found, other } = readParts(message, (asked) =>
    tones.find(([words]) => asked.search(words) >= 0 && isAll(asked, words, pictureWords)),
  )
  return found.length > 0 && other.length === 0
}

function adjust({ blocks }: OpenScene, block: Block, name: Tone, step: number): void {
  // An adjustments effect that is there already is used again, so steps add up and its other tones
  // stay. Three times "darker" from 0 gives -0.4, -0.8 and then -1 rather than -1.2, as the value
  // is held between -1 and 1.
  const field = `effect/adjustments/${name}` as const
  let effect = block.values.effects
    .map((id) => blocks.get(id))
    .find((part): part is Block => part?.type.name === 'effect/adjustments')
  if (!effect) {
    effect = make(blocks, 'effect/adjustments')
    insertPart(blocks, block, 'effects', effect, 0)
  }
  blocks.write(effect, field, Math.min(1, Math.max(-1, effect.values[field] + step)))
}

/**
 * The reader for tones isn't among these and has to be called by itself.
 */
export const pictureReaders: readonly Reader[] = [partGone, newPicture, chosenPicture]

/*
 * Reads wishes about pictures and removable parts out of a message. A reader matches patterns in
 * `asked`, works out from the current plan what is meant, and returns wishes, or an empty list if
 * the words are not for it. A wish holds the span of words it used, sentences for success and
 * failure in two languages, and a `plan` function that is applied later to the plan it is given;
 * several of these return that plan unchanged when there is nothing to change. `removed` also
 * edits the open scene. Pictures are counted from 0, and the one at 0 is the main one, so choosing
 * a picture means exchanging it with that place.
 */
import { setupFacts } from 'configurations'
import { destroy } from 'platform/engine-module/scene-form'
import { composePages } from '../../design/composePages'
import { anyOf } from '../../design/plan/brief/briefText'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf, drawnPictures, otherDrawing, withOwnPictures } from '../../design/plan/look/drawings'
import { motifsIn } from '../../design/plan/planFromMessage'
import { contentsOf, pagesIn } from '../../design/scene/OpenScene'
import { thingsIn } from '../../design/things'
import {
  clauseAround,
  clausesOf,
  isMeant,
  ordinalIn,
  ordinalWords,
  pageWords,
  placeNamed,
  type Reader,
  type Wish,
} from './Wish'
import { removing } from './words'

/** Wishes about pictures and the smaller things on a page. */

const thing = '(?:pictures?|images?|photos?|motifs?|illustrations?|drawings?|ones?|bild(?:er)?|fotos?|motive?)'
/**
 * Covers a wish for another picture ("a different beach photo"), a verb of change, a complaint
 * ("the picture is too dark") and dislike. Word edges are written as lookarounds for `\p{L}`
 * because `\b` knows ASCII letters only and would misjudge words such as "ändere".
 */
const another = new RegExp(
  `(?<!\\p{L})(?:(?:an)?other|new|different|better|nicer|fresh|more|andere[nrs]?|neue[nrs]?|schönere[nrs]?|besseres) (?:\\p{L}{1,20} )?${thing}(?!\\p{L})|(?:change|replace|swap|redo|redraw|regenerate|exchange|ändere|tausche|ersetze) (?:the |that |this |das |dieses )?(?:\\p{L}{1,12} )?${thing}(?!\\p{L})|${thing} (?:is|are|looks?) (?:too|not|ugly|bad|boring|wrong)|(?:don’t|don't|do not|didn’t|didn't|hate) (?:really )?(?:like )?(?:the |that |this |your )?(?:\\p{L}{1,12} )?${thing}|${thing} gefällt (?:mir|uns) nicht|noch (?:eins|eines|ein anderes)(?!\\p{L})`,
  'iu',
)
/**
 * Group 1 is what the picture should show, 2 to 60 characters up to the next punctuation mark or
 * line break. "A picture of a red barn, please" gives "a red barn".
 */
const ofSomething = new RegExp(
  `(?<!\\p{L})${thing} (?:(?:for|to) )?(?:(?:something|one|eins|eines|etwas) )?(?:of|with|showing|von|mit|(?:for|to|by|durch|gegen) (?:an?|eine?n?)) ([^.,;!?\\n]{2,60})`,
  'iu',
)
const taking = anyOf('take|use|choose|pick|prefer|like|go with|nimm|nehmen|lieber|gefällt|wähle')

/** The picture that a clause names, or that of the page that it names; else the first that the agent drew. */
function pictureMeant(plan: DesignPlan, clause: string): number | undefined {
  // A picture named by its position wins over a page. A negative position stands for the last
  // picture, and one that is too high is held to the last: "the fifth picture" of three gives
  // index 2.
  const place = placeNamed(clause, thing)
  const last = Math.max(0, plan.pictures.length - 1)
  if (place !== undefined) return place < 0 ? last : Math.min(place, last)
  const page = placeNamed(clause)
  // `at` counts a negative page from the end. A page that doesn't exist or has no picture gives
  // undefined, which callers must handle.
  if (page !== undefined) return picturesShown(plan).at(page)?.[0]
  // Blocks may carry a number beyond the end of the list, so it is wrapped: with three pictures,
  // number 4 becomes 1. `Math.max` keeps the remainder from being taken by zero.
  const shown = picturesShown(plan)
    .flat()
    .map((index) => index % Math.max(1, plan.pictures.length))
  // The person's own go only where there is no other.
  return shown.find((index) => !plan.ownPictures?.includes(plan.pictures[index])) ?? shown[0] ?? 0
}

/** Which pictures stand on each page. */
const picturesShown = (plan: DesignPlan): readonly (readonly number[])[] =>
  composePages(plan).map(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? [block.picture] : [])),
  )

/** "It’s lemons, not oranges" */
const notThat =
  /(?<!\p{L})(?:it[’']?s|it is|they[’']?re|they are|should be|es sind|das sind) (\p{L}+),? (?:not|instead of|statt|keine|nicht) \p{L}+/iu

/** "Show a forest", "a beach in the picture" */
const toBeSeen =
  /(?:(?<!\p{L})(?:show|draw|zeig\p{L}*|zeichne) (?:us |me )?(?:an? |the |some |eine?n? |den |das |die )?|(?<!\p{L})(?=\p{L}+ (?:in|on) (?:the |our )?(?:picture|image|photo|drawing)|\p{L}+ (?:im|auf dem) bild))(\p{L}+)/iu

/**
 * A correction ("it’s lemons, not oranges") is tried before a plain request to show something. In
 * both patterns group 1 is the wanted thing, here "lemons". If no motif is known for that word,
 * there is no wish and the words stay free for later readers.
 */
const rightThing: Reader = ({ asked, plan }) => {
  const match = notThat.exec(asked) ?? toBeSeen.exec(asked)
  const [motif] = match ? thingsIn(match[1]) : []
  // The empty clause leaves out any position or page in the sentence, so the choice falls to the
  // default picture.
  const place = pictureMeant(plan, '')
  if (!match || !motif || place === undefined) return []
  return [
    {
      from: match.index,
      to: match.index + match[0].length,
      picture: place,
      // The place was settled when the message was read, but the drawing is exchanged in the plan
      // that is handed in later.
      plan: (before) => otherDrawing(before, place, motif),
      redraws: () => [place],
      done: { en: `There is another picture now: ${match[1]}.`, de: `Es gibt jetzt ein anderes Bild: ${match[1]}.` },
      failed: { en: 'I found no picture to change.', de: 'Ich habe kein Bild gefunden.' },
    },
  ]
}

const newPicture: Reader = ({ asked, plan }) => {
  const match = another.exec(asked) ?? ofSomething.exec(asked)
  // Words that follow a wish to remove are left alone. `removed` asks for the same test to
  // succeed.
  if (!match || removing.test(asked.slice(0, match.index))) return []
  const { from, text: clause } = clauseAround(asked, match.index)
  const place = pictureMeant(plan, clause)
  // "The second one is too dark": what is wrong with it is no other wish.
  const end = / (?:is|are|looks?) \p{L}+$/iu.test(match[0]) ? from + clause.length : match.index + match[0].length
  // The highest picture number on the pages, or 0 if there is none. Numbers start at 0, so `most +
  // 1` is the count needed to cover them all: a highest number of 3 means 4 pictures.
  const most = Math.max(0, ...picturesShown(plan).flat())
  // The subject may come right after the end of the clause, as in "another picture, with a
  // lighthouse". The pattern is anchored there, so words further on are not taken.
  const next = /^[,;]? ?(?:with|of|showing|mit|von) (?:an? |the |some |eine[mnr]? )?([^.,;!?\n█]{2,60})/iu.exec(
    asked.slice(from + clause.length),
  )
  // A subject inside the clause goes before one that follows it.
  const subject = (ofSomething.exec(clause) ?? next)?.[1]?.trim()
  const [motif] = subject ? motifsIn(subject) : []
  // True when a subject was named but no motif fits it. The picture is changed all the same, and
  // the answer then says that this subject can’t be drawn and asks for a picture of it.
  const drawn = subject && !motif
  // The span must cover the subject too, or its words would be left over for later readers. In
  // "another picture of a cat" the match ends at 15, the subject "a cat" starts at 19 and is 5
  // long, so `to` is 24.
  return [
    {
      from: match.index,
      to: Math.max(end, subject ? asked.indexOf(subject, match.index) + subject.length : 0),
      picture: place,
      // Without a place the plan stays as it is, and `redraws` names nothing.
      plan: (before) => (place === undefined ? before : otherDrawing(withOwnPictures(before, most + 1), place, motif)),
      redraws: () => (place === undefined ? [] : [place]),
      done: drawn
        ? {
            en: `There is another picture now, though I can’t draw ${subject}. Send me a picture of it, and it takes this place.`,
            de: `Es gibt ein anderes Bild, aber das kann ich nicht zeichnen: ${subject}. Schick mir ein Bild davon, und es kommt an diese Stelle.`,
          }
        : { en: 'There is another picture now.', de: 'Es gibt jetzt ein anderes Bild.' },
      failed: { en: 'I found no picture to change.', de: 'Ich habe kein Bild gefunden.' },
    },
  ]
}

/**
 * Shared by the branches of the pattern below. That pattern passes over "the background of the
 * picture", which speaks about a part of the picture and not about using it as the background.
 */
const ground = '(?:background|backdrop|hintergrund)'
/** "Make the background a photo", "the picture as the background" */
const asGround = new RegExp(
  `(?<!\\p{L})${ground} (?!of|von|des|der)(?:\\p{L}+ ){0,4}${thing}(?!\\p{L})|(?<!\\p{L})(?:${thing} (?:\\p{L}+ ){0,2}(?:as|for|in|behind|als|im|in den|auf den) (?:(?:the|a|my|whole|full) ){0,2}${ground}|${ground}${thing})(?!\\p{L})`,
  'iu',
)

/** Setups whose pages have the picture where it is. */
const placedPictures: readonly DesignPlan['setup'][] = ['store-listing', 'product-mockup', 'photo-editor']

const pictureGround: Reader = ({ asked, plan }) => {
  const match = asGround.exec(asked)
  // "Change the background to another picture" asks for a new picture, so it is left for
  // `newPicture`, which stands later in the list.
  if (!match || another.test(match[0]) || removing.test(asked.slice(0, match.index))) return []
  const subject = ofSomething.exec(clauseAround(asked, match.index).text)?.[1]
  const [motif] = subject ? motifsIn(subject) : []
  // The background is the picture at 0, so that one decides whether the person's own picture is
  // used. If it is not and the person said "photo", the answer adds that the agent can only draw.
  const isOwn = !!plan.ownPictures?.includes(plan.pictures[0])
  const isDrawn = !isOwn && /photo|foto/i.test(match[0])
  return [
    {
      from: match.index,
      to: match.index + match[0].length + (subject ? subject.length + 4 : 0),
      // A named motif first replaces the drawing at 0, then the ground is switched on. Films and
      // the setups in `placedPictures` come back unchanged.
      plan: (before) => {
        if (setupFacts[before.setup].kind === 'film' || placedPictures.includes(before.setup)) return before
        return { ...(motif ? otherDrawing(before, 0, motif) : before), hasPictureGround: true }
      },
      // Nothing is redrawn if the plan has no picture ground, as with the setups that were
      // refused, or if the picture is the person's own.
      redraws: (next) => (next.hasPictureGround && !isOwn ? [0] : []),
      done: {
        en: `The picture fills the page now, and the words stand on a card over it.${isDrawn ? ' I can only draw: send me a photo, and it takes its place.' : ''}`,
        de: `Das Bild füllt jetzt die Seite, und die Worte stehen auf einer Karte darüber.${isDrawn ? ' Ich kann nur zeichnen: Schick mir ein Foto, und es kommt an seine Stelle.' : ''}`,
      },
      failed: {
        en: 'In this kind of design the picture has a place of its own.',
        de: 'In dieser Art von Design hat das Bild seinen eigenen Platz.',
      },
    },
  ]
}

/**
 * Has to stand at the end of a clause. "The other picture" doesn't match here, but it does match
 * `another`.
 */
const theOther = /(?:^|[ ,])(?:the other(?: one)?|(?:das|die|den) andere[ns]?)$/iu

/** "No, the other one": of the pictures that were drawn, one that can't be seen now. */
const otherPicture: Reader = ({ asked, plan }) =>
  clausesOf(asked).flatMap(({ from, text }): Wish[] => {
    if (!theOther.test(text.trim())) return []
    const shown = new Set(picturesShown(plan).flat())
    // Takes the first place that holds a file and is not on any page. With pictures 0, 1 and 2 and
    // pages showing 0 and 1, that is 2. Empty places are skipped, and -1 means there is no spare
    // picture.
    const other = plan.pictures.findIndex((file, index) => !!file && !shown.has(index))
    if (other < 0) return []
    return [
      {
        from,
        to: from + text.length,
        plan: (before) => withFirst(before, other),
        done: { en: 'The other picture stands there now.', de: 'Dort steht jetzt das andere Bild.' },
        failed: { en: 'I have no other picture for it.', de: 'Ein anderes Bild habe ich dafür nicht.' },
      },
    ]
  })

/** "Use the sailing boat as the picture" */
const takenThing = new RegExp(
  `(?<!\\p{L})(?:use|take|choose|pick|prefer|go with|nimm|wähle) (?:the |das |den |die )((?:\\p{L}+ )?\\p{L}+?)(?: (?:(?:as|for|in|als|im) (?:the |our |das )?)?${thing})?(?: please| bitte)?(?=[,.;!?\\n]|$| (?:and|und) )`,
  'iu',
)

/** One of the pictures that were drawn for the design, by what it shows. */
const shownThing: Reader = ({ asked, plan }) => {
  const match = takenThing.exec(asked)
  const things: readonly string[] = match ? thingsIn(match[1]) : []
  // Without a match `things` is empty, so nothing is found and `place` is -1. Places without a
  // file don't count, even if a motif is noted for them.
  const place = plan.pictures.findIndex((file, index) => !!file && things.includes(drawingOf(plan, index).motif))
  if (!match || place < 0) return []
  return [
    {
      from: match.index,
      to: match.index + match[0].length,
      // The picture at 0 is the main one already, so the plan stays as it is, which fits the
      // `failed` sentence.
      plan: (before) => (place === 0 ? before : withFirst(before, place)),
      done: { en: `The picture shows the ${match[1]} now.`, de: `Auf dem Bild ist jetzt: ${match[1]}.` },
      failed: { en: `The picture shows the ${match[1]} already.`, de: `Auf dem Bild ist schon: ${match[1]}.` },
    },
  ]
}

/** "Take the second picture": one of those that were drawn for the design. */
const chosenPicture: Reader = ({ asked, plan }) => {
  // `matchAll` throws without the g flag, so the pattern is built again with it. The clause around
  // the first verb of choosing is the one that counts.
  const clause = [...asked.matchAll(new RegExp(taking, 'giu'))].map(({ index }) => clauseAround(asked, index))[0]
  const place = clause && (placeNamed(clause.text, thing) ?? undefined)
  // The clause must name a position, and must neither ask for another picture nor hold a negation:
  // "don’t take the second picture" is no choice.
  if (
    !clause ||
    place === undefined ||
    another.test(clause.text) ||
    /(?:n’t|n't|not|nicht)(?!\p{L})/iu.test(clause.text)
  )
    return []
  // A negative place means the last picture. The answers add 1, so index 1 is told as "Picture 2".
  const at = place < 0 ? plan.pictures.length - 1 : place
  const chosen = plan.pictures[at]
  return [
    {
      from: clause.from,
      to: clause.from + clause.text.length,
      // A place that holds no picture leaves the plan as it is, and the `failed` sentence says
      // there is none.
      plan: (before) => (chosen ? withFirst(before, at) : before),
      done: { en: `Picture ${at + 1} is the main one now.`, de: `Bild ${at + 1} steht jetzt vorn.` },
      failed: chosen
        ? { en: `Picture ${at + 1} is the main one already.`, de: `Bild ${at + 1} steht schon vorn.` }
        : { en: `There is no picture ${at + 1}.`, de: `Bild ${at + 1} gibt es nicht.` },
    },
  ]
}

/**
 * An exchange, not a move to the front: with place 2, [a, b, c] becomes [c, b, a], and b keeps its
 * place.
 */
const withFirst = (plan: DesignPlan, place: number): DesignPlan => exchanged(plan, 0, place)

/** What they show goes along, for when they are drawn in other colours. */
function exchanged(plan: DesignPlan, one: number, other: number): DesignPlan {
  // `with` copies the list, and both values are read from the untouched `items`, so no value is
  // lost halfway. It throws a RangeError for an index outside the list, so both places must exist.
  const swapped = <Item>(items: readonly Item[]) => items.with(one, items[other]).with(other, items[one])
  // Filled in for all pictures, so that this list is as long as `pictures` and the same two
  // indexes are valid in both.
  const drawings = plan.pictures.map((_, picture) => drawingOf(plan, picture))
  return { ...plan, pictures: swapped(plan.pictures), drawings: swapped(drawings) }
}

const swapping = /(?<!\p{L})(?:swap|switch|exchange|(?:ver)?tausch\p{L}*)(?!\p{L})[^.;!?\n]*/iu

/** "Swap the pictures of cards 2 and 4" */
const swappedPictures: Reader = ({ asked, plan }) => {
  const match = swapping.exec(asked)
  // Without a word for a picture, the swap is about something else and is left to other readers.
  if (!match || !new RegExp(`(?<!\\p{L})${thing}(?!\\p{L})`, 'iu').test(match[0])) return []
  const [said] = match
  // Digits are counted from 1 by people and from 0 here, so "2 and 4" gives 1 and 3.
  const places = [...said.matchAll(anyOf(`\\d{1,2}|${ordinalWords}`, 'giu'))].map(([place]) =>
    /\d/.test(place) ? Number(place) - 1 : (ordinalIn(place) ?? 0),
  )
  // An exchange needs exactly two places; with one or three it is not clear what is meant.
  if (places.length !== 2) return []
  const onPages = picturesShown(plan)
  const isOfPages = new RegExp(`(?<!\\p{L})${pageWords}(?!\\p{L})`, 'iu').test(said)
  // With a word for pages, the numbers mean pages, and the first picture on each is taken.
  // Otherwise they are picture numbers themselves.
  const [one, other] = places.map((place) => (isOfPages ? onPages.at(place)?.[0] : place))
  return [
    {
      from: match.index,
      to: match.index + said.length,
      plan: (before) => {
        // The list is prepared for as many pictures as the pages refer to before the two places
        // are looked up in it.
        const own = withOwnPictures(before, Math.max(0, ...onPages.flat()) + 1)
        // An empty place counts as no picture. This check also guards the `!` below and the
        // indexes given to `exchanged`.
        const isThere = [one, other].every((place) => place !== undefined && own.pictures.at(place))
        return isThere ? exchanged(own, one!, other!) : before
      },
      done: { en: 'Those two pictures have changed places.', de: 'Die beiden Bilder haben die Plätze getauscht.' },
      failed: { en: 'I found no two pictures there.', de: 'Dort habe ich keine zwei Bilder gefunden.' },
    },
  ]
}

/** What may be taken off a page, by what people call it. */
const removable: readonly (readonly [words: string, names: readonly string[]])[] = [
  ['logos?', ['Logo']],
  ['kickers?|line above(?: the \\p{L}+)?|oberzeile|dachzeile', ['Kicker']],
  ['subtitles?|sublines?|details?|descriptions?|untertitel|unterzeile', ['Detail', 'subtitle']],
  ['facts|angaben', ['Facts']],
  ['circles?|dots?|suns?|accents?|shapes?|kreise?|punkte?|sonne|formen', ['Sun', 'Accent', 'Mark']],
  ['lines?|linien?', ['Line']],
  ['numbers?|nummern?|zahlen', ['Number']],
  ['pictures?|images?|photos?|bild(?:er)?|fotos?', ['Picture', 'Background']],
  ['music|soundtrack|musik', ['Music']],
  ['voice(?:-?over)?|stimme', ['Voice']],
]

/**
 * A row of the table gives at most one wish, for the first of its words in the message, and only
 * if a wish to remove stands before it.
 */
const removed: Reader = ({ asked }) =>
  removable.flatMap(([words, names]): Wish[] => {
    const match = anyOf(words).exec(asked)
    if (!match || !removing.test(asked.slice(0, match.index))) return []
    const clause = clauseAround(asked, match.index).text
    const [said] = match
    return [
      {
        from: match.index,
        to: match.index + said.length,
        // What the plan holds would come back with the next format.
        plan: (plan) => (names[0] === 'Logo' && placeNamed(clause) === undefined ? { ...plan, logo: undefined } : plan),
        // Works on the scene itself, on the meant pages alone, and returns whether anything was
        // found to remove.
        edit: (open) => {
          const pages = pagesIn(open)
          const meant = pages
            .filter((_, index) => isMeant(clause, index, pages.length))
            .flatMap((page) => contentsOf(open, page))
            .filter(({ values }) => names.includes(values.name))
          // The blocks were collected in full before this loop, so destroying them doesn't disturb
          // the lists they came from.
          for (const block of meant) destroy(open.blocks, block)
          return meant.length > 0
        },
        done: { en: `I removed the ${said.toLowerCase()}.`, de: `Entfernt: ${said}.` },
        failed: { en: `I found no ${said.toLowerCase()} to remove.`, de: `Das habe ich nicht gefunden: ${said}.` },
      },
    ]
  })

/** "No snow" */
const unwanted: Reader = ({ asked, plan }) =>
  [...asked.matchAll(/(?<!\p{L})(?:no|without|ohne|keine?n?) (?:the |den |das |die )?(\p{L}{3,})/giu)].flatMap(
    (match): Wish[] => {
      // Here `thing` is the unwanted word from the message and hides the pattern of the same name
      // above.
      const [said, thing] = match
      const motifs = motifsIn(thing)
      if (motifs.length === 0) return []
      // The first drawn picture that shows one of the unwanted motifs. If there is none, the plan
      // stays as it is and the answer says that the thing isn't on it.
      const place = drawnPictures(plan).find((picture) => motifs.includes(drawingOf(plan, picture).motif))
      return [
        {
          from: match.index,
          to: match.index + said.length,
          picture: place,
          // Called without a motif, since the message says what should go and not what should
          // come.
          plan: (before) => (place === undefined ? before : otherDrawing(before, place)),
          redraws: () => (place === undefined ? [] : [place]),
          done: { en: `Another picture, without ${thing}.`, de: `Ein anderes Bild, ohne ${thing}.` },
          failed: { en: `There is no ${thing} on it.`, de: `Darauf ist nichts zu sehen von: ${thing}.` },
        },
      ]
    },
  )

/**
 * The order matters, because words used by one reader are blanked for the next. "Swap the pictures
 * of cards 2 and 4" also matches `another`, so `swappedPictures` must come before `newPicture`.
 */
export const pictureReaders: readonly Reader[] = [
  rightThing,
  otherPicture,
  chosenPicture,
  shownThing,
  pictureGround,
  swappedPictures,
  newPicture,
  removed,
  unwanted,
]

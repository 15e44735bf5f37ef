import { composePages } from '../../design/composePages'
import { type Motif, thingsIn } from '../../design/motifs'
import { isPlaced, type Ledger, readLedger, toldIn } from '../../design/plan/brief/ledger'
import { countOf, numberFrom } from '../../design/plan/brief/numbersIn'
import { sentencesOf } from '../../design/plan/brief/phrases'
import { doubtfulIn } from '../../design/plan/brief/reading/doubtfulIn'
import {
  formats,
  hasKind,
  kinds,
  largeWords,
  says,
  serifs,
  sides,
  sounds,
  unprintable,
  withoutPictures,
} from '../../design/plan/brief/vocabulary'
import { consistsOf, isSpoken } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { pagesWanted } from '../../design/plan/format/planPages'
import { colorsWished } from '../../design/plan/look/colorsWished'
import { drawingOf } from '../../design/plan/look/drawings'
import { themeIn } from '../../design/plan/look/themes'
import { pleasantries } from '../requests/answer'
import { partsOf } from '../requests/clauses'
import { speechIn } from '../requests/tell'
import { fillers, vague, wherever } from '../requests/vocabulary'

const severalSheets = countOf('posters|flyers|signs|plakate|schilder')
/** More of them than these are copies. */
const mostSheets = 5

/** What the brief asked for and didn't get: each phrase that is on no page and was not followed. */
export function shortfall(brief: string, plan: DesignPlan): string {
  const { setup, pages, texts } = plan
  const ledger = readLedger(brief)
  const wanted = pagesWanted(toldIn(ledger), setup) ?? 0
  const sheets = pages.length === 1 ? numberFrom(severalSheets.exec(brief)?.[1] ?? 'one') : 1
  const { say, quoted, list } = speechIn(texts.language)
  const blocks = composePages(plan).flatMap((page) => page.blocks)
  const drawn = blocks.flatMap((block) =>
    block.kind === 'picture' && !block.file ? drawingOf(plan, block.picture).motif : [],
  )
  const isUndrawn = (wish: string) => !thingsIn(wish).some((thing) => drawn.includes(thing))
  const wishes = ledger.flatMap(({ fate, text }) => (fate === 'leftOut' ? text : []))
  const left = [...wishes.filter(isUndrawn), ...unheededIn(ledger, drawn)]
  const told = [...left, ...blocks.map((block) => (block.kind === 'text' ? block.text : ''))].join('\n').toLowerCase()
  const missing = doubtfulIn(brief).filter(
    (text) =>
      isUndrawn(text) &&
      !consistsOf(text, ...formats, ...kinds, /\d+/g, fillers) &&
      !told.includes(text.toLowerCase()) &&
      !left.some((wish) => text.includes(wish)),
  )
  return [
    wanted > pages.length &&
      say(
        `You asked for ${wanted} pages; I made ${pages.length}.`,
        `Du wolltest ${wanted} Seiten; ${pages.length} sind da.`,
      ),
    sheets > 1 &&
      sheets <= mostSheets &&
      say(
        'I made one of them; the others need a chat of their own.',
        'Eines davon ist da; die anderen brauchen je einen eigenen Chat.',
      ),
    setup === 'product-mockup' &&
      says(brief, unprintable) &&
      say('I can only show it on a T-shirt.', 'Ich kann es nur auf einem T-Shirt zeigen.'),
    left.length > 0 &&
      say(`I left this out: ${list(left.map(quoted))}.`, `Das habe ich nicht umgesetzt: ${list(left.map(quoted))}.`),
    missing.length > 0 &&
      say(
        `Not on the page: ${list(missing.map(quoted))}. Tell me if it should be.`,
        `Nicht auf der Seite steht: ${list(missing.map(quoted))}. Sag Bescheid, falls doch.`,
      ),
  ]
    .filter(Boolean)
    .join(' ')
}

/** How people speak of what a design is to look like. */
const looks = wherever(
  'looks?, feel, vibe, style, fonts?, typeface, letters, lettering, handwriting, handwritten, drawn, illustrat(?:ed|ions?), drawings?, colou?rs?, background, corners?, photos?, pictures?, logo, round, glossy, waterproof, zooms?',
  '\\p{L}*look, \\p{L}*stil, (?:hand|schreib|serifen)?schrift, schriftart, gezeichnet, zeichnungen, farben, \\p{L}*hintergrund, ecken, fotos?, bild(?:er)?, logo, symbole?, rund, glänzend, wasserfest',
)
/** These aren't made in whatever colour. */
const never = wherever(
  'borders?, frames?, icons?, patterns?, subtitles',
  '\\p{L}*rahmen, (?:gold)?rand, muster, untertitel',
)
/** What the agent keeps to in any case, and what is no wish. */
const kept = wherever(
  "that[’']s all, no, not, nothing, don[’']t, never, without, clear, read, only, just, any, whatever, one, i, we, he, she, for, tomorrow, asap",
  'gleich, nicht, nichts, nix, keine?[nrms]?, ohne, einfach, klar, lesen, nur, egal, ich, wir, für, morgen, schnell',
)

/** "Grungy", "sympathisch": nobody could say whether a design is so. */
const mood =
  /(?<!\p{L})\p{L}{2,}(?:y|ic|ful|ish|ive|[ai]ble|looking|ig|isch|lich|haft|voll|sam|bar)(?:e[nrs]?)?(?!\p{L})/giu

/** Where a text of the page is to stand. */
const where = wherever(
  'below, underneath, along, foot, small, big, large, all, your choice, polite',
  'darunter, drunter, dahinter, klein, groß, höflich, nett',
)
/** With what people take their leave; their names come after it. */
const greetings = wherever(
  'thanks?, thx, ta, cheers, best, regards, yours, love',
  'danke, dank, grüße?n?, gruß, herzlichst, lg, vg, mfg',
)

/** Wishes that nothing heeds: things that aren't drawn, and words that mean nothing to a plan. */
export function unheededIn(ledger: Ledger, drawn: readonly Motif[]): readonly string[] {
  const end = ledger.findLastIndex(isPlaced)
  const told = ledger.flatMap(({ fate, text }, place) =>
    fate === 'followed' ? sentencesOf(text).map((sentence) => ({ ...sentence, isClosing: place > end })) : [],
  )
  const leave = told.findIndex(({ text, isClosing }) => isClosing && says(text, greetings))
  return told.slice(0, leave < 0 ? undefined : leave).flatMap(({ text, isClosing }) => {
    const { starts, ends } = partsOf(text)
    const parts = starts.map((start, part) => text.slice(start, ends[part]))
    return parts.filter((said) => {
      // Behind all that stands on the pages people name what else they want, or speak of themselves.
      const isWish = says(said, looks, never) || (isClosing && !isSpoken(said))
      if (!isWish || hasKind(said) || consistsOf(said, pleasantries, vague, where, mood, ...sides, fillers))
        return false
      if (says(said, kept, largeWords, serifs, withoutPictures, ...formats, ...sounds.map(([, words]) => words)))
        return false
      const things = thingsIn(said)
      if (things.length > 0) return !things.some((thing) => drawn.includes(thing))
      // "In our club's colours, blue and yellow" has them named behind the comma.
      return says(said, never) || !(colorsWished(/colou?rs|farben/i.test(said) ? text : said) ?? themeIn(said))
    })
  })
}

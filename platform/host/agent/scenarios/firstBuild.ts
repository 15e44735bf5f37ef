import { isDesignRequest } from 'renderer/rules'
import { composePages } from '../../design/composePages'
import { thingsIn } from '../../design/motifs'
import { longBriefText } from '../../design/plan/brief/briefText'
import { readLedger, toldIn } from '../../design/plan/brief/ledger'
import { countOf, numberFrom } from '../../design/plan/brief/numbersIn'
import { sentencesOf } from '../../design/plan/brief/phrases'
import { hasKind, unprintable } from '../../design/plan/brief/vocabulary'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { inFormat } from '../../design/plan/format/inFormat'
import { pagesWanted } from '../../design/plan/format/planPages'
import { drawingOf } from '../../design/plan/look/drawings'
import { colorNamesOf, ownColorIn } from '../../design/plan/look/ownColors'
import { typefacesOfStyle } from '../../design/plan/look/typefacesOfStyle'
import { planForPhoto, planFromMessage } from '../../design/plan/planFromMessage'
import type { StoredServer, StoredTab } from '../../store/records'
import type { Script, Situation } from '../chooseScript'
import { readRequest, rowsOf } from '../requests/readRequest'
import { speechIn } from '../requests/tell'
import { picturesInBuild, usualPictures } from '../steps/drawPicture'
import type { Step } from '../Turn'
import { script } from '../turns'
import { deliver, guidance, makeMedia, makePages } from './build'
import { formatOf } from './formatWished'
import { answering, askingForTools, photoOffer } from './shortScripts'
import { unheededIn } from './unheeded'

/** Whether a message says what a design is about, so that it begins a new one. */
export const isBrief = (text: string): boolean => hasKind(text) && !planFromMessage(text).texts.isUntitled

/** An empty tab gets a design from any message but a plain question. */
export function firstBuild(situation: Situation): Script {
  const text = withNotes(situation)
  if (text.trim().endsWith('?') && !isDesignRequest(text) && sentencesOf(text).length < 3)
    return answering('Tell me what you would like to have made, for whom, and what it should say. I’ll design it here.')
  const { photo } = situation
  if (!photo) return buildNew(situation, text)
  return buildKnown({ ...situation, pictures: [] }, planForPhoto(text, photo.file, photo.name, photo.size))
}

/** A design that was broken off or went to the trash, or that is a photo, with what the message wants of it. */
export function buildKnown({ tab, text, pictures, logo, isManual }: Situation, plan: DesignPlan): Script {
  const { edits, other, language } = readRequest(text, { plan, rows: rowsOf(plan) })
  const isPhoto = plan.setup === 'photo-editor'
  const isUnclear = edits.length === 0 && other.length > 0
  const isAsked = edits.length > 0 || (isUnclear && !isPhoto) || pictures.length > 0 || logo !== undefined
  const isDrawn = plan.pictures.some(Boolean)
  const isKnown = isPhoto || tab.from !== undefined || tab.approvals?.images === true
  const begin = script(
    isDrawn ? [] : makeMedia({ ...plan, pictures: [] }),
    isAsked ? { waitMs: 600, do: 'carryOut', message: text, pictures, logo } : [],
  )
  const offer = isPhoto && isUnclear ? photoOffer(language) : undefined
  return build(plan, begin, isManual && (isDrawn && isKnown ? 'page' : 'all'), offer)
}

/** From the plan to the finished design. The person may review the pictures, and the first page before the others follow it. */
function build(plan: DesignPlan, begin: readonly Step[], reviews: 'all' | 'page' | false, shortfall?: string): Script {
  const { length } = plan.pages
  const pages = reviews
    ? script(
        reviews === 'all' ? { waitMs: 900, do: 'review', kind: 'images' } : [],
        makePages(0, 1, 2000),
        length === 1 ? [] : [{ waitMs: 300, do: 'review', kind: 'first_page' }, ...makePages(1, length)],
      )
    : makePages(0, length)
  return { plan, script: script(guidance, begin, pages, deliver(shortfall)) }
}

/** The pages that were planned but never came, after a stop between them. */
export function buildMissing({ plan: planned }: StoredTab, { pages }: DesignPlan): Script | undefined {
  if (!planned || planned.pages.length <= pages.length) return undefined
  return { plan: planned, script: script(makePages(pages.length, planned.pages.length), deliver()) }
}

function buildNew({ tab, pictures, logo, isManual, draft, plays }: Situation, text: string): Script {
  const { designBrandId: styleId } = tab
  const style = styleId ? draft.findStyle(styleId)?.document : undefined
  const wanted = planFromMessage(text, style)
  const drawn = plays('media') ? inFormat(wanted, formatOf('A video with a voice, music and sounds')) : wanted
  const { rest: brief } = ownColorIn(longBriefText(text), style ? colorNamesOf(style) : {})
  const typefaces = style ? typefacesOfStyle(style, drawn.typefaces) : drawn.typefaces
  const plan = { ...drawn, typefaces, pictures, ownPictures: pictures }
  // What a shop says of its prices, “ask me”, is for the page.
  const isAsked = /\bask me\b|\bfrag(?:e|t)? mich\b/i.test(toldIn(readLedger(brief)))
  const asksAll = isAsked || plays('questions') || text.trim().split(/\s+/).length < 3
  const retries = plays('retry', /\btry again\b/i)
  const begin = script(
    styleId && style ? { waitMs: 0, do: 'takeStyle', style: styleId } : [],
    logo ? { waitMs: 0, do: 'carryOut', message: '', logo } : [],
    asksAll || (isManual && !plan.isPlain)
      ? { waitMs: 600, do: 'ask', about: asksAll ? 'everything' : 'pictures' }
      : [],
    usingTools(text, draft.settings.userServers, plays('permission', /\buse my tools\b/i)),
    { waitMs: 600, do: 'tellPlan' },
    // Beside a page there is no room for many pictures, or for some that fail. In manual mode they are looked at by themselves.
    isManual || retries || picturesInBuild(plan) > usualPictures ? [] : { waitMs: 0, do: 'sketchPage' },
    plays('signIn') ? signingIn : [],
    makeMedia(plan, retries),
  )
  return build(plan, begin, isManual && (plan.isPlain ? 'page' : 'all'), shortfall(brief, plan))
}

/** The person's own tools are used when the message names their server, or all of them. */
function usingTools(text: string, servers: readonly StoredServer[], isAsked: boolean): Step | [] {
  const server = servers.find(({ name, enabled }) => enabled && text.toLowerCase().includes(name.toLowerCase()))
  return server || isAsked ? askingForTools((server ?? servers[0])?.name ?? 'notes') : []
}

const signingIn: readonly Step[] = [
  { waitMs: 600, do: 'work', label: 'Connecting your Brisel account' },
  { waitMs: 600, do: 'askSignIn' },
]

/** Notes say what the design is about where the message doesn't: their first line then is its headline. */
function withNotes({ text, notes }: Pick<Situation, 'text' | 'notes'>): string {
  const [first = '', ...others] = notes.split(/\s*\n\s*/)
  if (!first) return text
  const title = first.replace(/^[#\s]+/, '').replace(/[“”"„]/g, '')
  const isSaid = !planFromMessage(text).texts.isUntitled
  return [text, isSaid ? title : `Headline: ${title}`, ...others].join('\n')
}

/** More of them than these are copies. */
const mostSheets = 5
const severalSheets = countOf('posters|flyers|signs|plakate|schilder')

/** What the brief asked for and didn't get: each phrase that is on no page and was not followed. */
function shortfall(brief: string, plan: DesignPlan): string {
  const { setup, pages, texts } = plan
  const ledger = readLedger(brief)
  const wanted = pagesWanted(toldIn(ledger), setup) ?? 0
  const sheets = pages.length === 1 ? numberFrom(severalSheets.exec(brief)?.[1] ?? 'one') : 1
  const { say, quoted, list } = speechIn(texts.language)
  const drawn = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? drawingOf(plan, block.picture).motif : [])),
  )
  const isDrawn = (wish: string) => thingsIn(wish).some((thing) => drawn.includes(thing))
  const wishes = [...ledger.flatMap(({ fate, text }) => (fate === 'leftOut' ? text : [])), ...unheededIn(brief, ledger)]
  const left = list(wishes.filter((wish) => !isDrawn(wish)).map(quoted))
  return [
    wanted > pages.length &&
      say(
        `You asked for ${wanted} pages; I make no more than ${pages.length}.`,
        `Du wolltest ${wanted} Seiten; mehr als ${pages.length} mache ich nicht auf einmal.`,
      ),
    sheets > 1 &&
      sheets <= mostSheets &&
      say(
        'I made one of them; the others need a chat of their own.',
        'Eines davon ist da; die anderen brauchen je einen eigenen Chat.',
      ),
    setup === 'product-mockup' &&
      brief.search(unprintable) >= 0 &&
      say('I can only show it on a T-shirt.', 'Ich kann es nur auf einem T-Shirt zeigen.'),
    left && say(`I left this out: ${left}.`, `Das habe ich nicht umgesetzt: ${left}.`),
  ]
    .filter(Boolean)
    .join(' ')
}

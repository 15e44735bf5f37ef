/*
 * Turns a later request, with whatever was sent along, into changes of a design that is already
 * there. carryOut hands the wish to carriedOut, which gathers edits from the attachments and from
 * the wording, runs them in order on one shared Revision, and compares what can be seen before and
 * after to word the answer. The outcome goes back as a function of the latest design, not of the
 * one that the work began with. Doubts about the wording go to askWhich as questions, while
 * takeStyle applies a stored style without reading a message.
 */
import { randomUUID } from 'node:crypto'
import { composePages } from '../../design/composePages'
import { withOwnClips, withOwnSounds } from '../../design/film/withMaterial'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { withStyle } from '../../design/plan/look/otherLook'
import { withTab } from '../../store/changes'
import type { StoredStyle, StoredTab } from '../../store/records'
import type { Store } from '../../store/Store'
import { attachedTypefaces } from '../../styles/fonts/attachedTypefaces'
import { logoFrom } from '../../styles/logos/logoVersions'
import { type StyleLook, styleLook } from '../../styles/styleLook'
import { answerOf } from '../answers/answer'
import { speechIn } from '../answers/speech'
import { tell } from '../answers/tell'
import type { StepTable, Workshop } from '../performStep'
import { lineAdded } from '../requests/add'
import { type Edit, isChange, type Shown, type Wording } from '../requests/Edit'
import { plainly, saysNothing } from '../requests/grammar'
import { pictureNamed } from '../requests/picture'
import { type AskedEdit, readRequest } from '../requests/readRequest'
import { wearing } from '../requests/styles'
import type { Wish } from '../Turn'
import { afterPages, awaitPerson, saying } from '../turns'
import { atOnce, planOf, rowsOn, turnTab, withPlan } from './designNow'
import { Revision } from './Revision'

/** How later requests are carried out: on the design as the person left it, one after the other, and told by what has changed. */
export const editSteps = {
  carryOut: async (wish, workshop) => {
    const { design } = workshop
    const tab = turnTab(design)
    const { answer, later, doubts, language, change } = await carriedOut(wish, workshop, tab)
    const { plan, scene } = change
    // Keeps the scene and plan from before this change, with the message that asked for it.
    // Without both a new scene and an old one this is not an object, and spreading it below adds
    // nothing.
    const result = scene &&
      tab.scene && { beforeAgent: { scene: tab.scene, plan: tab.plan, result: scene, asked: wish.message } }
    // A design that had no words of its own is called after the first that it gets.
    const isNamed = scene && tab.plan?.texts.isUntitled && !plan.texts.isUntitled
    const name = isNamed && { documentName: plan.texts.headline }
    return (latest) => {
      const { turn, title } = latest
      const { id, revision } = turnTab(latest)
      // Text that was held back runs through carryOut again as a message of its own, placed by
      // afterPages. Questions go to the front of the script.
      const rest = later ? [{ waitMs: 600, do: 'carryOut', message: later } as const] : []
      const asks = doubts.length > 0 ? [{ waitMs: 300, do: 'askWhich', doubts, language } as const] : []
      const told = {
        ...(answer ? saying(latest, answer) : latest),
        turn: turn && { ...turn, script: [...asks, ...afterPages(turn.script, ...rest)] },
        title: name && !latest.isNamed && title === tab.documentName ? name.documentName : title,
      }
      // The revision goes up with a new scene: 4 becomes 5, but stays 4 if just the plan or the
      // answer is new. It is counted from the latest tab, which may have moved on during the work.
      return withTab(told, id, { ...change, ...result, ...name, revision: scene ? revision + 1 : revision })
    }
  },

  askWhich: atOnce((design, { doubts, language }) => {
    // The id is the question's place among the doubts, so the second one is "1". The turn keeps
    // the doubts in the same order, so an answer can be matched by that number; reordering one
    // list alone would mix them up.
    const questions = doubts.map(({ question, answers, isSeveral }, place) => ({
      id: `${place}`,
      title: question[language],
      options: answers.map(({ said }) => said[language]),
      ...(isSeveral && { multiSelect: true }),
    }))
    const asking = { ...design, questionnaire: { id: randomUUID(), questions } }
    return awaitPerson({ ...asking, turn: design.turn && { ...design.turn, doubts } }, 'questions', 'Finished')
  }),

  takeStyle: async ({ style }, { design, store, styles = store.records.styles }) => {
    const stored = styles.get(style)
    // An id that the store doesn't know leaves this undefined, and the step then returns the
    // design as it is.
    const look = stored && (await styleLook(store, { design: design.id }, stored, planOf(design)))
    // The plan has chosen among the style's colours by what the brief says.
    return (latest) =>
      look ? withPlan(latest, { ...withStyle(planOf(latest), look), palette: planOf(latest).palette }) : latest
  },
} satisfies Partial<StepTable>

/** The style that the message names, else the one that was chosen for the design, else the only one there is. */
function styleMeant({ records }: Store, { designBrandId }: StoredTab, message: string): StoredStyle | undefined {
  // A style without swatches can't be picked by name or as the only one. The lookup by the tab's
  // own style goes to the records directly and skips this test.
  const all = [...records.styles.values()].filter(({ document }) => document.swatches.length > 0)
  const named = all.filter(({ name }) => name.length > 2 && message.toLowerCase().includes(name.toLowerCase()))
  // One name may contain another: "use Nordlicht" matches both "Nord" and "Nordlicht", and the
  // longer one is meant.
  const [longest] = named.sort((a, b) => b.name.length - a.name.length)
  // Styles from a pack don't count here. A single other style is taken; with two, neither is, as
  // that would be a guess.
  const [only, ...others] = all.filter(({ pack }) => !pack)
  return longest ?? records.styles.get(designBrandId ?? '') ?? (others.length === 0 ? only : undefined)
}

/**
 * Leaves the design itself alone: it returns the answer, the doubts, the held-back text and a
 * change for the caller to merge into the tab. Files are written to the store on the way.
 */
async function carriedOut(
  {
    message,
    pictures: sent = [],
    logo,
    fonts = [],
    clips = {},
    sounds = {},
    style: chosen,
    wordings = [],
    except = [],
    isForOthers = false,
  }: Wish,
  workshop: Workshop,
  tab: StoredTab,
) {
  const { design, store } = workshop
  const shelf = { design: design.id }
  const work = Revision.of(workshop)
  const { open, plan: start } = work
  const style = store.records.styles.get(chosen ?? '') ?? styleMeant(store, tab, message)
  const look = style && (await styleLook(store, shelf, style, start))
  const rows = rowsOn(open, start)
  // Settled once, against the plan from before the edits, so that the picture edit and the plan in
  // shown use the same place.
  const place = sent.length > 0 ? placeMeant(message, { plan: start, rows }, !open) : 0
  const mark = logo && (await logoFrom(store, shelf, logo))
  const said = design.messages.findLast(({ role }) => role === 'user')?.content ?? ''
  const type = fonts.length > 0 ? await attachedTypefaces(store, shelf, fonts, said) : undefined
  // The order counts, since the edits run one after the other on the same plan: the style comes
  // first, so attached typefaces are set into those that it leaves, and chosen wordings come last.
  const brought: readonly AskedEdit[] = [
    ...(chosen && look ? [{ said: message, ...wearing(look) }] : []),
    ...(sent.length > 0
      ? [{ said: '', plan: (plan: DesignPlan) => withOwnClips(withBrought(sent, place)(plan), clips), failed: noRoom }]
      : []),
    ...(Object.keys(sounds).length > 0
      ? [{ said: '', plan: (plan: DesignPlan) => withOwnSounds(plan, sounds), failed: onlyInFilms }]
      : []),
    ...(mark ? [{ said: '', plan: (plan: DesignPlan) => ({ ...plan, logo: mark }), failed: noRoom }] : []),
    ...(type
      ? [{ said: '', plan: (plan: DesignPlan) => ({ ...plan, typefaces: type.setIn(plan.typefaces) }), failed: isSet }]
      : []),
    ...(type?.unread.length ? [{ said: '', failed: noFont(type.unread) }] : []),
    ...wordings.map((wording) => ({ said: '', ...editOf(wording) })),
  ]
  // The request is read as if the sent pictures were in place already, so that its words can refer
  // to them.
  const shown = { plan: withBrought(sent, place)(start), rows, subject: tab.subject, style: look }
  // With a chosen style the message isn't read for edits; it serves as the wording of the style
  // edit instead.
  const asked = readRequest(chosen ? '' : message, shown)
  const leftOf = (said: string) => plainly(except.reduce((rest, part) => rest.replace(part, ''), said))
  // What came along may be all that a wish was missing.
  const wanted = brought.length > 0 ? asked.edits.filter(isChange) : asked.edits
  const isBuilding = design.turn?.script.some((step) => step.do === 'storeScene') === true
  // Before there is a scene, edits that work on one have to wait, while those on the plan go
  // ahead. What was brought along is not held back.
  const later = isBuilding && !open ? wanted.filter(({ scene }) => scene) : []
  const edits = [...brought, ...wanted.filter((edit) => !later.includes(edit))]

  // Both have to be taken before the loop, because the edits change the revision in place.
  const [before, former] = [work.seen(), work.scene]
  const undone: AskedEdit[] = []
  // One at a time, as an edit starts from what the one before it left. A false result marks it as
  // undone.
  for (const edit of edits) if (!(await work.carryOut(edit))) undone.push(edit)
  // Has to come before the second look at the revision below, so that the answer tells what is
  // left after this step.
  if (isForOthers) work.keepFirstPage(former)
  const done = edits.filter((edit) => !undone.includes(edit))
  // The answer rests on the difference between the two looks, not on what the edits claim to have
  // done.
  const told = tell(before, work.seen(), asked.language, {
    isAboutSizes: done.some(({ isAboutSizes }) => isAboutSizes),
    isAboutLooks: done.some(({ texts }) => !texts),
  })
  await work.drawWhole()
  // What nobody can see has changed nothing for the person.
  const missed = told.length > 0 ? undone : edits
  const doubts = asked.doubts.flatMap(({ asks }) => asks ?? [])
  // Typefaces that stand in are mentioned just when the plan ends up with the style's letters; a
  // typeface attached to the same message may have replaced them.
  const isInStyle = told.length > 0 && look && work.plan.typefaces.letters === look.typefaces.letters
  // If three edits ran and one was undone, that one is missed; if nothing visible changed, all
  // three are. A missed edit gives its own reason where it has one, else its wording is listed as
  // unchanged.
  const answer = answerOf({
    done: [...told, ...(isInStyle ? look.standIns.map((each) => standingIn(each)[asked.language]) : [])],
    reasons: missed.flatMap((edit) => edit.failed ?? []),
    unchanged: missed.flatMap((edit) => (edit.failed ? [] : edit.said)),
    // "Use this one instead" is said of what came along.
    missed: brought.length > 0 ? [] : asked.missed.filter(({ said }) => !except.includes(said)),
    besides: brought.length > 0 ? [] : asked.besides.map(leftOf).filter((said) => !saysNothing(said)),
    shown,
    language: asked.language,
    isRest: except.length > 0 || !open,
    isAsking: doubts.length > 0,
  })
  // Pages that are still to come follow those that are there.
  const coming = isBuilding && open ? (tab.plan?.pages.slice(start.pages.length) ?? []) : []
  // What nobody can see stays as it was.
  const isSeen = told.length > 0 || brought.length > 0 || !open
  // Without a kept file the caller neither raises the revision nor records an earlier state.
  const scene = work.hasChanged && isSeen ? await store.keepFile(shelf, work.scene, 'scene') : undefined
  // While pages are still being built, the revision may know fewer than the tab's plan. With 2 of
  // 5 there, the last 3 are put back behind the edited ones; without this they would drop out of
  // the plan.
  return {
    answer,
    doubts,
    language: asked.language,
    /** What can't be done before there are pages. */
    later: later.map(({ said }) => said).join('. '),
    change: {
      plan: isSeen ? { ...work.plan, pages: [...work.plan.pages, ...coming] } : (tab.plan ?? start),
      ...(look && work.plan.palette === look.palette && { designBrandId: look.id }),
      ...(scene && { scene, subject: asked.subject }),
    },
  }
}

const noFont = (names: readonly string[]): Translated<string> => ({
  en: `I can’t read ${speechIn('en').list(names)} as a font, so I leave it out.`,
  de: `${speechIn('de').list(names)} lässt sich nicht als Schrift lesen und bleibt weg.`,
})
/** What the person has chosen among the answers to a question. */
const editOf = ({ texts, added }: Wording): Edit => (added ? lineAdded(added) : { texts: new Map(texts) })

const isSet: Translated<string> = {
  en: 'The design is set in what you sent already.',
  de: 'Das Design ist schon in dem gesetzt, was du geschickt hast.',
}

const standingIn = ({ named, family }: StyleLook['standIns'][number]): Translated<string> => ({
  en: `The style has no font file of ${named}, so ${family} stands in.`,
  de: `Der Stil hat keine Schriftdatei von ${named}; dafür steht ${family}.`,
})

/**
 * The reason given when the edit that adds sounds is missed.
 */
const onlyInFilms: Translated<string> = {
  en: 'Only films have sounds, so I leave yours out.',
  de: 'Töne haben nur Filme, also bleibt deiner weg.',
}

/**
 * Shared by the edits for pictures and for the logo.
 */
const noRoom: Translated<string> = { en: 'I found no room for what you sent.', de: 'Dafür fehlt der Platz.' }

/** What the person sends along takes the places of pictures that are there, from one of them on. */
const withBrought =
  (sent: readonly string[], first: number) =>
  (plan: DesignPlan): DesignPlan => {
    const pictures = [...plan.pictures]
    // At least as many places as files, so that no two sent files land on the same one. With 3
    // pictures and 2 sent from place 2 on, they take places 2 and 0; with 4 sent, the list grows
    // to 4.
    const count = Math.max(pictures.length, sent.length)
    for (const [index, file] of sent.entries()) pictures[(first + index) % count] = file
    return { ...plan, pictures, ownPictures: [...(plan.ownPictures ?? []), ...sent] }
  }

/** The picture that a message names. Under review all can be seen, later only those that stand on a page, and the person counts these. */
function placeMeant(message: string, shown: Shown, isReview: boolean): number {
  const named = pictureNamed(message, shown) ?? 0
  const blocks = composePages(shown.plan).flatMap((page) => page.blocks)
  // Places in the order in which the pages first show them; a picture used twice counts once.
  const seen = [...new Set(blocks.flatMap((block) => (block.kind === 'picture' ? block.picture : [])))]
  // If the pages show places 0 and 2, a message that names place 1 means the second visible
  // picture, so the result is 2. A number beyond those falls back to the first visible one, and to
  // 0 where no picture is shown.
  return isReview || seen.includes(named) ? named : (seen[named] ?? seen[0] ?? 0)
}

import { type Block, destroy } from 'platform/engine-module/scene-form'
import { composePages } from '../../design/composePages'
import { withMedia } from '../../design/film/withMedia'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { placesIn, rewritten, textAt } from '../../design/plan/texts/rewritten'
import { fitAgain, keepTextsInPlace } from '../../design/scene/fitAgain'
import { followPlan } from '../../design/scene/followPlan'
import { closeScene, contentsOf, type OpenScene, openScene, pagesIn } from '../../design/scene/OpenScene'
import { laidOut, planAsEdited } from '../../design/scene/planAsEdited'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import { plain } from '../../design/scene/texts'
import type { SceneFiles } from '../../design/scene/writeScene'
import { withTab } from '../../store/changes'
import type { StoredDesign, StoredStyle, StoredTab } from '../../store/records'
import type { Store } from '../../store/Store'
import { logoFrom, styleLook } from '../../styles/styleLook'
import type { Attached } from '../attached'
import type { StepTable, Workshop } from '../performStep'
import { answerOf } from '../requests/answer'
import { type AskedEdit, readRequest } from '../requests/readRequest'
import { seenIn } from '../requests/seen'
import { withStyle } from '../requests/styles'
import { tell } from '../requests/tell'
import { retold } from '../scenarios/build'
import { changeAnswer } from '../turns'
import { drawPicture } from './drawPicture'
import { turnTab } from './pictureSteps'
import { planOfOpen, rowsOn, withSentPictures } from './planNow'

/** How later requests are carried out: on the design as the person left it, one after the other, and told by what has changed. */
export const editSteps: StepTable<'carryOut' | 'takeStyle' | 'takeLogo' | 'takeBack'> = {
  carryOut: async ({ message, pictures, logo }, workshop) => {
    const tab = turnTab(workshop.design)
    const style = styleMeant(workshop.store, tab, message)
    const revised = await carriedOut(workshop, tab, message, { pictures, logo }, style)
    return (latest) => {
      const { scene, plan } = revised
      const answered = saying(tellingOf(latest, tab.plan, plan), revised.answer)
      const { id, revision } = turnTab(latest)
      const name = tab.plan?.texts.isUntitled && !plan?.texts.isUntitled ? plan?.texts.headline : undefined
      const brand = style && revised.hasStyle ? { designBrandId: style.id } : {}
      // Pictures under review are shown anew.
      if (!scene) return withTab(answered, id, { plan, ...brand, ...(!tab.scene && { review: undefined }) })
      const taken = { scene: tab.scene!, plan: tab.plan, result: scene }
      const changed = withTab(answered, id, { scene, plan, revision: revision + 1, beforeAgent: taken, ...brand })
      return name ? calledNow(changed, tab, name) : changed
    }
  },

  takeStyle: async ({ style }, { design, store, styles = store.records.styles }) => {
    const stored = styles.get(style)
    const { plan } = turnTab(design)
    if (!stored || !plan) return (latest) => latest
    const look = await styleLook(store, { design: design.id }, stored, plan)
    return (latest) => {
      const now = turnTab(latest).plan ?? plan
      // The plan has chosen among the style's colours by what the brief says.
      return withTab(latest, turnTab(latest).id, { plan: { ...withStyle(now, look), palette: now.palette } })
    }
  },

  takeLogo: async ({ file }, { design, store }) => {
    const logo = await logoFrom(store, { design: design.id }, file)
    return (latest) => {
      const { id, plan } = turnTab(latest)
      return plan ? withTab(latest, id, { plan: { ...plan, logo } }) : latest
    }
  },

  takeBack:
    ({ said }) =>
    (latest) => {
      const { id, revision, beforeAgent } = turnTab(latest)
      if (!beforeAgent) return latest
      const { scene, plan } = beforeAgent
      return saying(withTab(latest, id, { scene, plan, revision: revision + 1, beforeAgent: undefined }), said)
    },
}

/** What the agent says at the end of its work is about the design as it is by then. */
const tellingOf = (design: StoredDesign, before?: DesignPlan, after?: DesignPlan): StoredDesign =>
  design.turn && before && after
    ? { ...design, turn: { ...design.turn, script: retold(design.turn.script, before, after) } }
    : design

/** A design that had no words of its own is called after the first that it gets. */
function calledNow(design: StoredDesign, { id, documentName }: StoredTab, name: string): StoredDesign {
  const titled = !design.isNamed && design.title === documentName ? { ...design, title: name } : design
  return withTab(titled, id, { documentName: name })
}

const saying = (design: StoredDesign, text: string): StoredDesign =>
  text
    ? changeAnswer(design, (message) => ({
        ...message,
        timeline: [...(message.timeline ?? []), { type: 'text', text }],
      }))
    : design

/** The style that the message names, else the one that was chosen for the design, else the only one there is. */
function styleMeant({ records }: Store, { designBrandId }: StoredTab, message: string): StoredStyle | undefined {
  const said = message.toLowerCase()
  const all = [...records.styles.values()].filter(({ document }) => document.swatches.length > 0)
  const named = all.filter(({ name }) => name.length > 2 && said.includes(name.toLowerCase()))
  const own = all.filter(({ pack }) => !pack)
  return (
    named.sort((a, b) => b.name.length - a.name.length)[0] ??
    all.find(({ id }) => id === designBrandId) ??
    records.styles.get(designBrandId ?? '') ??
    (own.length === 1 ? own[0] : undefined)
  )
}

interface Revised {
  /** The new scene's file; none when nothing has changed, or nothing is there yet. */
  readonly scene?: string
  readonly plan?: DesignPlan
  readonly answer: string
  readonly hasStyle: boolean
}

async function carriedOut(
  workshop: Workshop,
  tab: StoredTab,
  message: string,
  { pictures: sent, logo }: Pick<Attached, 'pictures' | 'logo'>,
  style: StoredStyle | undefined,
): Promise<Revised> {
  const { design, store } = workshop
  const shelf = { design: design.id }
  const open = tab.scene ? openScene(store.sceneText(shelf, tab.scene)) : undefined
  const start = withSentPictures(open ? planOfOpen(open, tab) : tab.plan!, design)
  const look = style && (await styleLook(store, shelf, style, start))
  const rows = rowsOn(open, start)
  const asked = readRequest(message, { plan: withBrought(start, sent), rows, style: look })
  const work = new Revision(workshop, open, tab.scenePlan ?? start, start)
  const seen = () => seenIn(open ?? laidOut(work.plan), work.plan.clips)
  const before = seen()
  if (sent.length > 0) await work.bring(withBrought(start, sent))
  const hasLogo = logo ? await work.bring({ ...work.plan, logo: await logoFrom(store, shelf, logo) }) : true
  const failed: AskedEdit[] = []
  for (const edit of asked.edits) if (!(await work.carryOut(edit))) failed.push(edit)
  const drawn = await work.drawPictures()
  const undone = failed.filter((edit) => !drawn.includes(edit))
  const done = asked.edits.filter((edit) => !undone.includes(edit))
  const reasons = [
    ...(hasLogo ? [] : [noRoomForLogo]),
    ...done.flatMap((edit) => edit.done ?? []),
    ...undone.flatMap((edit) => edit.failed ?? []),
    ...asked.answers,
  ]
  const told = tell(before, seen(), asked.language, {
    isAboutSizes: done.some(({ isAboutSizes }) => isAboutSizes),
    isAboutLooks: sent.length > 0 || logo !== undefined || done.some(({ texts }) => !texts),
  })
  const answer = answerOf({
    done: told,
    reasons,
    unchanged: undone.flatMap((edit) => (edit.failed ? [] : edit.said)),
    // "Use this one instead" is said of what came along.
    other: sent.length > 0 || logo ? [] : asked.other,
    rows,
    language: asked.language,
    isOnTheWay: !open,
  })
  // Pages that are still to come follow those that are there.
  const isBuilding = design.turn?.script.some((step) => step.do === 'storeScene') && tab.scene
  const coming = isBuilding ? (tab.plan?.pages.slice(start.pages.length) ?? []) : []
  const plan = { ...work.plan, pages: [...work.plan.pages, ...coming] }
  const scene = work.hasChanged && open ? await store.keepFile(shelf, closeScene(open), 'scene') : undefined
  return { scene, plan, answer, hasStyle: !!look && work.plan.palette === look.palette }
}

const noRoomForLogo: Translated<string> = { en: 'I found no room for the logo.', de: 'Für das Logo fehlt der Platz.' }

/** What the person sends along takes the place of the pictures that are there. */
const withBrought = (plan: DesignPlan, sent: readonly string[]): DesignPlan => ({
  ...plan,
  pictures: [...sent, ...plan.pictures.slice(sent.length)],
  ownPictures: [...(plan.ownPictures ?? []), ...sent],
})

/** A design while its requests are carried out one after the other. Without a scene only its plan changes. */
class Revision {
  hasChanged = false
  private text: string
  /** Pictures to be drawn anew once all else is decided, with the requests that want them. */
  private readonly awaited = new Map<number, AskedEdit[]>()

  constructor(
    private readonly workshop: Workshop,
    private readonly open: OpenScene | undefined,
    /** As the agent first laid the design out. */
    private readonly made: DesignPlan,
    public plan: DesignPlan,
  ) {
    this.text = open ? closeScene(open) : ''
  }

  /** Tells whether anything in the design is different for it. */
  async carryOut(edit: AskedEdit): Promise<boolean> {
    const before = this.plan
    const worded = edit.texts ? withTexts(before, edit.texts) : before
    const next = edit.plan?.(worded) ?? worded
    const pictures = edit.redraws?.(next) ?? []
    for (const picture of pictures) this.awaited.set(picture, [...(this.awaited.get(picture) ?? []), edit])
    const texts = this.open && textsOf(this.open)
    const files = await this.follow(next)
    const { open, plan } = this
    if (open && (edit.scene || edit.texts)) {
      keepTextsInPlace(open, () => {
        if (edit.texts && texts) rewriteOwn(open, edit.texts, texts)
        edit.scene?.(open, plan, files)
      })
      this.plan = planAsEdited(open, this.plan)
    }
    const isDone = open ? this.noteChange() : next !== before
    // What found no place is not kept for the next format either.
    if (!isDone && pictures.length === 0) this.plan = before
    return isDone
  }

  /** Takes what the person sent along. Tells whether it can be seen. */
  async bring(next: DesignPlan): Promise<boolean> {
    await this.follow(next)
    return this.open ? this.noteChange() : true
  }

  /** Gives the requests that new pictures fulfil. */
  async drawPictures(): Promise<readonly AskedEdit[]> {
    if (this.awaited.size === 0) return []
    const pictures = [...this.plan.pictures]
    for (const place of this.awaited.keys()) pictures[place] = await drawPicture(this.workshop, this.plan, place)
    await this.follow({ ...this.plan, pictures })
    return this.open && !this.noteChange() ? [] : [...this.awaited.values()].flat()
  }

  private async follow(wanted: DesignPlan): Promise<SceneFiles> {
    const { store, design } = this.workshop
    const next = await withMedia(store, { design: design.id }, wanted)
    const plans = [this.made, this.plan, next]
    const pages = plans.flatMap((plan) => composePages(plan))
    const files = await prepareSceneFiles(store, { design: design.id }, pages, next)
    if (this.open && next !== this.plan) followPlan(this.open, { made: this.made, edited: this.plan, next }, files)
    this.plan = next
    return files
  }

  private noteChange(): boolean {
    const text = this.open ? closeScene(this.open) : ''
    const isNew = text !== this.text
    this.text = text
    this.hasChanged ||= isNew
    return isNew
  }
}

function withTexts(plan: DesignPlan, exchanged: ReadonlyMap<string, string>): DesignPlan {
  let { texts } = plan
  for (const place of placesIn(texts)) {
    const next = exchanged.get(textAt(plan.texts, place))
    if (next !== undefined) texts = rewritten(texts, place, next)
  }
  return texts === plan.texts ? plan : { ...plan, texts }
}

const textsOf = (open: OpenScene): ReadonlyMap<Block, string> =>
  new Map(
    pagesIn(open).flatMap((page) =>
      contentsOf(open, page).flatMap((block) =>
        block.type.name === 'text' ? [[block, plain(block.values['text/text'])]] : [],
      ),
    ),
  )

/** Texts that the plan's change hasn't reached: the person wrote them, or they came from elsewhere. */
function rewriteOwn(open: OpenScene, exchanged: ReadonlyMap<string, string>, before: ReadonlyMap<Block, string>): void {
  for (const page of pagesIn(open))
    for (const block of contentsOf(open, page)) {
      const said = block.type.name === 'text' ? plain(block.values['text/text']) : ''
      const next = said && before.get(block) === said ? exchanged.get(said) : undefined
      if (next === '') destroy(open.blocks, block)
      else if (next !== undefined) fitAgain(open, page, block, { said: next })
    }
}
